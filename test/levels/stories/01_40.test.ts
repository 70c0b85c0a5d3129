/*
 * Covers both stages of the delivery story: a cup thrown by a well-timed tap, and a uniform
 * dragged to Minnow. A miss in the first stage must lead to a clean replay that can still be won.
 */
import { expect, test } from 'vitest';
import { solve as deliveryMoves } from '../../../src/levels/stories/01_40/vantu_kel_level-story01_40';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf, untilReplayed, winBy } from './storyChecks';

test('a missed cup replays the stage, taps meanwhile do nothing, and the next cup wins', async () => {
  const level = await openLevel('-story01_40');
  const [needle, cup] = [level.get('needle'), level.get('flying cup')];
  // Kept from before the throw, because the replay has to restore it.
  const { angle } = cup;
  await level.within(3, () => needle.angle > 135);
  await level.play(tap([0, 300]));
  // The needle is moved by hand so that the second tap, if it were still judged, would be judged
  // at another angle than the first.
  needle.angle = 100;
  await level.play(tap([0, 300]));
  await untilReplayed(level);
  expect(cup).toMatchObject({ active: false, angle });
  await winBy(level, deliveryMoves[1]);
});

test.each([
  [149, ['police', 'neiku']],
  [151, ['moren', 'moren']],
])("the uniform, let go %i px from Minnow's chest, leaves her and Uncle Woof in %j", async (off, skins) => {
  const level = await openLevel('-story01_40', { step: 2 });
  const { x, y } = level.get('role1');
  await level.play(drag('role3', { to: [x - off, y + 200] }));
  expect(await isWon(level)).toBe(off < 150);
  expect([skinOf(level, 'role1'), skinOf(level, 'role3')]).toEqual(skins);
});
