import { type Color, node, picture } from '#engine';
import { beach, blue, cream, ink, paint, painting, sky, sun, water, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import type { Land } from './kit/lands';

const { at, block, bothSides, disc, edged, line, merged, outlined, oval, polygon, row } = paint;

/** No shot gets this high. */
const SKY = 50;

export class vantu_kel_level_361 extends CannonRescue {
  protected override explainLoss() {
    const corners = this.strokes.flat();
    if (corners.length && corners.every(({ y }) => y > SKY)) this.passed = this.missed = '它从你的线底下溜过去了！';
  }

  /** At the win the calf becomes the captain. */
  protected override onDecided(isWon: boolean) {
    super.onDecided(isWon);
    if (!isWon) return;
    this.dress('captain');
    this.gunners[0]!.wear({ hat: undefined });
  }
}

const hull: Land = {
  soil: '#A9714B',
  cover: wood,
  mark: (color, i) => [line(color, 5, -33, -12, 33, -12), i % 4 === 0 && line(color, 5, 0, -12, 0, 30)],
  outfit: 'scarf',
};
const rigging = at(70, -130, [
  [-430, 460].map(x => line('#8A6F66', 3, 0, 520, x, x < 0 ? 320 : 50)),
  edged(block(0, 0, 20, 540, '#C99A6B')),
  edged(block(0, 420, 270, 34, cream, 17)),
  edged(block(0, 446, 300, 14, '#C99A6B', 7), polygon('#5E5560', 10, 536, 110, 510, 10, 484)),
]);
const porthole = outlined(disc(0, 0, 74, sun), disc(0, 0, 48, sky));
const waves = (y: number, color: Color, shift: number) =>
  merged(
    block(0, -960, 1300, 960 + y, color),
    row(13, 100, x => oval(x + shift, y, 110, 50, color)),
  );
const side = [
  ...[
    [-328, -60],
    [-315, -290],
    [110, -280],
    [270, -230],
  ].map(([x, y]) => at(x!, y!, porthole)),
  waves(-476, water, 0),
  waves(-560, blue, 50),
];

const SKULL = { x: 0, y: -104 };
/** The sail is furled until the win, for one draws where it hangs. */
const emblem = node(
  'emblem',
  { x: 70, y: 316 },
  painting('sail', {}, edged(polygon(cream, -130, 4, 130, 4, 156, -116, 146, -216, 0, -196, -146, -216, -156, -116))),
  painting('bones', SKULL, bothSides([line(ink, 22, -80, -70, 80, 50), line(white, 12, -80, -70, 80, 50)])),
  picture('skull', 'calf-head', { ...SKULL, scale: 1.25 }),
  painting('eyes', SKULL, bothSides(disc(24, 8, 24, ink))),
);

/**
 * On a pirate ship. The shot flies over any lid, strikes the bow and drops in from behind; a wall only lets it fall and
 * roll down the deck. A wall with a foot catches it.
 */
export default cannonLevel(
  vantu_kel_level_361,
  {
    backdrop: beach({ variant: 0, time: 'dusk', bare: true, horizon: -300 }),
    land: hull,
    skyline: [rigging],
    facade: side,
    surface: '-360,190 -320,190 -265,-200 -205,-330 -85,-330 70,-95 360,-95',
    pit: '-320,-95 70,-95 -85,-330 -205,-330 -265,-200',
    calf: [-145, -330],
    protest: '谁敢堵海盗的炮？',
    passed: '挡住了，没接住！',
    missed: '它飞过去，又弹回来了！',
    rewards: [emblem],
    noDraw: {
      areas: ['-600,130 -225,130 -195,-135 -45,-135 -45,130 600,130 600,-470 -600,-470'],
      signs: '135,85',
      free: [-112, 95],
    },
  },
  { at: [185, -95], velocity: [-500, 200], gunner: { animal: 'squirrel', wears: 'pirate' } },
);

export const solve = [stroke([-170, 110], [-170, -90], [-85, -90], [-70, -20]), wait(5)];
export const wrong = [stroke([-185, -100], [-50, -100]), wait(5)];
