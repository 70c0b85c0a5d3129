/*
 * Checks that level 216 in English has its word at (260, 357), and that a tap on it wins within a
 * second.
 */
import { expect, test } from 'vitest';
import { tap, wait } from '../../../src/play/solving';
import { inEnglish, openLevel } from '../openLevel';

test('216: the word begins elsewhere in English, and wins there', async () => {
  await inEnglish(async () => {
    const level = await openLevel('216');
    expect(level.get('word').position).toEqual({ x: 260, y: 357 });
    await level.play(tap('word'), wait(1));
    expect(level.isWon).toBe(true);
  });
});
