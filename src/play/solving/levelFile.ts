import type { Prefab } from '#engine';
import type { Moves } from './moves';

/**
 * The checks of the level test that a level's own rule is at odds with, each with the reason in a sentence. An
 * exception that isn't needed fails the test. Like the moves, they are left out of the build.
 */
export interface Exceptions {
  /** Doing nothing wins. */
  waitingWins?: string;
  /** A short drag is enough, of what the solution drags or of nothing in particular. */
  shortDragWins?: string;
  /** The wrong moves show no mark. */
  noWrongMark?: string;
  /** The rule allows less than the 20 px by which a hand may miss. */
  needsSteadyHand?: string;
  /** The solution presses something under the bars of the level screen, or lets go outside the window. */
  offStage?: string;
  /** The win sends "game_success2" alone. */
  quietWin?: string;
  /** The win sends "game_success1" twice. */
  announcesTwice?: string;
  /** The level ends without a win. */
  noWin?: string;
  /** The level is a toy that never ends; `solve` only plays with it. */
  endless?: string;
}

/** A story has these for each of its stages, by their numbers from 1. */
type ByStage<T> = T | Record<number, T>;

/** What the file of a level exports. */
export interface LevelFile {
  default: Prefab;
  /** Wins a fresh level. */
  solve: ByStage<Moves>;
  /** Ends in the wrong mark, and still lets `solve` win. */
  wrong?: ByStage<Moves>;
  exceptions?: ByStage<Exceptions>;
}

/** The moves of a level, or of one stage of a story. */
export const movesOf = (listed: ByStage<Moves> | undefined, step = 1): Moves | undefined =>
  Array.isArray(listed) ? listed : (listed as Record<number, Moves> | undefined)?.[step];

/** Each stage's number with its moves; a level that is no story has the one stage 1. */
export const movesByStage = (listed: ByStage<Moves>): [step: number, moves: Moves][] =>
  Object.entries(Array.isArray(listed) ? { 1: listed } : listed).map(([step, moves]) => [Number(step), moves]);
