/*
 * Tests levels that are solved by pulling or swiping, mostly at the borders: how far a pull must
 * go, whether it has to be held, and who is watching meanwhile.
 */
import { expect, test } from 'vitest';
import { Sprite } from '../../../src/engine';
import { lift, type Moves, press, shown, slide, swipe, until, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * Starts at height 0, goes `by` px down and keeps the finger there; callers add the lift. A pull
 * of 50 does nothing, one of 51 opens the curtain.
 */
const pull = (x: number, by: number) => [press([x, 0]), slide(1, [x, -by])];

testOutcomes([
  ['-440', 'a pull of 50 px leaves the curtain shut', pull(262, 50), 'nothing'],
  ['-440', 'one of 51 px opens it', pull(262, 51), 'won'],
  ['-440', 'the curtain stops when the finger lifts', [pull(262, 90), wait(1), lift()], 'nothing'],
  ['-440', 'and when it comes back', [pull(262, 90), wait(1), slide(1, [262, -20])], 'nothing'],
  ['-438', 'the paper waits for a second tug', pull(100, 90), 'nothing'],
  ['-438', 'which the same finger can give', [pull(100, 90), wait(2), slide(1, [100, -110])], 'won'],
  ['-447', 'a swipe of 50 px leaves the heat on', [swipe('lever', { by: [0, -50] })], 'nothing'],
  ['-447', 'a diagonal one counts', [swipe('lever', { by: [60, -60] })], 'won'],
]);

test.each<[string, Moves, boolean]>([
  ['catches a pull while she looks', [], true],
  ['also one that has slackened', [slide(1, [-90, -10])], true],
  ['but not a finger that lifted in time', [lift()], false],
])('-435: the owl %s', async (_, moves, caught) => {
  const level = await openLevel('-435');
  // The extra moves come before the owl looks, so a finger lifted here is in time, while one that
  // slid back to -10 is still down and gets caught.
  await level.play(pull(-90, 90), wait(1), ...moves, until(shown('owl looking')), wait(0.7));
  expect(level.heard('onRestartBtn')).toBe(caught);
});

test('-435-old: the scarf unravels to its end, and nothing is won', async () => {
  const level = await openLevel('-435-old');
  await level.play(pull(110, 90), wait(4));
  // The second argument is a distance, not a number of digits: a share from -0.65 to -0.45 passes.
  expect(level.get('scarf').get(Sprite)!.share).closeTo(-0.55, 0.1);
  await level.play(wait(8));
  expect(level.get('giraffe after').active).toBe(true);
  expect(level.isWon).toBe(false);
});
