// What holds for the solutions of levels in many folders.
import { expect, test } from 'vitest';
import { FRAME } from '../../src/engine';
import { solutionOf } from './files';
import { openLevel } from './openLevel';
import { outcomeOf } from './testOutcomes';

/** Seconds from the solution's last move to "game_success1" (null: the win comes earlier), and on to "game_success2". */
const TIMES: Record<string, [first: number | null, second: number]> = {
  13: [0, 2.4],
  17: [null, 2.4],
  31: [0, 2.4],
  34: [0, 2.4],
  45: [null, 2.4],
  216: [0, 3.5],
  217: [0, 3.5],
  221: [0, 2.4],
  229: [null, 2.4],
  272: [1, 1.9],
  313: [0, 1.4],
  323: [0, 1.9],
  324: [1.1, 1.4],
  329: [0.5, 1.6],
  355: [2.15, 1.4],
  360: [1, 1.4],
  361: [0.6, 1.9],
  388: [null, 1.4],
  402: [0, 1.4],
  413: [null, 1.9],
  574: [0.45, 1.4],
  622: [0.3, 1.4],
  673: [0, 1.4],
  714: [0, 1.9],
  725: [0.2, 1.4],
  743: [1.5, 1.4],
  767: [1.3, 1.4],
  897: [0, 1.4],
  903: [0.9, 1.4],
  914: [0.5, 1.4],
  917: [0.5, 1.4],
  1012: [0.3, 1.4],
  1045: [null, 1.4],
  1046: [null, 1.4],
  1050: [null, 1.4],
  1051: [1, 1.4],
  1056: [1, 1.4],
  1057: [1, 1.4],
  1058: [1, 1.4],
  1059: [null, 1.4],
  1060: [null, 1.4],
  1119: [null, 1.4],
  1155: [null, 1.4],
  1240: [1.2, 1.4],
  1246: [0.6, 1.4],
  1285: [2, 1.4],
};

// frames[0] counts up to the first sound and frames[1] from there to the second, after which
// neither grows. The counter is in place before the moves, because some wins begin during them.
test.each(Object.entries(TIMES))('the win of %s keeps its times', async (id, [first, second]) => {
  const level = await openLevel(id);
  const frames = [0, 0];
  level.onFrame = () => {
    if (!level.heard('game_success2')) frames[level.heard('game_success1') ? 1 : 0]!++;
  };
  await level.play(...(await solutionOf(id)));
  // Frames that passed while the solution was played don't belong to the first time. frames[1]
  // keeps its count, as the first sound may already have been heard.
  frames[0] = 0;
  await level.within(10, () => level.heard('game_success2'));
  // The first time may be off by 0.13 s, the second by less than 0.05 s.
  if (first !== null) expect(frames[0] * FRAME).closeTo(first, 0.13);
  expect(frames[1]! * FRAME).toBeCloseTo(second, 1);
});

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
  // Waits at the end of a solution are cut off, or they would swallow part of the time measured.
  // Of tap, wait, tap, wait the last index found is 2, so slice(0, 3) keeps the wait in the
  // middle.
  await level.play(...moves.slice(0, moves.findLastIndex(move => move.do !== 'wait') + 1));
  let frames = 0;
  // Set after the moves, so the count starts at zero with the last of them done.
  level.onFrame = () => void frames++;
  await level.within(5, () => level.isWon);
  expect(frames * FRAME).toBeCloseTo(seconds, 1);
});

test.each([
  ['-6', 3.2],
  ['-9', 2.2],
  ['-5', 1.3],
  ['-62', 2.3],
])('%s ends %d s after its tick', async (id, seconds) => {
  const level = await openLevel(id);
  let frames = 0;
  // Counts while exactly one win is recorded, so the second one stops the clock.
  level.onFrame = () => void (level.wins.length === 1 && frames++);
  await level.play(...(await solutionOf(id)));
  // Six seconds outlast the longest row, 3.2 s. Without a second win the count would run on and
  // miss its value.
  await level.wait(6);
  expect(frames * FRAME).toBeCloseTo(seconds, 1);
});

// With the last move dropped the outcome must be "nothing", so a solution has no spare move at its
// end.
test.each(['-88', '-89', '-90', '-99', '-66', '-67', '-69', '-9'])('%s needs its last move too', async id => {
  expect(await outcomeOf(id, (await solutionOf(id)).slice(0, -1))).toBe('nothing');
});
