/*
 * Plays the gift screen from the first hit to either way out, with a video or without. The setup
 * gives 3 stamina, opens the screen and waits until it has come; `hitAll` then makes one hit more
 * than needed and waits until the buttons of the reward can be used. The order of events in
 * `game.heard` shows which way was taken.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Manager } from '../../src/frame/Manager';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Screens } from './screens';

const { UIPowerReward, UIPowerNoEnough } = Manager.Res.resPath;
const SCREEN = 'UIPowerRewardView';
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  GameLaunch.instance.isOpenPowerSystem = true;
  data.setPower(3);
  game.listen('game-next', 'power-change', UIPowerNoEnough);
  game.emit(UIPowerReward);
  await game.seconds(0.9);
});

const hit = () => game.press(SCREEN, 'btnHit');
const count = () => game.text(SCREEN, 'lblPowerRewardNum');
async function hitAll() {
  for (let i = 0; i < 9; i++) await hit();
  await game.seconds(7);
}

test('each tap is a hit of its own, and the eighth brings the reward', async () => {
  const counts = [];
  for (let i = 0; i < 8; i++) {
    await hit();
    await game.seconds(0.5);
    counts.push(count());
  }
  // Read half a second after each tap: the first and the fifth leave the number as it was, and the
  // eighth ends at 6, the stamina that the video later pays.
  expect(counts).toEqual(['x0', 'x1', 'x2', 'x3', 'x3', 'x4', 'x5', 'x6']);
  expect(game.part(SCREEN, 'Normal').active).toBe(false);
  await game.press(SCREEN, 'btnReward');
  await game.press(SCREEN, 'btnGiveUp');
  // Half a second after the last hit both buttons are still without effect, so only the appearance
  // has been reported.
  expect(game.heard).toEqual(['Gift_appear']);
});

test('one video at a time brings stamina and the next level; one that was closed changes nothing', async () => {
  await hitAll();
  expect(count()).toBe('x6');
  await game.press(SCREEN, 'btnReward');
  // The video wasn't watched to its end here, so stamina stays at 3 and the screen stays open for
  // another try.
  expect(data.getPower()).toBe(3);
  expect(game.find(SCREEN)?.isLive).toBe(true);
  game.heard.length = 0;
  game.video.mockResolvedValue();
  await game.press(SCREEN, 'btnReward');
  await game.press(SCREEN, 'btnReward');
  await game.press(SCREEN, 'btnGiveUp');
  await game.seconds(0.6);
  // 3 + 6 = 9: neither the second press nor giving up adds a reward or another `game-next`.
  expect(data.getPower()).toBe(9);
  expect(game.find(SCREEN)).toBeNull();
  expect(game.heard).toEqual(['Gift_click', 'Gift_ads', 'power-change', 'game-next']);
});

test('whoever gives up goes on, without stamina to the list of modes', async () => {
  await hitAll();
  // Emptied only now, so that giving up meets the lack of stamina; with 1 left, as further down,
  // the same button goes straight to the next level.
  data.setPower(0);
  await game.press(SCREEN, 'btnGiveUp');
  await game.seconds(0.6);
  await game.press('UIPowerNoEnough', 'btnClose');
  await game.seconds(0.6);
  expect(game.heard).toEqual(['Gift_appear', UIPowerNoEnough]);
  expect(game.find(SCREEN)).toBeNull();
  expect(game.find('UIGameModeSelect')?.isLive).toBe(true);

  game.emit(UIPowerReward);
  await game.seconds(0.9);
  await hitAll();
  data.setPower(1);
  game.heard.length = 0;
  await game.press(SCREEN, 'btnGiveUp');
  await game.seconds(0.6);
  expect(game.heard).toEqual(['game-next', 'Gift_giveup']);
  expect(data.getPower()).toBe(1);
});
