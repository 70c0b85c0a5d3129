import { expect, test } from 'vitest';
import type { EventName } from '../../src/engine';
import { type Moves, showsWrongMark } from '../../src/play/solving';
import { openLevel } from './openLevel';

/** Long enough for the slowest win to play to its end, in seconds. */
const WINNING = 10;
const WORDS: Partial<Record<EventName, string>> = {
  game_success1: 'won',
  game_success2: 'over',
  onRestartBtn: 'restart',
  'level-lost': 'lost',
};

/** What moves on a fresh level lead to, up to its end: "nothing", "wrong" for each wrong mark, "won", "restart". */
export async function outcomeOf(id: string, moves: Moves) {
  const level = await openLevel(id);
  const outcome: string[] = [];
  let [told, isMarked] = [0, false];
  level.onFrame = () => {
    const wasMarked = isMarked;
    isMarked = showsWrongMark(level.root);
    if (isMarked && !wasMarked) outcome.push('wrong');
    outcome.push(...level.events.slice(told).map(event => WORDS[event]!));
    told = level.events.length;
  };
  await level.play(...moves);
  await level.within(WINNING, () => level.heard('onRestartBtn') || level.heard('level-lost'));
  return outcome.join(', ').replace('won, over', 'won') || 'nothing';
}

/** One test for each row of moves, on a fresh level each. */
export function testOutcomes(rows: [id: string, what: string, moves: Moves, outcome: string][]) {
  test.each(rows)('%s: %s', async (id, _what, moves, outcome) => {
    expect(await outcomeOf(id, moves)).toBe(outcome);
  });
}
