/*
 * Checks that a tap on the house swaps the closed gate for the open one at once, while the panel
 * stays up until the story goes on within 1.5 s.
 */
import { expect, test } from 'vitest';
import { tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

test('the gate opens at a tap, and the panel goes when the story resumes', async () => {
  const level = await openLevel('-story01_51');
  const shown = () => ['closed gate', 'open gate', 'GameUI01_51_01'].filter(name => level.get(name).active);
  await level.play(tap('house'));
  expect(shown()).toEqual(['open gate', 'GameUI01_51_01']);
  await level.wait(1.5);
  expect(shown()).toEqual(['open gate']);
});
