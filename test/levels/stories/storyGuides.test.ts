/*
 * Waits for a stage's guide hand, makes the move it shows, and checks that the same hand stays
 * away for as long as it first took to come. Every row leaves its stage unfinished.
 */
import { expect, test } from 'vitest';
import { drag, pointOn, rub, tap } from '../../../src/play/solving';
import { ANSWER_DELAY } from '../../../src/play/story/GuideTimer';
import { openLevel } from '../openLevel';

// each move begins where the hand points
test.each([
  ['01_04', 1, 'coat guide', tap('coat guide')],
  ['01_12', 1, 'comb guide', drag('comb guide', { to: 'part 0' })],
  ['01_18', 1, 'touchHead guide', tap('touchHead guide')],
  ['01_32', 4, 'balloon 2 guide', tap('balloon 2 guide')],
  ['01_36', 2, 'tyre 0 guide', tap('tyre 0 guide')],
  ['01_39', 4, 'frost 0 guide', rub('frost 0')],
  ['01_47', 4, 'cardigan guide', drag('cardigan guide', { to: pointOn('role3', 0, 200) })],
  ['01_50', 1, 'role1 guide', drag('role1 guide', { by: [150, 200] })],
])('story %s, stage %i: who has done as the "%s" shows is not shown it again', async (id, step, name, move) => {
  const level = await openLevel(`-story${id}`, { step });
  // The parent's opacity counts too, since a live guide under a fully faded parent cannot be seen.
  const isSeen = () => level.get(name).isLive && level.get(name).parent!.opacity > 0;
  const comes = () => level.within(ANSWER_DELAY + 1, isSeen);
  expect(await comes()).toBe(true);
  await level.play(move);
  expect(await comes()).toBe(false);
  // Without this, a stage that had simply ended would pass as well, having no reason to show a
  // hand.
  expect(level.takesMoves(), 'there is more to do').toBe(true);
});
