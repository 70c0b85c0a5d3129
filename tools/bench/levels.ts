import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { bus, runFrame, stage } from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { Manager } from '../../src/frame/Manager';
import { startGame } from '../../src/game';

/** How many levels take turns. */
const COUNT = 15;

const refresh = () => new Promise(resolve => requestAnimationFrame(resolve));

/** Runs the game until a condition holds; returns the script time in milliseconds. */
async function until(holds: () => unknown) {
  let ms = 0;
  for (let i = 0; !holds(); i++) {
    if (i === 3600) throw new Error('the game stands still');
    const begin = performance.now();
    runFrame();
    draw();
    ms += performance.now() - begin;
    await refresh();
  }
  return ms;
}

let placed = false;
let next = 0;
let levels: { id: number; path: string }[] = [];

/** Starts the game as a player does and goes to the main mode. */
async function enter() {
  const start = startGame({ stamina: '0' });
  await until(() => stage.sceneName === 'kestrin_start1');
  await start;
  bus.on('load-level', () => void (placed = true));
  GameData.instance.setGameMode(0);
  void stage.load('kestrin_game1');
  await until(() => placed);
  levels = Object.values(Cfg.LevelMap0.getAll())
    .map(({ id, levelID }) => ({ id, path: `vantu_kel/prefab/level/vantu_kel_level${levelID}` }))
    .slice(0, COUNT);
}

/** The script time in milliseconds from requesting a preloaded level to its first picture. */
async function switchLevel({ id, path }: { id: number; path: string }) {
  await Manager.Assets.loadPrefab(path);
  await picturesLoaded();
  placed = false;
  const begin = performance.now();
  bus.emit('jump-level', id);
  const asked = performance.now() - begin;
  return asked + (await until(() => placed));
}

/** Switches from level to level in the level screen, in a cycle. */
export async function switchLevels(count: number, width: number) {
  Object.assign(document.querySelector<HTMLElement>('#game')!.style, {
    width: `${width}px`,
    height: `${width * 1.78}px`,
  });
  if (!levels.length) await enter();
  const ms: number[] = [];
  for (let i = 0; i < count; i++) ms.push(await switchLevel(levels[next++ % levels.length]!));
  return ms;
}
