import { node } from '#engine';
import { friend } from '#puppet';
import { coral, cream, paint, painting, papered, pink, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { PARTY } from './kit/art';
import type { Land } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const { at, block, cycle, disc, edged, line, merged, oval, row } = paint;

const cake: Land = {
  soil: '#9A6444',
  cover: pink,
  mark: (_, i) => i % 3 !== 0 && at(0, 0, line(cycle(PARTY, i), 8, -9, 0, 9, 0), 1, i * 50),
  outfit: 'crown',
};

/** On the wallpaper: where the monster is going. */
const arrows = row(5, 66, x => line(white, 13, x + 89, 344, x + 71, 326, x + 89, 308));

/** Whoever it is has brought the right thing. */
const guest = friend(
  'guest',
  { animal: 'duck', hands: 'umbrella', feels: 'laugh', looks: 'left', shadow: false },
  { y: 8, size: 190 },
);
const box = [edged(block(0, 0, 116, 66, sun, 4), block(0, 52, 132, 22, sun, 4)), edged(block(0, 0, 24, 74, coral))];

const creamLayer = (y: number) => [
  merged(
    block(0, y, 1300, 26, cream),
    row(22, 60, x => oval(x, y, 62, 34, cream)),
  ),
  row(11, 120, x => edged(disc(x, y + 8, 26, '#F2554D'))),
];

/**
 * On a birthday cake. The first drops race down the icing and leap at the calf from the side, below every roof, so it
 * takes a wall that is high and has no gap at its foot. Later drops are too slow to get far.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: papered({ variant: 0, wall: '#8FD6C4', horizon: -700 }),
    land: cake,
    skyline: [arrows],
    facade: [creamLayer(-365)],
    surface: '-360,-255 -150,-255 -50,-165 -25,-120 45,-120 110,-102 170,-65 220,-12 262,52 295,125 315,170 360,170',
    groundFriction: 0,
    calf: [-295, -255],
    noDraw: { areas: ['-70,-80 40,-60 130,-18 190,38 230,108 250,185 600,185 600,-155 -70,-155'], signs: '85,-68' },
    passed: '上头能跳，底下能钻！',
    missed: '水走的是侧门！',
    rewards: [node('present', { x: 22, y: -122 }, guest, painting('box', {}, box))],
  },
  { from: 312, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-160, -265], [-160, -30]), wait(5)];
export const wrong = [stroke([-365, -60], [-200, -60]), wait(5)];
