/*
 * Plays the office mode as a new player would: five levels, the tutorial, the company with its
 * upgrades and a new room, then a second visit with the same player to see what was saved. The
 * helpers wait for what is on the screen before they tap, since screens and guides come in their
 * own time.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import rows from '../../assets/tables/office/LevelMap.json';
import { type GamePage, openGame } from './GamePage';

let served: Awaited<ReturnType<typeof openGame>>;
beforeAll(async () => void (served = await openGame()));
afterAll(() => served?.close());

const sees = (player: GamePage, name: string) =>
  player.ask(name => !!game.spots.findNode(game.engine.stage.root, name), name);

async function enter(player: GamePage) {
  await player.visit('?office=1');
  await player.tap('btnStart');
  await player.untilSeen('UIHomeBtn');
}

/** Waits for a screen's transition before it taps. */
async function press(player: GamePage, button: string) {
  await player.untilSeen(button);
  await player.wait(0.7);
  await player.tap(button);
}

async function listen(player: GamePage) {
  // The guide must have appeared first; otherwise the loop would find no text and end before it
  // began.
  await player.untilSeen('textGuide');
  while (await sees(player, 'textGuide')) await player.tap('textMask');
}

async function pass(player: GamePage, level: number) {
  // The cast satisfies the compiler, which knows the table's keys as literals; `level` must exist
  // there.
  const { levelID } = rows[`${level}` as '1'];
  await player.until(() => game.events.includes('load-level'));
  expect(await player.text('lblLevel')).toBe(`第${level}关`);
  await player.wait(2);
  await player.solve(levelID);
  if (level === 3) await press(player, 'goHome');
  const next = await player.untilOneSeen('UIResultView > btnNext', 'UIResultView > btnVideoNext');
  // Forgets this level's events before the tap: the next `pass` must not take the old 'load-level'
  // for its own, nor may the new one be wiped.
  await player.forget();
  await press(player, next);
}

test('from the first map through the whole tutorial; after a reload everything is still there', async () => {
  const player = await served.newPlayer();
  await enter(player);
  await listen(player);
  await player.tap('UIGuide > level 1');
  for (let level = 1; level <= 5; level++) await pass(player, level);
  await press(player, 'UIItemReward > btnOK');

  await listen(player);
  await player.tap('UIGuide > btnIdleGame');
  await listen(player);
  expect(await player.text('lblGold')).toBe('300 ');
  for (let tap = 0; tap < 10; tap++) await player.tap('UIGuide > btnAdvice');
  await listen(player);
  for (const button of ['btnAdviser', 'btnInfoUpgrade', 'btnInfoUpgrade', 'btnClose']) {
    await player.tap(`UIGuide > ${button}`);
  }
  await listen(player);

  await player.tap('recruitLock');
  await player.tap('btnOffice');
  await press(player, 'btnUnlock');
  await press(player, 'btnBuild');
  await player.untilSeen('Using');
  const gold = Number(await player.text('lblGold'));
  const level = await player.text('lblNpcLevel');
  // on a slow machine a tap lasts long enough to buy one more
  expect(level).toMatch(/^LV\.[34]$/);

  await enter(player);
  await press(player, 'btnIdleGame');
  await player.untilSeen('lblGold');
  await player.wait(1);
  const goldNow = Number(await player.text('lblGold'));
  // The company may earn between the two readings, so the gold can have grown but not shrunk.
  expect(goldNow).toBeGreaterThanOrEqual(gold);
  // a company without a save would have 300
  expect(goldNow).not.toBe(300);
  expect(await player.text('lblNpcLevel')).toBe(level);
  for (const kept of ['room > s2', 'slot 0 > fan 1']) expect(await sees(player, kept), kept).toBe(true);
  expect(await player.heard('guide-begin')).toBe(false);
  // The five levels passed above stand under 100, and nothing was won under 0.
  expect((await player.saved()).topLevels).toEqual({ 0: 0, 100: 5 });
  // Complaints that mention a level's file are let through; others fail the test.
  expect(player.complaints.filter(line => !line.includes('vantu_kel_level'))).toEqual([]);
}, 600_000);
