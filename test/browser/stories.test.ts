/*
 * Plays rows of the story mode in the browser and compares what loads with the table. The first
 * test wins four rows in one visit and the fifth in another; the second starts from a made-up save
 * at row 16. play waits for the row's load event and stops at its result, from where goOn leads to
 * the next row.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import rows from '../../assets/tables/LevelMap12.json';
import { type GamePage, openGame } from './GamePage';

let served: Awaited<ReturnType<typeof openGame>>;
beforeAll(async () => void (served = await openGame()));
afterAll(() => served?.close());

/** Plays the row that the game has loaded, up to its result. */
async function play(player: GamePage, row: number) {
  await player.until(() => game.events.includes('load-level'));
  expect(await player.text('lblLevel')).toBe(`第${row}关`);
  // The cast is for the type checker alone, which knows the keys of the JSON as literal texts; the
  // key looked up is the row's own.
  const { levelID, step } = rows[`${row}` as '1'];
  await player.solve(levelID, step);
  await player.untilSeen('UIStoryResultView > btn_next');
  await player.wait(0.7);
}

async function goOn(player: GamePage) {
  // Clears the record before the tap, so that play waits for the load of the next row.
  await player.forget();
  await player.tap('UIStoryResultView > btn_next');
}

async function start(player: GamePage) {
  await player.visit('?stamina=0');
  await player.tap('btnStart');
}

test('a new player begins with the first story, and the next one waits for tomorrow', async () => {
  const player = await served.newPlayer();
  await start(player);
  for (let row = 1; row <= 4; row++) {
    await play(player, row);
    await goOn(player);
  }
  // Row 5 is loaded but left unplayed, so the next visit has to offer it again.
  await player.until(() => game.events.includes('load-level'));

  await start(player);
  await play(player, 5);
  expect(player.complaints).toEqual([]);
}, 300_000);

test('a later row begins as if the story had run', async () => {
  const player = await served.newPlayer();
  await player.page.addInitScript(() => {
    // Fifteen rows passed make 16 the next one.
    localStorage.morra3 ??= JSON.stringify({ topLevels: { 0: 0, 12: 15 } });
  });
  await start(player);
  await player.until(() => game.events.includes('load-level'));
  // the critic speaks first, and has eaten most of the cake
  await player.until(() => game.spots.findNode(game.engine.stage.root, 'TextRoot/Text'));
  await player.wait(0.7);
  expect(await player.text('TextRoot/Text')).toMatch(/^其/);
  // Asks for both cakes, so the single name in the answer also proves that "cake 0" is gone.
  const cakes = () => ['cake 0', 'cake 2'].filter(name => game.spots.findNode(game.engine.stage.root, name));
  expect(await player.ask(cakes)).toEqual(['cake 2']);
  await play(player, 16);
  expect(player.complaints).toEqual([]);
}, 120_000);
