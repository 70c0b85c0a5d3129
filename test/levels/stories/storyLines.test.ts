/*
 * Checks that a tap, which draws no line, still sets the thing moving, and that the stage can be
 * won after the replay.
 */
import { expect, test } from 'vitest';
import { movesOf, tap } from '../../../src/play/solving';
import { loadLevel } from '../files';
import { openLevel } from '../openLevel';
import { untilReplayed, winBy } from './storyChecks';

test.each([
  ['-story01_17', 2, 'the melon', 'melon'],
  ['-story01_21', 1, 'the snowball', 'snowball'],
  ['-story01_32', 2, 'the bouquet', 'flower'],
])('%s:%i: a mere tap lets %s go, and after the miss a line wins', async (id, step, _, name) => {
  const { solve } = await loadLevel(id);
  const level = await openLevel(id, { step });
  const { x, y } = level.get(name);
  await level.play(tap([x, y]));
  await level.wait(0.5);
  // Half a second after the tap, the thing must have left its starting place.
  expect(level.get(name).position).not.toEqual({ x, y });
  await untilReplayed(level);
  await winBy(level, movesOf(solve, step)!);
});
