/*
 * Joins two swans, reopens the level at other stages to see where they stand, and then drags Pokey
 * past Fibs in stage 3. The place of the swans outlives a single opening of the level, so the
 * order of the checks in the first test matters.
 */
import { expect, test } from 'vitest';
import { drag, lift, press, slide, wait } from '../../../src/play/solving';
import { named } from '../../run';
import { type OpenLevel, openLevel } from '../openLevel';

const swans = ({ root }: OpenLevel) =>
  [0, 1].map(i => {
    const { x, y } = named(root, `swan ${i}`);
    return [Math.round(x), Math.round(y)];
  });
/**
 * Stops three frames after opening, without waiting for the player's turn, so that the swans are
 * seen where the stage first puts them.
 */
async function begin(step: number) {
  const level = await openLevel('-story01_15', { step, ready: false });
  await level.run.frames(3);
  return level;
}

test('the swans stay where they were joined, in every later stage', async () => {
  const untouched = [
    [20, -180],
    [160, -180],
  ];
  // This must come before the swans are joined below, since later openings remember the joined
  // place.
  expect(swans(await begin(3)), 'the game was started anew').toEqual(untouched);

  const level = await openLevel('-story01_15');
  await level.play(drag('swan 1', { by: [-180, 60] }), wait(1));
  // The drag brings swan 1 from [160, -180] to about [-20, -120], and it settles at -60. That is
  // 140 px from swan 0, the same gap as in the untouched pair.
  const joined = [
    [-200, -180],
    [-60, -180],
  ];
  expect(swans(level)).toEqual(joined);
  expect(swans(await openLevel('-story01_15', { step: 3 })), "also at the player's turn").toEqual(joined);
  expect(swans(await begin(4))).toEqual(joined);
  expect(swans(await begin(1)), 'from the beginning').toEqual([
    [-200, -180],
    [160, -180],
  ]);
});

test.each([
  ['far from Radish', 230, false],
  ['at the left edge of the right place', 270, true],
  ['on top of Radish', 540, true],
])('Fibs is out of sight exactly while Pokey may be let go: %s', async (_, way, counts) => {
  const level = await openLevel('-story01_15', { step: 3 });
  const [pokey, fibs] = [level.get('role2'), level.get('role4')];
  const { x, y } = pokey.position;
  await level.play(press([x, y + 150]), slide(1, [x + way, y + 150]), wait(0.3));
  // Less than 10 px between the two counts as hidden. It is read while the finger is still down,
  // before the release is judged.
  expect(Math.abs(fibs.x - pokey.x) < 10).toBe(counts);
  await level.play(lift(), wait(0.5));
  expect(level.takesMoves()).toBe(!counts);
});
