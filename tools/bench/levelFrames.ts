import { Cfg } from '../../src/data/Cfg';
import { nameIn, resources } from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { type LevelFile, type Moves, movesByStage, playMoves, TELLING } from '../../src/play/solving';
import { enterLevel, placedLevel } from '../look/levelScreen.ts';
import { Viewing } from '../look/Viewing.ts';
import { untilPainted, withoutPixels } from './graphics.ts';

const files = import.meta.glob<LevelFile['solve']>('../../src/levels/**/vantu_kel_level*.ts', { import: 'solve' });
const solutions = new Map(
  Object.entries(files).map(([path, load]) => [nameIn(path).slice('vantu_kel_level'.length, -'.ts'.length), load]),
);

/** Idle frames before the first move, so that even the shortest level has a hundred frames. */
const LOOKING = 100;
/** Frames that may wait for the graphics side. */
const QUEUED = 10;

/** Draws every frame once `ms` is set, and notes its script time there. */
class TimedViewing extends Viewing {
  ms?: number[];

  override async frame() {
    const begin = performance.now();
    // the game's step is over when the call returns
    const settled = super.frame();
    const step = performance.now() - begin;
    await settled;
    if (!this.ms) return;
    const drawing = performance.now();
    draw();
    this.ms.push(step + performance.now() - drawing);
    if (this.ms.length % QUEUED === 0) untilPainted();
  }
}

/** Opens a stage in the level screen and waits for the player's turn. */
export async function openStage(view: Viewing, levelID: string, step: number) {
  await enterLevel(view, levelID, step);
  if (!(await view.until(() => placedLevel() && (view.takesMoves() || view.isWon), TELLING)))
    throw new Error('it never begins');
}

async function timeStage(levelID: string, step: number, moves: Moves) {
  const view = new TimedViewing(levelID, 1, placedLevel, []);
  await openStage(view, levelID, step);
  // the first picture of a level counts with the level switch
  await picturesLoaded();
  draw();
  view.ms = [];
  await view.wait(LOOKING / 60);
  await playMoves(moves, view);
  return view.ms;
}

export const levelIDs = () => [...solutions.keys()];

/** Loads a level; returns the moves that solve each of its stages. */
export async function solutionOf(levelID: string) {
  if (!Cfg.GameMode.count) await Cfg.initBySingleJson();
  await resources.load('prefab', `vantu_kel_level${levelID}`);
  return movesByStage(await solutions.get(levelID)!());
}

/** The script time of each frame while a level's moves solve it in the level screen, in ms. Each run is the same. */
export async function levelFrames(levelID: string) {
  const ms: number[] = [];
  for (const [step, moves] of await solutionOf(levelID)) {
    ms.push(...(await withoutPixels(() => timeStage(levelID, step, moves))));
  }
  return ms;
}
