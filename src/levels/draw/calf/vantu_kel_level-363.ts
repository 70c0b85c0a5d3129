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
const arrows = row(5, 66, x => line(white, 13, x + 59, 344, x + 41, 326, x + 59, 308));

/** Whoever it is has brought the right thing. */
const guest = friend(
  'guest',
  { animal: 'duck', hands: 'umbrella', feels: 'laugh', shadow: false },
  { y: 6, size: 142 },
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
 * On a birthday cake. An upright wall on the step stops the first drops, but the monster walks on past it and the next
 * ones fall behind. A wall that leans towards the calf catches those too.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: papered({ variant: 0, wall: '#A9F0DC', horizon: -700 }),
    land: cake,
    facade: [arrows, creamLayer(-365)],
    surface:
      '-362,60 -359,-200 -195,-200 -53,-81 -41,-61 103,-36 111,37 159,49 200,77 233,115 255,140 273,166 307,178 360,182',
    ledges: ['-600,80 -195,80 -180,65 -195,45 -600,45'],
    groundFriction: 0,
    calf: [-253, -200],
    noDraw: {
      areas: ['-900,900 900,900 900,-400 49,-400 49,170 -140,170 -140,-95 -25,3 -25,-400 -900,-400'],
      signs: '100,140',
      free: [-37, 110],
    },
    passed: '上头能跳，底下能钻！',
    missed: '水走的是侧门！',
    // on the cake, clear of the wall and the drops
    cross: [190, -70],
    tick: [90, 150],
    rewards: [node('present', { x: -288, y: 80 }, guest, painting('box', { scale: 0.75 }, box))],
  },
  { from: 203, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-122, 142], [44, -66]), wait(5)];
export const wrong = [stroke([10, 110], [10, -60]), wait(5)];
