/*
 * Works the settings screen through its buttons and checks the knob's place, its label, the click
 * sounds, the stored JSON and what the platform is asked for. A press on a switch has to reach the
 * screen and the text storage in the same go. The last test swaps the edition on the shared
 * Platform and compares two layouts of the same screen.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { audio } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { UISettingCtrl } from '../../src/screens/setting/UISettingCtrl';
import { Screens } from './screens';

const { UISetting } = Manager.Res.resPath;
const SCREEN = 'UISetting';
let game: Screens;
beforeEach(async () => {
  game = await Screens.open();
  Manager.Sound.isSoundON = true;
});

const open = () => game.popUp(UISetting);
const clicks = () => audio.notes.filter(note => note.what === 'effect').length;
const stored = () => game.texts.getItem('ls_morra3_UISettingData');

test('a switch is stored at once; the last click is heard, the next one is not', async () => {
  await open();
  const knob = game.part(SCREEN, 'swSound');
  expect(knob.x).toBe(45);
  expect(game.text(SCREEN, 'lblSound')).toBe('开');
  // Opening the screen writes nothing; the key first appears with a press.
  expect(stored()).toBeNull();
  await game.press(SCREEN, 'btnSound');
  expect(knob.x).toBe(-45);
  expect(game.text(SCREEN, 'lblSound')).toBe('关');
  // The click counts although this press has just turned the sound off. The press that turns it on
  // again stays silent, so the count is still 1, and the vibration switch then makes it 2.
  expect(clicks()).toBe(1);
  expect(stored()).toBe('{"isVibrate":true,"isSound":false}');
  await game.press(SCREEN, 'btnSound');
  expect(knob.x).toBe(45);
  expect(clicks()).toBe(1);
  await game.press(SCREEN, 'btnVibrate');
  expect(Platform.instance.setting.isVibrate).toBe(false);
  expect(clicks()).toBe(2);
});

test('what was stored counts from the start', async () => {
  // With isVibrate missing from what is stored, its value has to come from the default, true.
  game.texts.setItem('ls_morra3_UISettingData', '{"isSound":false}');
  new UISettingCtrl();
  await game.frames();
  expect(Manager.Sound.isSoundON).toBe(false);
  expect(Platform.instance.setting.isVibrate).toBe(true);
});

test('an edition may have a policy, another place and a native ad', async () => {
  const { instance: platform } = Platform;
  const showBanner = vi.spyOn(platform, 'showNativeAdvanceBigBanner');
  const hideBanner = vi.spyOn(platform, 'hideNativeAdvanceBigBanner');
  const openPolicy = vi.spyOn(platform, 'openPrivacyPolicy');
  game.listen('showNativeAd', 'hideNativeAds');
  const panels: { y: number; hasPolicy: boolean }[] = [];
  for (const id of [ePlatformId.VIVO, ePlatformId.Android_BRADE]) {
    platform.platformId = PlatformConfig.platformId = id;
    await open();
    panels.push({ y: game.part(SCREEN, 'Content').y, hasPolicy: game.part(SCREEN, 'lblPrivacyPolicy').active });
    if (id === ePlatformId.Android_BRADE) await game.press(SCREEN, 'lblPrivacyPolicy');
    await game.press(SCREEN, 'btnClose');
    await game.seconds(0.6);
  }
  // Put back before the expectations, so that a failing one can't leave the shared ids on another
  // edition.
  platform.platformId = PlatformConfig.platformId = ePlatformId.MiniGame_WeChat;
  expect(panels[1]).toEqual({ y: panels[0]!.y + 100, hasPolicy: true });
  expect(game.heard).toEqual(['showNativeAd', 'hideNativeAds']);
  expect(showBanner).toHaveBeenCalledTimes(1);
  expect(hideBanner).toHaveBeenCalledTimes(2);
  expect(openPolicy).toHaveBeenCalledTimes(1);
});
