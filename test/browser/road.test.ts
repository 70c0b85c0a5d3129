/*
 * Plays the main mode and checks that progress outlives the page. One test wins eleven levels and
 * enters again, the other ends the page right after a win.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import rows from '../../assets/tables/LevelMap0.json';
import { type GamePage, openGame } from './GamePage';

let served: Awaited<ReturnType<typeof openGame>>;
beforeAll(async () => void (served = await openGame()));
afterAll(() => served?.close());

async function enterMainMode(player: GamePage) {
  await player.visit('?stamina=0');
  await player.tap('btnGameMenu');
  await player.wait(0.4);
  await player.tap('GameModeMenu > item');
  // From here the level's number can be read and its moves played.
  await player.until(() => game.events.includes('load-level'));
}

test('a new player finds the main mode, solves eleven levels, and goes on from there tomorrow', async () => {
  const player = await served.newPlayer();
  await enterMainMode(player);

  for (let level = 1; level <= 11; level++) {
    await player.until(() => game.events.includes('load-level'));
    expect(await player.text('lblLevel')).toBe(`第${level}关`);
    await player.wait(0.5);
    await player.solve(rows[`${level}` as '1'].levelID);
    const next = await player.untilOneSeen('UIResultView > btnNext', 'UIResultView > btnVideoNext');
    await player.wait(0.6);
    // Must come before the tap, or the wait at the top of the loop could be met by the level just
    // won.
    await player.forget();
    await player.tap(next);
  }
  // Level 12 has loaded but is not solved, so the next visit must open it again.
  await player.until(() => game.events.includes('load-level'));

  await enterMainMode(player);
  expect(await player.text('lblLevel')).toBe('第12关');
  expect(player.complaints).toEqual([]);
}, 600_000);

test('a level that was won a moment ago stays won when the page dies', async () => {
  const player = await served.newPlayer();
  await enterMainMode(player);
  await player.solve(rows[1].levelID);
  await player.until(() => game.events.includes('game-result'));
  // No button is tapped after the win, so the progress must have been kept by the time the result
  // is announced.
  const next = await served.kill(player);
  await enterMainMode(next);
  expect(await next.text('lblLevel')).toBe('第2关');
}, 180_000);
