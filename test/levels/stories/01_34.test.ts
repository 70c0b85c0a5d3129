/*
 * Pulls the barrier out in several drags and compares the box, the strip and the outcome after
 * each.
 */
import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('the barrier is as long as its box is pulled, and snaps in near its end', async () => {
  const level = await openLevel('-story01_34');
  // The pulls add up: 45 + 200 = 245, then 245 + 134 = 379. Another 8 would make 387, yet the
  // barrier jumps to its full 400. The first pull goes the wrong way and leaves the length at 45.
  for (const [pull, length, wins] of [
    [100, 45, false],
    [-200, 245, false],
    [-134, 379, false],
    [-8, 400, true],
  ] as const) {
    await level.play(drag('barrier/box', { by: [30, pull] }));
    expect(-level.get('barrier/box').y).toBeCloseTo(length, 0);
    expect(level.get('strip').height).toBeCloseTo(length, 0);
    expect(await isWon(level)).toBe(wins);
  }
});
