/*
 * Shows the notice of a game mode on screens that are opened afresh for each test, and checks
 * which face it has, where its buttons lead and what it reports. The helpers read the shared
 * `game` and `data`, which exist only once `beforeEach` has run, so call them from inside a test.
 * `goOn` stands for whatever waits behind the notice; it is one mock for all tests and has to be
 * reset, since its calls are counted.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { RichText, stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { progress } from '../progress';
import { Screens } from './screens';

const { UIGameModeUnlockTips, GameScene, StartScene } = Manager.Res.resPath;
const SCREEN = 'UIGameModeUnlockTips';
let game: Screens;
let data: GameData;
const goOn = vi.fn();
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  goOn.mockReset();
});

const open = (mode: number, then?: () => void) => game.popUp(UIGameModeUnlockTips, mode, then);
const reports = () => game.heard.filter(name => name.startsWith('Theme'));
/**
 * Tells of both faces, so that `['Lock']` also proves that the other one is hidden.
 */
const faces = () => ['Unlock', 'Lock'].filter(name => game.part(SCREEN, name).active);

test('a new mode is shown by its name and can be played at once', async () => {
  data.setNewGameMode(5);
  await open(5, goOn);
  expect(faces()).toEqual(['Unlock']);
  expect(game.text(SCREEN, 'lblUnlockDesc')).toBe('画线和擦除');
  await game.press(SCREEN, 'btnGo');
  await game.frames(2);
  expect(progress()).toMatchObject({ scene: GameScene, mode: 5, newMode: 0 });
  expect(reports()).toEqual(['ThemeUnlock_level_5']);
  // Whoever starts the new mode leaves for its scene, so what waited behind the notice must not
  // run as well.
  expect(goOn).not.toHaveBeenCalled();
});

test('a locked mode tells which level opens it; a video opens it too, once it was watched', async () => {
  vi.spyOn(data, 'getGameModeIsUnlock').mockReturnValue(false);
  data.modeCfgByGameID.set(4, { ...data.modeCfgByGameID.get(4)!, UnlockLevel: 36 });
  await open(4);
  // Only the colour tags are taken out. The line break stays, which is why the expected words have
  // a `<br/>`.
  const words = game
    .part(SCREEN, 'lblDesc')
    .get(RichText)!
    .text.replace(/<color=#\w+>|<\/color>/g, '');
  expect(faces()).toEqual(['Lock']);
  expect(words).toBe('通过主模式第36<br/>关后解锁该主题！');

  // Until the mock resolves below, pressing the button brings no watched video: the mode stays
  // locked and the notice stays open for another attempt.
  await game.press(SCREEN, 'btnVideo');
  await game.seconds(1);
  expect(data.getGameModeUnlockByVideo(4)).toBe(false);
  expect(game.find(SCREEN)?.isLive).toBe(true);
  game.video.mockResolvedValue();
  // Drops the report of the first attempt. The two presses that follow must then give one click,
  // one unlock and one end.
  game.heard.length = 0;
  await game.press(SCREEN, 'btnVideo');
  await game.press(SCREEN, 'btnVideo');
  await game.frames(2);
  expect(data.getGameModeUnlockByVideo(4)).toBe(true);
  expect(progress()).toMatchObject({ mode: 4, scene: GameScene });
  expect(reports()).toEqual(['ThemeUnlock_ADS_click_4', 'ThemeUnlock_level_4', 'ThemeUnlock_ADS_end_4']);
});

test('closed, it goes on once with whatever waited, and to the title after the last level of a mode', async () => {
  await open(5, goOn);
  await game.press(SCREEN, 'btnClose');
  // A second press while the notice is still closing must not call `goOn` again.
  await game.press(SCREEN, 'btnClose');
  await game.seconds(0.6);
  expect(goOn).toHaveBeenCalledTimes(1);
  expect(game.find(SCREEN)).toBeNull();

  // For mode 404 no notice stands there afterwards, and `goOn` is called without a press, which
  // makes two calls in all.
  await open(404, goOn);
  expect(goOn).toHaveBeenCalledTimes(2);
  expect(game.find(SCREEN)).toBeNull();

  data._vo.isLevelMax = true;
  await open(5, goOn);
  await game.press(SCREEN, 'btnClose');
  await game.frames(2);
  expect(goOn).toHaveBeenCalledTimes(2);
  expect(stage.sceneName).toBe(StartScene);
});
