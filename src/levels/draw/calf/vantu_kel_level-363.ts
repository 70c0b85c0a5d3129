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
 * On a birthday cake. The monster sets off so close above the icing that no roof fits between: the first drops race down
 * below it and leap at the calf from the side. A wall beside the calf hangs in the air; up on the step it stands firm.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: papered({ variant: 0, wall: '#8FD6C4', horizon: -700 }),
    land: cake,
    skyline: [arrows],
    facade: [creamLayer(-365)],
    surface:
      '-362,-20 -359,-280 -235,-280 -60,-190 -45,-144 45,-122 55,-50 110,-42 160,-15 195,35 220,100 238,160 275,178 360,182',
    ledges: ['-600,0 -240,0 -225,-15 -240,-35 -600,-35'],
    groundFriction: 0,
    calf: [-295, -280],
    noDraw: {
      areas: [
        '-600,10 -215,10 -215,-195 -75,-120 -75,-400 -600,-400',
        '30,25 95,25 135,60 160,110 172,165 172,225 600,225 600,-160 30,-160',
      ],
      signs: '125,0',
    },
    passed: '上头能跳，底下能钻！',
    missed: '水走的是侧门！',
    tick: [90, 150],
    rewards: [node('present', { x: -296, y: -2 }, guest, painting('box', {}, box))],
  },
  { from: 290, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-20, 50], [-20, -145]), wait(5)];
export const wrong = [stroke([-185, -10], [-185, -195]), wait(5)];
