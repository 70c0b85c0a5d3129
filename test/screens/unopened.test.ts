/*
 * Checks that the paths of screens have a controller in one of two lists, and tries some screens
 * whose controllers have to be made by hand. Making a controller is enough for its screen to open
 * when its path is emitted or popped up, so the tests call `new` and drop the result. `beforeEach`
 * opens the game anew and names the events that are compared with `game.heard`, where their order
 * counts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { Particles, stage } from '../../src/engine';
import { resPath } from '../../src/frame/load/ResPath';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { controllers as officeControllers } from '../../src/office/controllers';
import { controllers } from '../../src/screens/controllers';
import { UIResultView_ttCtrl } from '../../src/screens/result_tt/UIResultView_ttCtrl';
import { UITestCtrl } from '../../src/screens/test/UITestCtrl';
import { Screens } from './screens';

const { UIEffect, UITestView, UIResultView, UIResultView_tt, UIGameModeUnlockTips, StartScene } = resPath;
const SCREEN = 'UIResultView_tt';
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  game.listen('game-next', 'power-change', 'closeUIResult', UIGameModeUnlockTips);
});

const win = (aim = '') => game.popUp(UIResultView_tt, { tt_tipText: aim, tt_levelText: '1' });
const isShown = (name: string) => game.isShown(SCREEN, name);

/** The other paths: scenes and parts of screens, and screens that the game doesn't open. */
const silent = new Set([
  ...['StartScene', 'GameScene', 'SplashScene', 'UIGameSplash', 'UIGameStart', 'UILevelMark', 'Remind'],
  ...['UIChallengeLevel', 'UIChallengeLevelConfirm', 'UILevelVideoTip', 'UIResultView_tt', 'UITestView'],
]);

test('every screen has its controller in a list, without which nothing opens it', () => {
  // The path is read from the prototype, so that no controller is made just by looking. A class
  // without one gives `false`, which equals no path.
  const opened = [...controllers, ...officeControllers].map(({ prototype }) => 'path' in prototype && prototype.path);
  // A failure shows the key and path of each screen that is neither opened nor named in `silent`.
  const closed = Object.entries(resPath).filter(([key, path]) => !silent.has(key) && !opened.includes(path));
  expect(Object.fromEntries(closed), 'their controllers belong in controllers.ts').toEqual({});
});

test('nobody has made these screens’ controllers', async () => {
  game.emit(UITestView);
  await win();
  expect(game.find('UITestView')).toBeNull();
  expect(game.find(SCREEN)).toBeNull();
});

test('a recording that is shared brings stamina and the next level', async () => {
  new UIResultView_ttCtrl();
  const { instance: platform } = Platform;
  vi.spyOn(platform, 'getIsByteDance').mockReturnValue(true);
  // The first share fails and all later ones succeed, so one test sees both ends.
  const share = vi.spyOn(platform, 'shareRecord').mockRejectedValueOnce(undefined).mockResolvedValue(undefined);
  game.switches.Shareswitch = 2;
  const before = data.getPower();
  await win('aim');
  const buttons = ['btnHome', 'btnShare', 'btnShareNext', 'btnClose'];
  // `btnClose` is asked for too, because it must be missing at first: it comes only after a while,
  // as the check below the wait shows.
  expect(buttons.filter(isShown)).toEqual(['btnHome', 'btnShare']);
  expect(isShown('js_tx_wb')).toBe(true);
  await game.seconds(1.5);
  expect(isShown('btnClose')).toBe(true);
  await game.press(SCREEN, 'btnShare');
  // This second way to share is pressed right after the first and must not start another share,
  // hence the single call.
  await game.press(SCREEN, 'planeShareBtn');
  expect(share).toHaveBeenCalledTimes(1);
  // Stamina is compared with what it was before the screen opened. The failed share leaves the
  // difference at 0, the next one makes it 4.
  expect(data.getPower() - before).toBe(0);
  await game.seconds(1);
  await game.press(SCREEN, 'btnShare');
  await game.seconds(0.6);
  expect(data.getPower() - before).toBe(4);
  expect(game.text('FloatText', 'lblText')).toBe('体力值+4');
  expect(game.find(SCREEN)).toBeNull();
  // Nothing was cleared since the start, so this also proves that the failed share sent none of
  // these events.
  expect(game.heard).toEqual(['power-change', 'game-next', 'closeUIResult']);
});

test('elsewhere there is one way on: to the next level, to a new theme, or to the title', async () => {
  new UIResultView_ttCtrl();
  // Empties the list first, so that each round is judged by its own events, then waits until the
  // press has taken effect.
  const goOn = async () => {
    game.heard.length = 0;
    await win();
    await game.press(SCREEN, 'btnShareNext');
    await game.seconds(0.6);
  };
  data.setGameMode(3);
  await win();
  expect(['js_tx_wb', 'btnHome', 'Share'].filter(isShown)).toEqual([]);
  const close = vi.spyOn(Manager.UI, 'close');
  // With a new mode waiting, the press must lead to its notice alone, without `game-next`.
  data.setNewGameMode(5);
  await goOn();
  expect(game.heard).toEqual([UIGameModeUnlockTips]);
  // The screen asks to close `UIResultView`, which is another path than its own; the spy is there
  // to see that.
  expect(close).toHaveBeenCalledWith(UIResultView);
  // The new mode and its notice have to go before the next round, which is to end at the title.
  data.setNewGameMode(0);
  Manager.UI.close(UIGameModeUnlockTips);
  await game.seconds(0.6);
  data._vo.isLevelMax = true;
  await goOn();
  expect(stage.sceneName).toBe(StartScene);
});

test('the empty screen can be left', async () => {
  new UITestCtrl();
  game.emit(UITestView);
  await game.frames(3);
  await game.press('UITestView', 'btnClose');
  expect(game.find('UITestView')).toBeNull();
});

test('an effect plays from its beginning whenever it is asked for', async () => {
  game.emit(UIEffect, 101);
  await game.seconds(3);
  const effect = game.part('UIEffect', '101').get(Particles)!;
  // By now all sparks have died, but the node is still there. The second call must fill the same
  // effect again, with more than 50 sparks within two frames.
  expect(effect.sparks).toHaveLength(0);
  game.emit(UIEffect, 101);
  await game.frames(2);
  expect(effect.sparks.length).toBeGreaterThan(50);
});
