import { expect, test } from 'vitest';
import { FRAME } from '../../../src/engine';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

/** Levels whose win is a chain of steps, with the seconds from the solution's last release to "game_success1". */
const SECONDS = {
  '-368': 0.7,
  '-369': 0.7,
  '-411': 1.75,
  '-414': 1.9,
  '-426': 3.9,
  '-432': 1.9,
  '-449': 2.5,
  '-451': 2.2,
  '-452': 2.6,
  '-454': 3.5,
  '-455': 3.2,
};

test.each(Object.entries(SECONDS))('%s is won %d s after its last move', async (id, seconds) => {
  const moves = await solutionOf(id);
  const level = await openLevel(id);
  await level.play(...moves.slice(0, moves.findLastIndex(move => move.do !== 'wait') + 1));
  let frames = 0;
  level.onFrame = () => void frames++;
  await level.within(5, () => level.isWon);
  expect(frames * FRAME).toBeCloseTo(seconds, 1);
});
