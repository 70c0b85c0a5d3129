import { point } from '../../../src/engine';
import { parseCorners } from '../../../src/play/lines';
import { type Moves, type Spot, stroke } from '../../../src/play/solving';
import { Dice } from '../../dice';
import { solutionOf } from '../files';
import { type OpenLevel, openLevel } from '../openLevel';

const PATIENCE = 15;
/** Where no level has a thing or stripes. */
export const EMPTY: Spot = [-260, 420];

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

/** Plays each idea's stroke, and the solution with four trembling hands. Returns those that don't win, by name. */
export async function failedStrokes(id: number, ideas: Record<string, string>) {
  const ends: Record<string, string> = {};
  for (const [idea, corners] of Object.entries(ideas)) ends[idea] = await outcome(await openLevel(id), line(corners));
  for (let hand = 0; hand < 4; hand++) {
    const level = await openLevel(id);
    tremble(level, hand);
    ends[`hand ${hand}`] = await outcome(level, ...(await solutionOf(id)));
  }
  return Object.entries(ends).filter(([, end]) => end !== 'won');
}
