/*
 * Plays one long session of a single player against a page and a local server that serves the
 * switches below: levels, videos, a hint, a skip, stories with a gift, another mode and a second
 * visit. The balances of power and keys run through the whole test, so a step can't be moved or
 * left out without working out the later numbers again. Actions go through player, and
 * expectToHave then compares the screen with the save.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import main from '../../assets/tables/LevelMap0.json';
import { startServer } from '../../tools/server/server.js';
import { type GamePage, openGame } from './GamePage';

/** Little stamina at first, and none that comes back while the test runs. */
const switches = { LevelMapRefIndex: 1, staminadefault: 4, staminaInterval: 3600, ResultVideoAfterLevel: 1 };

/**
 * The process id keeps runs that go on side by side from overwriting each other's answers.
 */
const answers = join(tmpdir(), `answers-${process.pid}.json`);
let served: Awaited<ReturnType<typeof openGame>>;
let server: Awaited<ReturnType<typeof startServer>>;
let player: GamePage;
beforeAll(async () => {
  // The file is written before startServer gets its path, so the answers are there from the start.
  writeFileSync(answers, JSON.stringify({ '/common/config/info': switches }));
  [served, server] = await Promise.all([openGame(), startServer({ file: answers })]);
});
afterAll(async () => {
  rmSync(answers, { force: true });
  // Both may be unset if beforeAll failed; the question marks keep this from adding a second
  // error.
  server?.close();
  await served?.close();
});

/** What every stamina counter on the screen shows, and what is saved. */
async function expectToHave(has: { power: number; keys: number }) {
  const look = async () => {
    const shown = await player.ask(() =>
      game.engine.stage.root
        .all()
        .filter(node => node.name === 'powerLabel' && node.isLive)
        .map(node => Number(node.get(game.engine.Label)!.text)),
    );
    const { power, key2 } = await player.saved();
    // Equal counters fold into one number: two labels at 3 give [3]. A counter that lags behind
    // gives two numbers and no counter gives none, and both fail the comparison until the poll
    // runs out.
    return { shown: [...new Set(shown)], saved: { power, keys: key2 } };
  };
  await expect.poll(look, { timeout: 10_000 }).toEqual({ shown: [has.power], saved: has });
}

/** Waits until a finger reaches the level, too: the screen that led to it still closes in front. */
async function untilLevel(number: number) {
  await player.until(() => game.events.includes('load-level'));
  expect(await player.text('lblLevel')).toBe(`第${number}关`);
  await player.wait(0.6);
}

/** The result's buttons let a moment pass before they can be tapped. */
async function leaveBy(button: string) {
  await player.untilSeen(button);
  await player.wait(0.7);
  // Forgetting comes before the tap, so that what untilLevel waits for is caused by this tap and
  // not left from the level before.
  await player.forget();
  await player.tap(button);
}

test('a session: every number is right at every step, and still there tomorrow', async () => {
  player = await served.newPlayer();
  // some way into the stories already, with a few keys
  await player.page.addInitScript(() => {
    // Init scripts run at every load, the second visit included. Filling in the save only when
    // there is none keeps that visit from wiping the session's progress.
    localStorage.morra3 ??= JSON.stringify({ key2: 75, topLevels: { 0: 0, 12: 7 } });
  });
  const address = `?server=${server.url}`;
  await player.visit(address);
  await player.tap('btnGameMenu');
  await player.wait(0.4);
  await player.tap('GameModeMenu > item');

  // until stamina runs low
  await untilLevel(1);
  // A level costs one stamina as it begins: 4 at first, 3 in level 1, 2 in level 2.
  await expectToHave({ power: 3, keys: 75 });
  await player.solve(main[1].levelID);
  await leaveBy('UIResultView > btnNext');
  await untilLevel(2);
  await expectToHave({ power: 2, keys: 75 });
  await player.solve(main[2].levelID);
  await leaveBy('UIResultView > btnVideo');

  await untilLevel(3);
  await player.untilSeen('UIPowerNoEnough');
  // The video brought 75 keys, 75 + 75 = 150. Level 3 has loaded but isn't paid for yet, so power
  // still stands at 2.
  await expectToHave({ power: 2, keys: 150 });
  // the free stamina, which also pays the level
  await player.wait(0.6);
  await player.tap('UIPowerNoEnough > btnAdd');
  await expectToHave({ power: 5, keys: 150 });

  // a hint, and then a skip
  await player.wait(0.6);
  await player.tap('btnTips');
  // The hint costs 50 keys, 150 - 50 = 100, and the skip below takes the other 100.
  await expectToHave({ power: 5, keys: 100 });
  await leaveBy('UITipsView > btnBack');
  await player.wait(0.6);
  await player.tap('btnNext');
  await leaveBy('UISkipView > btnOK');
  await expectToHave({ power: 5, keys: 0 });
  await leaveBy('UIResultView > btnVideoNext');
  await untilLevel(4);
  await expectToHave({ power: 4, keys: 0 });
  // The skipped level 3 counts as passed like the two that were won, and the stories are
  // untouched.
  expect((await player.saved()).topLevels).toEqual({ 0: 3, 12: 7 });

  // a story, and one with a gift
  await player.tap('btnBack');
  await player.untilSeen('UIGameModeSelect > imgPlay');
  await player.forget();
  await player.tap('UIGameModeSelect > imgPlay');
  // The save began with 7 stories passed, so the mode goes on at 8. Rows 8 and 9 are stages 1 and
  // 2 of the same level.
  await untilLevel(8);
  await expectToHave({ power: 3, keys: 0 });
  await player.solve('-story01_06', 1);
  await player.untilSeen('UIStoryResultView > btnNext0_Page1', 60);
  await expectToHave({ power: 3, keys: 0 });
  await leaveBy('UIStoryResultView > btnNext0_Page1');

  await untilLevel(9);
  await expectToHave({ power: 2, keys: 0 });
  await player.solve('-story01_06', 2);

  await player.untilSeen('UIPowerRewardView > btnHit', 60);
  await player.wait(0.6);
  for (let taps = 0; taps < 8; taps++) await player.tap('btnHit');
  // The reward fades in; it is tapped once it is fully opaque.
  await player.until(() => game.spots.findNode(game.engine.stage.root, 'Reward')?.opacity === 255);
  await player.forget();
  await player.tap('btnReward');
  await untilLevel(10);
  // The gift less the one stamina that level 10 costs: 2 + 6 - 1 = 7.
  await expectToHave({ power: 7, keys: 0 });

  // a mode that the player hasn't begun, for a video
  await player.tap('btnBack');
  await player.untilSeen('UIGameModeSelect > LockVideo');
  await player.forget();
  await player.tap('UIGameModeSelect > LockVideo');
  await untilLevel(1);
  await expectToHave({ power: 6, keys: 0 });

  // silence, and the next day
  await player.tap('btnSetting');
  await player.untilSeen('UISetting > btnSound');
  await player.wait(0.6);
  await player.tap('btnVibrate');
  await player.tap('btnSound');
  // Stories went from 7 to 9 with rows 8 and 9, and the video opened mode 1. Power and keys are
  // those of the last check.
  const progress = { topLevels: { 0: 3, 12: 9 }, gameModeUnlockByVideo: { 1: 1 }, power: 6, key2: 0 };
  expect(await player.saved()).toMatchObject(progress);

  await player.visit(address);
  await player.tap('btnSetting');
  await player.untilSeen('UISetting > btnSound');
  expect(await player.saved()).toMatchObject(progress);
  await player.wait(0.6);
  // Both labels read "off", so the two settings have outlived the reload.
  expect(await player.text('lblVibrate')).toBe('关');
  expect(await player.text('lblSound')).toBe('关');
  await leaveBy('UISetting > btnClose');
  await player.wait(0.6);
  await player.tap('btnStart');
  await untilLevel(10);
  await expectToHave({ power: 5, keys: 0 });
  expect(player.complaints).toEqual([]);
}, 300_000);
