/*
 * Defines one level: a script that adds a costume at the win, a scene handed to `rescueLevel`, and
 * two sample plays. Each balloon's foot is 40 px above its bomb's centre, the bomb's radius, so it
 * sits right on the top.
 */
import { node } from '#engine';
import { coral, cream, farm, leaf, paint, painting, pink, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { solid } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, bomb, tameBomb } from './kit/hazards';
import { pasture } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { block, oval, row } = paint;

export class vantu_kel_level_346 extends CalfRescue {
  protected override onDecided(isWon: boolean) {
    // The call comes after a loss as well, so the outfit depends on `isWon`.
    if (isWon) this.dress('party');
  }
}

/**
 * The icing ends at y = 100. The candles stand at 124 with a radius of about 31, so they sink
 * slightly into it.
 */
const sponge = [
  solid(block(0, 0, 212, 96, cream, 12), block(0, 38, 212, 14, coral)),
  solid(
    block(0, 70, 212, 30, pink, 14),
    row(4, 50, x => oval(x, 70, 44, 36, pink)),
  ),
];

/** Three bombs hang over the calf: a roof keeps them off, and they serve as candles. */
export default rescueLevel(vantu_kel_level_346, {
  backdrop: farm({ variant: 0, horizon: -300 }),
  land: pasture,
  surface: '-360,-440 -200,-410 -130,-330 130,-330 200,-410 360,-440',
  calf: [0, -330],
  hazards: [bomb({ x: -105, y: 200 }), bomb({ x: 0, y: 245 }), bomb({ x: 105, y: 200 })],
  balloons: [balloon({ x: -105, y: 240 }, coral), balloon({ x: 0, y: 285 }, sun), balloon({ x: 105, y: 240 }, leaf)],
  rewards: [
    node(
      'cake',
      { x: 272, y: -424 },
      node(
        'leaning',
        { angle: -10, scale: 0.68 },
        painting('sponge', {}, sponge),
        ...[-70, 0, 70].map(x => tameBomb({ x, y: 124, scale: 0.78 })),
      ),
    ),
  ],
  lastStop: [282, -340],
  guide: '-200,-110 200,-110',
});

/**
 * The bombs reach from x = -145 to 145, so this roof juts out 55 px on each side.
 */
export const solve = [stroke([-200, -110], [200, -110]), wait(5)];
/**
 * Starts at x = 120, so the left and middle bombs meet no line on their way down.
 */
export const wrong = [stroke([120, -110], [300, -110]), wait(5)];
