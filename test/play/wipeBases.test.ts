/*
 * Runs one scenario against a wipe game built in two ways: by extending the base class, or by
 * holding a base in the gameBase field. A tool is dragged over a layer of dust, first without
 * leave to draw, then with it, and at last after the game is over. The steps share one open level,
 * so each begins where the finger and the tool were left.
 */
import { expect, test } from 'vitest';
import { bus, node, shape } from '../../src/engine';
import { level, levelBase, vantu_kel_level_template } from '../../src/play/level';
import { lift, press, slide } from '../../src/play/solving';
import { Daub, DaubGame, DaubGameBase, wipeLayer } from '../../src/play/wipe';
import { openLevel } from '../levels/openLevel';

const tool = node('tool', { y: -400, width: 100, height: 100 });
const layer = wipeLayer('layer', shape('dust', { width: 400, height: 300 }, { fill: '#888888' }));
const fields = { daubs: [layer], items: [tool], daubOffset: [{ x: 0, y: 50 }] };
const base = levelBase(vantu_kel_level_template, {});

test.each([
  ['extended', DaubGameBase, level(DaubGameBase, '', fields, layer, tool)],
  ['held', DaubGame, level(DaubGame, '', { ...fields, gameBase: base }, base, layer, tool)],
] as const)('a wipe base, %s: a tool wipes while the level lets it, and goes home', async (_, type, prefab) => {
  const open = await openLevel(prefab);
  const game = open.root.get<DaubGame | DaubGameBase>(type)!;
  const daub = open.get('layer').get(Daub)!;
  let movedUp = 0;
  // Only the game that holds its base sends these moves. Dragging from -400 to 0 adds up to 400
  // there and leaves 0 for the other.
  bus.on('itemMove', way => void (movedUp += way.y));

  await open.play(press('tool'), slide(1, [0, 0]));
  expect(daub.raduis).toBe(28);
  expect(daub.pathList.size).toBe(0);
  expect(game.currTouchItemIndex).toBe(0);
  expect(movedUp).toBeCloseTo(type === DaubGame ? 400 : 0);
  game.showWrong();
  // The finger is still down here. A wrong answer takes the tool out of the hand, so a further
  // slide must not pull it along.
  await open.play(slide(1, [100, 0]));
  expect(open.get('tool').y).toBe(-400);
  expect(open.get('wrong mark').active).toBe(true);

  game.onItemDragStart = () => void (daub.canDraw = true);
  await open.play(lift(), press('tool'), slide(1, [0, -100]), lift());
  // The offset puts the wiping point 50 above the tool. With the tool at y -100 it wipes round
  // -50, where the highest sample in reach lies at -46.
  expect(Math.max(...[...daub.pathList].map(p => p.y))).toBe(-46);
  expect(daub.canDraw).toBe(false);
  expect(game.currTouchItemIndex).toBe(-1);
  expect(open.get('tool').y).toBe(-400);

  // The flag that ends the game sits on the held base in one case and on the game itself in the
  // other.
  (game instanceof DaubGame ? game.gameBase : game).isGame = false;
  await open.play(press('tool'), slide(1, [0, 0]));
  expect(open.get('tool').y).toBe(-400);
});
