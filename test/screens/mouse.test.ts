/*
 * Sends mouse events to a canvas and checks how they become fingers in the game: a plain drag, and
 * Shift for holding a finger down. `plugIn` starts the pointer code on an event target and returns
 * a function that turns a game point into page coordinates, dispatches one event and lets some
 * frames pass. It has to be called once the game runs, as it reads the visible size and waits by
 * the frames of that run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { type Point, point, screen } from '../../src/engine';
import { startPointers, toPage } from '../../src/engine/browser/pointers';
import { Manager } from '../../src/frame/Manager';
import type { Spot } from '../../src/play/solving';
import { openLevel } from '../levels/openLevel';
import type { Run } from '../run';
import { Screens } from './screens';

afterEach(() => vi.unstubAllGlobals());

/** A page with a mouse, of which the game only knows the events. */
function plugIn(run: Run) {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const canvas = Object.assign(new EventTarget(), {
    // The canvas has the size of the visible screen and starts at 0, 0, which gives `toPage` a
    // plain area to convert into.
    getBoundingClientRect: () => ({ left: 0, top: 0, ...screen.visible }),
    setPointerCapture() {},
  });
  startPointers(canvas as unknown as HTMLCanvasElement);
  return async (kind: 'down' | 'move' | 'up', at: Point, { shift = false, buttons = 1 } = {}) => {
    const { x: clientX, y: clientY } = toPage(at);
    const event = { pointerId: 1, pointerType: 'mouse', button: 0, buttons, clientX, clientY, shiftKey: shift };
    canvas.dispatchEvent(Object.assign(new Event(`pointer${kind}`), event));
    await run.frames(3);
  };
}

test('a mouse that was let go where the page does not see it drags nothing along', async () => {
  const level = await openLevel('-167');
  const send = plugIn(level.run);
  const dream = level.get('dream');
  const { x, y } = dream.toWorld();
  await send('down', { x, y });
  await send('move', { x: x - 60, y });
  expect(dream.toWorld().x).toBeLessThan(x);
  // A move with no button down is the only sign that the mouse was let go, as no `pointerup`
  // comes. The drag must end there, and the doll must be back at its start instead of 200 further
  // on.
  await send('move', { x: x - 200, y: y - 200 }, { buttons: 0 });
  await level.wait(1);
  expect(dream.toWorld()).toEqual({ x, y });
});

test.each([
  ['keeps Shift pressed', [-300], true],
  ['clicks with Shift anew for each doll', [-300, -360, -420], false],
])('-187: a player who %s pulls the dolls apart', async (_who, clicks, shift) => {
  const level = await openLevel('-187');
  const send = plugIn(level.run);
  const drag = async (from: Spot, to: Spot, shift: boolean) => {
    const [start, end] = [level.find(from), level.find(to)];
    await send('down', start, { shift });
    // Goes in quarters of the way rather than in one jump. Shift is left out of the moves, so only
    // its state at press and release differs between the two players.
    for (const share of [0.25, 0.5, 0.75, 1]) await send('move', point.between(start, end, share));
    await send('up', end, { shift });
    await level.wait(1);
  };
  for (let doll = 0; doll < 3; doll++) {
    // The first player has one click in the list. For the second and third doll `click` is then
    // undefined and no new finger is set down, because the Shift kept during the drags must be
    // enough.
    const click = clicks[doll];
    if (click) await drag([0, click], [0, click], true);
    await drag([0, -220], [0, -90], shift);
  }
  expect(await level.within(4, () => level.isWon)).toBe(true);
});

test('the finger that Shift + click holds down ends with its level, and can be put there again', async () => {
  const game = await Screens.open();
  GameData.instance.goOnWithMode(0);
  game.emit(Manager.Res.resPath.LevelGame);
  await game.seconds(1);
  const send = plugIn(game);
  // Gives the node the size of the screen, so that the clicks below fall on it wherever they are.
  const stage = Object.assign(game.part('LevelGame', 'levelNode'), screen.visible);
  const counts: number[] = [];
  // Notes with each touch how many fingers are down, the pinned one included.
  stage.on('start', ({ fingers }) => void counts.push(fingers.length));
  const click = async (y: number, shift = false) => {
    await send('down', { x: 100, y }, { shift });
    await send('up', { x: 100, y }, { shift });
  };
  await click(600, true);
  await click(800);
  // a drag pins none, wherever it ends
  await send('down', { x: 500, y: 800 }, { shift: true });
  for (const x of [300, 500]) await send('move', { x, y: 800 }, { shift: true });
  await send('up', { x: 500, y: 800 }, { shift: true });
  await click(800);
  game.emit('jump-level', 2);
  await game.seconds(1);
  await click(800);
  await click(600, true);
  await click(800);
  // The click with Shift is alone (1) and stays down, so the next click, the drag and the click
  // after it each make 2. Had the drag pinned its finger too, the fourth number would be higher.
  // The new level starts at 1 again, the next Shift + click is also alone, and the last click
  // makes 2.
  expect(counts).toEqual([1, 2, 2, 2, 1, 1, 2]);
});
