import { Cfg } from '../../src/data/Cfg';
import {
  bus,
  clock,
  faults,
  fingers,
  instantiate,
  type Node,
  node,
  type Point,
  type Prefab,
  resetEngine,
  resources,
  runFrame,
  SteppedClock,
  seed,
  shape,
  stage,
} from '../../src/engine';
import { draw, openPage, picturesLoaded } from '../../src/engine/browser';
import { fitScreen } from '../../src/frame/fit/fitScreen';
import { cream } from '../../src/play/scenery/palette';
import { Hands, playMoves } from '../../src/play/solving/hands';
import type { Move, Spot } from '../../src/play/solving/moves';
import { seenAt } from '../../src/play/solving/spots';
import { beginLevel, stageNamed } from '../../src/play/story/stages';
import '../../src/prefabs';

type Moves = (Move | Move[])[];
interface Scene {
  default: Prefab;
  /** Stories have moves for each of their stages. */
  solve?: Moves | Record<number, Moves>;
}

const files = import.meta.glob<Scene>('../../src/{levels,screens,office}/**/*.ts');
const canvas = node('Canvas', {}, shape('ground', { width: 2000, height: 2000 }, { fill: cream }));
const events: string[] = [];
let time: SteppedClock;
let shown: Node;

/** A level by its id, another scene by the name of its file, or any file by its path. */
async function find(what: string): Promise<Scene> {
  const names = [`/vantu_kel_level${what}.ts`, `/${what}.ts`];
  const path = Object.keys(files).find(file => names.some(name => file.endsWith(name)));
  const scene = path ? await files[path]!() : what.includes('/') && (await import(/* @vite-ignore */ `/${what}`));
  if (!scene?.default) throw new Error('there is no such level, screen or file with a prefab');
  return scene;
}

/** The game's time runs as fast as it can. */
async function frames(count: number) {
  for (let i = 0; i < count; i++) {
    if (film && ++film.frame % FILM === 0) await keep(`${film.title} ${(film.frame / 60).toFixed(1)} s`);
    time.advance(1000 / 60);
    runFrame();
    await new Promise(settled => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = settled;
      port2.postMessage(0);
    });
    await resources.idle();
  }
}

class PageHands extends Hands {
  find(spot: Spot) {
    return Promise.resolve(seenAt(shown, spot));
  }
  wait(seconds: number) {
    return frames(Math.max(1, Math.round(seconds * 60)));
  }
  heard(event: string) {
    return events.includes(event);
  }
  protected send(kind: 'down' | 'move' | 'up', finger: number, at: Point) {
    fingers[kind](finger, at);
  }
}

/** The first drawing asks for the pictures and letters that the second one shows. */
async function picture() {
  draw();
  await Promise.all([picturesLoaded(), document.fonts.ready]);
  draw();
  return document.querySelector('canvas')!;
}

/** Frames between two pictures of a film. */
const FILM = 66;
let film: { title: string; frame: number } | null = null;

const pictures: { title: string; image: ImageBitmap }[] = [];
const keep = async (title: string) => void pictures.push({ title, image: await createImageBitmap(await picture()) });

async function show(what: string, withMoves: boolean, asFilm: boolean) {
  resetEngine();
  seed(1);
  time = new SteppedClock(Date.now());
  clock.use(time);
  events.length = 0;
  for (const name of ['game_success1', 'game_success2', 'show-bottom']) bus.on(name, () => void events.push(name));
  film = asFilm ? { title: what, frame: 0 } : null;
  const { levelID, step } = stageNamed(what);
  const { default: prefab, solve } = await find(levelID);
  stage.canvas = stage.root.add(instantiate(canvas));
  fitScreen();
  shown = stage.canvas.add(instantiate(prefab));
  beginLevel(shown, step);
  const moves = Array.isArray(solve) ? solve : solve?.[step];
  // a story has something to tell before and after
  const tells = !!solve && !Array.isArray(solve);
  for (let i = 0; tells && i < 3600 && !events.includes('show-bottom'); i++) await frames(1);
  await frames(40);
  await keep(what);
  if (!withMoves || !moves) return;
  await playMoves(moves, new PageHands());
  for (let i = 0; tells && i < 3600 && !events.includes('game_success2'); i++) await frames(1);
  await frames(30);
  await keep(`${what}, solved`);
}

const GAP = 16;
const TITLE = 34;

/** All pictures on one sheet. */
function sheet(): string {
  const count = pictures.length;
  const width = count < 3 ? 600 : count < 7 ? 420 : count < 13 ? 340 : 280;
  const height = (width * 1334) / 750;
  const columns = Math.min(count, Math.floor(2000 / width));
  const paper = document.createElement('canvas');
  paper.width = GAP + columns * (width + GAP);
  paper.height = Math.ceil(count / columns) * (height + TITLE + GAP) + GAP;
  const context = paper.getContext('2d')!;
  context.fillStyle = '#2b2b33';
  context.fillRect(0, 0, paper.width, paper.height);
  context.fillStyle = '#ffffff';
  context.font = 'bold 22px sans-serif';
  context.imageSmoothingQuality = 'high';
  for (const [i, { title, image }] of pictures.entries()) {
    const x = GAP + (i % columns) * (width + GAP);
    const y = GAP + Math.floor(i / columns) * (height + TITLE + GAP);
    context.fillText(title, x, y + 22, width);
    context.drawImage(image, x, y + TITLE, width, height);
  }
  return paper.toDataURL('image/png');
}

faults.use((error, where) => console.error(`error in ${where}:`, error instanceof Error ? error.stack : error));
await openPage(document.querySelector<HTMLElement>('#game')!);

await Cfg.initBySingleJson();

const look = { show, sheet };
export type Look = typeof look;
Object.assign(window, { look });
