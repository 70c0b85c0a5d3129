import { picture } from '#engine';
import { ink, paint, papered, pink, standingAt, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { PARTY } from './kit/art';
import type { Land } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const { at, block, cycle, disc, edged, line, oval, polygon, times } = paint;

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

/** A tall candle stands behind the slope, so pale that it doesn't look like a wall. */
const tallCandle = at(-55, -400, [
  edged(block(0, 0, 54, 430, '#F4E3EC')),
  times(8, i => polygon('#E9B9CF', -24, 12 + i * 52, 24, 34 + i * 52, 24, 54 + i * 52, -24, 32 + i * 52)),
  line(ink, 5, 0, 430, 0, 452),
  edged(oval(0, 490, 44, 78, '#FFD98A')),
  oval(0, 478, 20, 36, white),
]);

/**
 * On a birthday cake. What the monster spills comes down the slope and under any roof over the calf, so the roof belongs
 * over the slope. The monster itself gets to the calf too late.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: papered({ variant: 0, wall: '#8FD6C4', horizon: -700 }),
    land: cake,
    skyline: [tallCandle],
    surface: '-360,-170 -275,-170 -265,-430 -105,-430 300,-90 360,-90',
    groundFriction: 0,
    calf: [-210, -430],
    noDraw: { areas: ['-600,-240 -110,-240 -110,215 0,215 0,40 600,40 600,-460 -600,-460'], signs: '-55,170' },
    rewards: [
      picture('present', 'wrapped-gift', standingAt(-318, -170, 84)),
      picture('umbrella', 'umbrella', { x: -318, y: -20, width: 90, height: 90 }),
    ],
  },
  { from: 270, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([15, 120], [340, 80]), wait(5)];
export const wrong = [stroke([-310, -100], [-120, -100]), wait(5)];
