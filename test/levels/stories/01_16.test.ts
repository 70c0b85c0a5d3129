/*
 * Drops the coat on either side of the 100 px limit around a point 211 px above Minnow's origin.
 * The coat is gone after both, but the skin of "role3" differs with the outcome.
 */
import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

test.each([
  [99, true, 'a_baoshou'],
  [101, false, 'a_moren'],
])("the coat, let go %i px from Minnow's chest: won is %s", async (off, wins, bunsSkin) => {
  const level = await openLevel('-story01_16');
  const { x, y } = level.get('role1');
  await level.play(drag('role3', { to: [x + off, y + 211] }));
  expect(await isWon(level)).toBe(wins);
  expect(level.get('coat').active).toBe(false);
  expect(skinOf(level, 'role3')).toBe(bunsSkin);
});
