import { point } from '../../src/engine';
import { parseCorners } from '../../src/play/lines';
import { type Moves, stroke } from '../../src/play/solving';
import { Dice } from '../dice';
import type { OpenLevel } from './openLevel';

const PATIENCE = 15;

/** A stroke through corners given as "x,y x,y …". */
export const line = (corners: string) => stroke(...parseCorners(corners).map(({ x, y }) => [x, y] as const));

/** Plays moves and tells how the level stands within `PATIENCE` seconds. */
export async function outcome(level: OpenLevel, ...moves: Moves) {
  await level.play(...moves);
  await level.within(PATIENCE, () => level.events.length);
  return level.events[0] === 'game_success1' ? 'won' : level.events[0] === 'level-lost' ? 'lost' : 'open';
}

/** The whole stroke lies up to 15 px off, and the finger trembles by up to 4 px on its way. */
export function tremble(level: OpenLevel, hand: number) {
  const dice = new Dice(`trembling ${hand}`);
  const off = point.turned({ x: 15, y: 0 }, hand * 90 + dice.whole(0, 90));
  const move = level.move.bind(level);
  const down = level.down.bind(level);
  level.down = (finger, at) => {
    down(finger, point.add(at, off));
    level.held.set(finger, at);
  };
  level.move = (finger, at) => {
    move(finger, point.add(point.add(at, off), { x: dice.whole(-4, 4), y: dice.whole(-4, 4) }));
    level.held.set(finger, at);
  };
}
