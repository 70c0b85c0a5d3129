/*
 * Plays a few levels of one mode in a real browser, going from each to the next with the result
 * screen's button. Each level is also played without a browser, and the places of the hazards at
 * the win are compared. One server and one browser serve the whole file.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import rows from '../../assets/tables/LevelMap1.json';
import { bus, type Point } from '../../src/engine';
import type { LevelFile, Moves } from '../../src/play/solving';
import { openLevel } from '../levels/openLevel';
import { openGame } from './GamePage';

let served: Awaited<ReturnType<typeof openGame>>;
beforeAll(async () => void (served = await openGame()));
// If opening failed, served is still undefined here.
afterAll(() => served?.close());

const files = import.meta.glob<LevelFile>('../../src/levels/draw/calf/*.ts');
/** A ball that rolls, a box that slides and a shot; the mode has rows 1 to 20. */
const [FIRST_ROW, LAST_ROW] = [3, 5];

/** Where the hazards lie at the win, without a browser. */
async function headless(levelID: string) {
  // The key must be spelled like the glob's pattern. An unknown level has no loader, and the call
  // throws.
  const file = await files[`../../src/levels/draw/calf/vantu_kel_level${levelID}.ts`]!();
  const level = await openLevel(file.default);
  let places: Point[] = [];
  bus.on('game_success1', () => {
    places = level.get('hazards').children.flatMap(each => (each.get('Hazard') ? each.position : []));
  });
  await level.play(...(file.solve as Moves));
  // Waits until a place is recorded, so a level played here needs at least one hazard.
  await level.within(3, () => places.length);
  return places;
}

test('calf levels follow each other, and their strokes leave the hazards where they do without a browser', async () => {
  const player = await served.newPlayer();
  // Runs at every page load, hence ??=, which keeps progress already saved. For row 3 it stores 2
  // as the top level of mode 1.
  await player.page.addInitScript(row => {
    localStorage.morra3 ??= JSON.stringify({ topLevels: { 0: 60, 1: row - 1 } });
  }, FIRST_ROW);
  await player.visit('?stamina=0');
  await player.untilSeen('btnStart');
  await player.page.evaluate(`(async () => {
    const { GameData } = await import('/src/data/GameData.ts');
    const { bus, stage } = game.engine;
    GameData.instance._vo.isFirstEnterGame = false;
    GameData.instance.goOnWithMode(1);
    bus.on('game_success1', () => {
      const { children } = game.spots.findNode(stage.root, 'hazards');
      window.places = children.flatMap(each => (each.get('Hazard') ? each.position : []));
    });
    stage.load('kestrin_game1');
  })()`);

  for (let row = FIRST_ROW; row <= LAST_ROW; row++) {
    const { levelID } = rows[`${row}` as '1'];
    await player.until(() => game.events.includes('load-level'));
    await player.wait(0.6);
    expect(await player.text('lblLevel')).toBe(`第${row}关`);
    await player.solve(levelID);
    await player.until(() => game.events.includes('game_success2'));
    // A precision of -1 allows a difference below 5 units: 120 matches 124 but not 126.
    const expected = (await headless(levelID)).map(({ x, y }) => ({
      x: expect.closeTo(x, -1),
      y: expect.closeTo(y, -1),
    }));
    // A soft check, so the later levels are still played and reported.
    expect.soft(await player.page.evaluate('window.places'), levelID).toEqual(expected);
    const next = await player.untilOneSeen('UIResultView > btnNext', 'UIResultView > btnVideoNext');
    await player.wait(0.6);
    // Must come before the tap: an old 'load-level' would end the next round's first wait at once.
    await player.forget();
    await player.tap(next);
  }
  expect(player.complaints).toEqual([]);
}, 300_000);
