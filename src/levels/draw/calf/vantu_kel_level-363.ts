import { picture } from '#engine';
import { paint, papered, pink, standingAt, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { PARTY } from './kit/art';
import type { Land } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const { at, block, cycle, disc, edged, line, oval } = paint;

const cake: Land = {
  soil: '#9A6444',
  cover: pink,
  mark: (_, i) => i % 3 !== 0 && at(0, 0, line(cycle(PARTY, i), 8, -9, 0, 9, 0), 1, i * 50),
  plant: i =>
    i % 2
      ? edged(disc(0, 8, 34, white), disc(0, 30, 20, '#F2554D'))
      : edged(block(0, -8, 14, 62, cycle(PARTY, i + 3)), oval(0, 68, 16, 26, sun)),
  outfit: 'crown',
};

/** On a birthday cake. Nothing can be drawn near the calf, and the slope beside it gathers drops: the roof must be high and wide. */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: papered({ variant: 0, wall: '#8FD6C4', horizon: -700 }),
    land: cake,
    surface: '-360,-440 -130,-440 -90,-300 0,-360 140,-360 300,-230 360,-230',
    calf: [70, -360],
    noDraw: { areas: ['-150,-450 600,40'], signs: '-100,-10' },
    rewards: [
      picture('present', 'wrapped-gift', standingAt(-235, -444, 150)),
      picture('umbrella', 'umbrella', { x: -235, y: -210, width: 130, height: 130 }),
    ],
  },
  { from: 270, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-180, 85], [330, 130]), wait(5)];
export const wrong = [stroke([-40, 100], [150, 100]), wait(5)];
