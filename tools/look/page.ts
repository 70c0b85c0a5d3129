/*
 * Runs inside the browser page and plays scenes there, leaving their pictures in one shared list.
 * `show` loads the language and the module of a path and then picks one of three ways: a level in
 * the real level screen, the office game, or a prefab alone. Each builds a `Viewing`, which resets
 * the engine, and plays what the wishes ask for. What happens is told through the console, and
 * `sheets` draws the list when all scenes are done. The command-line tool reaches both through a
 * global.
 */
import '../../src/prefabs';
import wanted from 'virtual:wanted';
import { Cfg } from '../../src/data/Cfg';
import { Language } from '../../src/data/Language';
import { faults, instantiate, type Node, node, type Prefab, shape, stage, typeface } from '../../src/engine';
import { fitScreen } from '../../src/frame/fit/fitScreen';
import { cream } from '../../src/play/scenery/palette';
import { isStory, type LevelFile, type Moves, movesOf, playMoves, TELLING } from '../../src/play/solving';
import { stageNamed } from '../../src/play/story/stages';
import { readGestures } from './gestures';
import { enterLevel, openHint, placedLevel, startServices } from './levelScreen';
import type * as Office from './office';
import { openQuietly } from './openQuietly';
import { drawSheets, type Shot } from './sheets';
import { Viewing } from './Viewing';

/**
 * Travels from the command line into the page, so it may hold only plain data.
 */
export interface Wishes {
  lang: string;
  seed: number;
  hint: boolean;
  wrong: boolean;
  moves: boolean;
  /**
   * Empty for none, which also decides whether the opening picture is taken.
   */
  gestures: string;
  /** Seconds between two pictures of a film; 0 for none. */
  film: number;
}

/**
 * Grows over all scenes of a run and is not emptied, so that `sheets` can put them together.
 */
const shots: Shot[] = [];
/**
 * `console.log` is silenced by `openQuietly`, hence `info`; the command line prints what bears
 * this prefix, without it.
 */
const say = (line: string) => console.info(`look: ${line}`);

const isLost = (view: Viewing) => view.heard('story-lost') || view.heard('level-lost');

async function untilTurn(view: Viewing) {
  const isOver = () => view.isWon || isLost(view);
  // Ends when the player may act, when all is over, or after `TELLING` seconds at the latest.
  await view.until(() => isOver() || view.takesMoves(), TELLING);
  if (!isOver()) await view.wait(1);
}

/** Goes on to the moment that shows the win, before the result screen covers it; a film shows that, too. */
async function untilWinShows(view: Viewing) {
  if (view.filmEvery) await view.wait(3);
  else if (!view.heard('game_success2')) await view.wait(0.4);
}

async function playGestures(view: Viewing, name: string, list: string) {
  // Whether the last step took a picture, so that the end need not repeat it.
  let isShown = false;
  for (const [i, { text, does }] of readGestures(list).entries()) {
    isShown = does === 'look';
    if (does === 'look') await view.shoot(`at step ${i + 1}`);
    else await (does === 'turn' ? untilTurn(view) : playMoves(does, view));
    // Asking also marks the events as told, so each step reports only its own.
    const news = view.news();
    if (news) say(`${name}: step ${i + 1}, ${text}: ${news}`);
  }
  if (!isShown) await view.shoot('after the gestures');
  // A finger that is down leaves the gesture unfinished, so no later answer is waited for.
  if (view.isTouching) return say(`${name}: ${view.isWon ? 'WON' : 'not won'}, a finger is still down`);
  // an answer may take its time
  const wasWon = view.isWon;
  await view.until(() => view.isWon, 4);
  if (!view.takesMoves()) await untilTurn(view);
  const news = view.news();
  // Only a win that came during this wait needs time to show; an earlier one has had it.
  if (view.isWon && !wasWon) await untilWinShows(view);
  if (news) await view.shoot(`later: ${news}`);
  say(`${name}: ${news ? `later: ${news}; ` : ''}${view.isWon ? 'WON' : 'not won'}`);
}

async function playWrong(view: Viewing, name: string, moves: Moves) {
  const FRAMES_TO_GROW = 16;
  let marked = 0;
  // Counts frames from the first mark on and takes one picture at the 16th, about 0.27 seconds
  // later, when the mark has grown.
  view.afterFrame = async () => {
    if (view.heard('wrong mark') && ++marked === FRAMES_TO_GROW) await view.shoot('wrong');
  };
  await playMoves(moves, view);
  await view.wait(4);
  await untilTurn(view);
  // The same view may go on to gestures or the solution, which must not be counted.
  view.afterFrame = undefined;
  if (!marked) await view.shoot('after the wrong moves');
  say(`${name}: the wrong moves: ${view.news() || 'no mark'}`);
}

async function playSolution(view: Viewing, name: string, moves: Moves) {
  await playMoves(moves, view);
  // A story may need long to tell its end; another level gets 15 seconds. `until` returns at once
  // when the win is already there.
  if (await view.until(() => view.isWon, isStory(view.subject()!) ? TELLING : 15)) await untilWinShows(view);
  await view.shoot(view.isWon ? 'solved' : 'NOT solved');
  // some levels are won before they send it
  say(`${name}: the solution: ${view.news() || (view.isWon ? 'WON' : 'not won')}`);
}

async function showLevel(name: string, file: LevelFile, wishes: Wishes) {
  const { levelID, step } = stageNamed(name);
  const [solve, wrong] = [movesOf(file.solve, step), movesOf(file.wrong, step)];
  // Each call builds a new `Viewing` with the same seed, so the level begins the same way again.
  const open = async (film: number) => {
    const view = new Viewing(name, wishes.seed, placedLevel, shots);
    await enterLevel(view, levelID, step);
    // The error reaches the command line, which names the scene and goes on with the next.
    if (!(await view.until(placedLevel, 5))) throw new Error('the level screen did not get it');
    // Set only once the level stands, so loading is not filmed; 1.1 seconds become 66 frames.
    view.filmEvery = Math.round(film * 60);
    await untilTurn(view);
    return view;
  };

  let view = await open(wishes.film);
  if (!wishes.gestures) await view.shoot();
  /** The level goes on, or begins anew when it has been lost. */
  const goOn = async () => {
    // Without a loss the same view goes on, so gestures and solution start from what the moves
    // before them left.
    if (isLost(view)) view = await open(wishes.film);
    return view;
  };
  if (wishes.wrong) wrong ? await playWrong(view, name, wrong) : say(`${name}: it has no wrong moves`);
  if (wishes.gestures) await playGestures(await goOn(), name, wishes.gestures);
  if (wishes.moves) solve ? await playSolution(await goOn(), name, solve) : say(`${name}: it has no solution`);
  if (!wishes.hint) return;
  // The hint gets a fresh level, without a film, whatever was played before.
  view = await open(0);
  openHint();
  await view.wait(1.5);
  await view.shoot('hint');
}

/** A screen or any other prefab, alone on a plain ground. */
async function showAlone(name: string, prefab: Prefab, wishes: Wishes) {
  // Filled in later: the `Viewing` must come first, for it resets the engine, and it asks for the
  // subject anew on each frame.
  let shown: Node | undefined;
  const view = new Viewing(name, wishes.seed, () => shown, shots);
  startServices();
  const ground = shape('ground', { width: 2000, height: 2000 }, { fill: cream });
  stage.canvas = stage.root.addChild(instantiate(node('Canvas', {}, ground)));
  fitScreen();
  shown = stage.canvas.addChild(instantiate(prefab));
  view.filmEvery = Math.round(wishes.film * 60);
  // Enough for five pictures of a film: at 1.1 seconds that is 330 frames with one in 66.
  await view.wait(wishes.film ? 5 * wishes.film : 0.7);
  await (wishes.gestures ? playGestures(view, name, wishes.gestures) : view.shoot());
}

async function showOffice(name: string, { enterOffice }: typeof Office, wishes: Wishes) {
  const view = new Viewing(name, wishes.seed, () => stage.canvas ?? undefined, shots);
  await enterOffice(view, name);
  // Filming starts after the office has opened, so the way there is left out.
  view.filmEvery = Math.round(wishes.film * 60);
  await (wishes.gestures ? playGestures(view, name, wishes.gestures) : view.shoot());
}

async function show(name: string, path: string, wishes: Wishes) {
  await started;
  // The Chinese typeface is loaded with any language, beside the language's own.
  await Promise.all([Cfg.Language.load(wishes.lang), typeface.loadAll('zh'), typeface.loadAll(wishes.lang)]);
  Language.instance.lan = wishes.lang;
  const file = await wanted[path]!();
  // The office module is known by its export and has no prefab, so it must be sorted out before
  // the check for one.
  if ('enterOffice' in file) return showOffice(name, file as unknown as typeof Office, wishes);
  if (!file.default) throw new Error(`${path} has no prefab`);
  await (path.endsWith(`vantu_kel_level${stageNamed(name).levelID}.ts`)
    ? showLevel(name, file, wishes)
    : showAlone(name, file.default, wishes));
}

// Goes out through `console.error`, which the command line prints with the name of the current
// scene.
faults.use((error, where) => console.error(`error in ${where}:`, error instanceof Error ? error.stack : error));
/**
 * Begins once, when the module loads; each `show` waits for the same promise.
 */
const started = Promise.all([openQuietly(), Cfg.initBySingleJson()]).then(() => document.fonts.ready);

const look = { show, sheets: (hasGrid: boolean) => drawSheets(shots, hasGrid) };
export type Look = typeof look;
// `page.evaluate` finds `look` only as a global of the window.
Object.assign(window, { look });
