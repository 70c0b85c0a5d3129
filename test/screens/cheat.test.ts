/*
 * Works the cheat panel through its buttons and reads the effect from the game data, the bus and
 * the labels on screen. The setup opens a fresh game with the panel already up, so each test can
 * begin with a press.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Language } from '../../src/data/Language';
import { bus, EditBox } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { progress } from '../progress';
import { Screens } from './screens';

const SCREEN = 'UICheatView';
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  await game.popUp(Manager.Res.resPath.UICheatView);
});

test('a jump goes to a level of the mode and to nothing else', async () => {
  const jumps: number[] = [];
  bus.on('jump-level', level => jumps.push(level));
  data.setTopLevel(20);
  const last = data.getMaxLevel();
  // Empty, not a number, below 1, a fraction and one past the last level: none may send
  // `jump-level` or move the top level from 20.
  for (const text of ['', 'x', '0', '-1', '2.5', `${last + 1}`]) {
    game.part(SCREEN, 'eValue').get(EditBox)!.text = text;
    await game.press(SCREEN, 'btnJumpLevel');
  }
  expect(jumps).toEqual([]);
  expect(data.getTopLevel()).toBe(20);
  for (const level of [5, last]) {
    game.part(SCREEN, 'eValue').get(EditBox)!.text = `${level}`;
    await game.press(SCREEN, 'btnJumpLevel');
    // The top level is the last one passed, so a jump to 5 stores 4.
    expect(progress()).toMatchObject({ topLevel: level - 1, level });
  }
  expect(jumps).toEqual([5, last]);
});

test('the purse fills, all levels open and advertisements come and go', async () => {
  const power = data.getPower();
  for (const name of ['btnAddKey', 'btnAddKey100', 'btnAddPower', 'btnOpenAllLevel']) await game.press(SCREEN, name);
  expect(progress()).toMatchObject({ keys: 5050, topLevel: data.getMaxLevel() - 1 });
  // Compared with the value before the presses, so the check doesn't depend on the stamina that a
  // new game starts with.
  expect(data.getPower() - power).toBe(100);

  const notices = [];
  // The first press of `btnAdSuc` turns advertisements off and the second turns them on.
  // `btnFullAd` flips a setting of its own, and its notices say "on" first and "off" second.
  for (const canShow of [false, true]) {
    await game.press(SCREEN, 'btnAdSuc');
    expect(Platform.instance._canShowAd).toBe(canShow);
    await game.press(SCREEN, 'btnFullAd');
    await game.frames(2);
    notices.push(game.text('FloatText', 'lblText'));
  }
  expect(notices).toEqual(['开启一关一插屏！', '关闭一关一插屏！']);
});

test('the language changes between Chinese and English, from any other one to Chinese', async () => {
  const { instance: language } = Language;
  language.lan = 'ja';
  const codes = [];
  for (let i = 0; i < 3; i++) {
    await game.press(SCREEN, 'btnChangeLanguage');
    // Each press adds the code and the label, so a label that lags behind its language would show
    // in the list.
    codes.push(language.lan, game.text(SCREEN, 'lblLanguage'));
  }
  expect(codes).toEqual(['zh', '语言: 中文', 'en', 'Language: English', 'zh', '语言: 中文']);
});
