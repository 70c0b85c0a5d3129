import { expect, test } from 'vitest';
import type { Prefab } from '../../src/engine';
import { type Moves, WINS, wait } from '../../src/play/solving';
import { openLevel } from './openLevel';

/** Long enough for the slowest win to play to its end, in seconds. */
const WIN_SECONDS = 10;

/** One test for each row: the moves on a fresh level either win it exactly once, or don't win it. */
export function testWins(rows: [what: string, level: Prefab, moves: Moves, wins: boolean][]) {
  test.each(rows)('%s', async (_what, prefab, moves, wins) => {
    const level = await openLevel(prefab);
    await level.play(...moves, wait(WIN_SECONDS));
    expect(level.wins).toEqual(wins ? WINS : []);
  });
}
