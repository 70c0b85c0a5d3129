/*
 * Loads the title scene and checks what it reports, how it looks in other editions and where its
 * buttons lead. The tests write topLevels, the highest finished level by mode, tap parts of the
 * scene, and compare the scene, mode and level that progress() gives with the expected ones. The
 * level played is the one after the highest finished, so 7 leads to 8.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { audio, Label, type Node, Sprite, stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import { LevelMark } from '../../src/screens/modes/LevelMark.prefab';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { UIGameModeMenu } from '../../src/screens/start/GameModeMenu';
import { progress } from '../progress';
import { named } from '../run';
import { Screens } from './screens';

const { StartScene, GameScene, UISetting, UIGameModeUnlockTips, UIOppoAddDesktopIcon } = Manager.Res.resPath;
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  // This static field would otherwise carry over from one test to the next.
  GameData.bgmID = 0;
});

async function openTitle() {
  stage.load(StartScene);
  await game.frames(4);
}
/**
 * Looks the part up at each call, because loading the scene again puts other nodes on the canvas.
 */
const part = (name: string) => named(stage.canvas!, name);

test('the title reports once in a run, and the player goes on where the game was left', async () => {
  Object.assign(data._vo, { loginDay: 3, curDayLoginNum: 1, topLevels: { 0: 4, 12: 7 } });
  game.listen('preload-level', UISetting);
  await openTitle();
  expect(game.heard).toEqual(['Day_marker_3', 'game_in', 'game_loading', 'preload-level']);
  // Mode 0 is the current one, and its highest finished level is 4.
  expect(data.getCurLevel()).toBe(5);
  expect(audio.notes.filter(note => note.what === 'music').map(note => note.sound)).toEqual(['music-title']);
  await openTitle();
  expect(audio.notes.filter(note => note.what === 'music')).toHaveLength(1);
  await game.tap(part('btnSetting'));
  // Tapped while the settings are opening, the start button must do nothing: the mode is still 0
  // below.
  await game.tap(part('btnStart'));
  // The first four entries come from the first opening. That nothing but the settings follows them
  // shows that the second opening reported nothing.
  expect(game.heard.slice(4)).toEqual([UISetting]);
  expect(data.getGameMode()).toBe(0);
  await game.seconds(0.6);
  await game.press('UISetting', 'btnClose');
  await game.seconds(0.6);
  await game.tap(part('btnStart'));
  await game.frames(4);
  // Mode 12 is chosen over the current mode 0, at the level after 7.
  expect(progress()).toMatchObject({ scene: GameScene, mode: 12, level: 8 });
});

test.each([
  ['the first mode on offer begins anew when all are finished', {}, 999, 0, { mode: 12, level: 1 }],
  ['modes that are not on offer are passed over', { 12: 999 }, 0, 1, { mode: 0, level: 1 }],
])('%s', async (_what, topLevels, others, flag, expected) => {
  // Gives every configured mode the same highest level, then lets the row overrule some. In the
  // first row 999 finishes them all, so mode 12 starts at level 1 again; in the second just mode
  // 12 is finished, and the flag keeps other modes off the list until 0 is reached.
  data._vo.topLevels = {
    ...Object.fromEntries([...data.modeCfgByGameID.keys()].map(mode => [mode, others])),
    ...topLevels,
  };
  game.switches.GameModeFlag = flag;
  await openTitle();
  await game.tap(part('btnStart'));
  // Put back before the check, so that a failure doesn't leave the flag set.
  game.switches.GameModeFlag = 0;
  await game.frames(2);
  expect(progress()).toMatchObject({ scene: GameScene, ...expected });
});

test('the cow’s bubble does what it says', async () => {
  await openTitle();
  await game.seconds(5);
  await game.tap(part('btnPrompt'));
  await game.frames(4);
  expect(stage.sceneName).toBe(GameScene);
});

test.each([
  ['leads to the list of modes', 0, StartScene, true],
  ['plays on with the point that came back meanwhile', 200, GameScene, false],
])('without stamina the start button %s', async (_what, seconds, scene, isListed) => {
  GameLaunch.instance.isOpenPowerSystem = true;
  data.setPower(0);
  data.setPowerRestoreTime(game.clock.now() / 1000);
  await openTitle();
  // A point takes 180 seconds. After 200 one has come back while the title stood open, and the tap
  // has to count it; after 0 there is none and the list of modes opens.
  game.clock.advance(seconds * 1000);
  await game.tap(part('btnStart'));
  await game.frames(3);
  expect(stage.sceneName).toBe(scene);
  expect(!!game.find('UIGameModeSelect')).toBe(isListed);
});

test('the host hears of the player when the switches have come or failed, also after the title was left', async () => {
  const { instance: platform } = Platform;
  const told = vi.spyOn(platform, 'gameUserTypeLog');
  Object.assign(platform.server, { isChildren: true, isGetServer: false });
  await openTitle();
  // The title is left while the answer is outstanding, so the report must not depend on the scene
  // still being there.
  stage.load(GameScene);
  await game.frames(3);
  expect(told).not.toHaveBeenCalled();
  // A failure counts as an answer. The success that follows must not report the player a second
  // time.
  game.emit('bms-switch-fail');
  game.emit('bms-switch');
  platform.server.isChildren = false;
  expect(told.mock.calls).toEqual([['new_type']]);
});

test('an edition has its own title, logo and place for the settings', async () => {
  const { instance: platform } = Platform;
  await openTitle();
  const { x } = part('btnSetting').toWorld();
  const own = platform.platformId;
  platform.platformId = ePlatformId.OPPO_BRADE;
  // Any picture will do as a logo; the cloud's is at hand and can be told by its name.
  GameLaunch.instance.logoSpframes = [part('cloud').get(Sprite)!.picture!];
  await openTitle();
  expect(part('imgTitle').get(Sprite)!.picture!.name).toBe('title-hollina');
  expect(part('imgLogo').get(Sprite)!.picture!.name).toBe('cloud');
  expect(part('wordmark').active).toBe(false);
  // Measured against the place in the default edition, which was read before the switch.
  expect(part('btnSetting').toWorld().x - x).toBe(100);
  expect(part('Main Camera').child('UIOPPOAndroidHomeView')).not.toBeNull();
  game.listen(UIOppoAddDesktopIcon);
  platform.platformId = ePlatformId.VIVO;
  await openTitle();
  // Put back before the last check, so that a failure doesn't leave another edition set.
  platform.platformId = own;
  expect(game.heard).toContain(UIOppoAddDesktopIcon);
});

test('the menu shows the modes beside the stories; a tap plays the next open level of one', async () => {
  data._vo.topLevels = { 1: 3 };
  await openTitle();
  await game.tap(part('btnGameMenu'));
  await game.seconds(0.4);
  const menu = part('GameModeMenu');
  const items = menu.get(UIGameModeMenu)!.menuScroll.content.children;
  const words = (item: Node, name: string) => named(item, name).get(Label)!.text;
  // The first three configured modes are left out of the menu; the others follow in the order of
  // the configuration.
  expect(items.map(item => words(item, 'lblGameModeName'))).toEqual(
    [...data.modeCfgByGameID.values()].slice(3).map(row => row.Desc),
  );
  expect(items.map(item => item.getAll(LevelMark)[0]!.flag)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 9]);
  await game.tap(part('btnGameMenu'));
  expect(menu.active).toBe(false);

  await game.tap(part('btnGameMenu'));
  await game.seconds(0.4);
  game.listen(UIGameModeUnlockTips);
  // Locked for one question only: the tap on the third item is refused, while the later tap gets
  // the real answer.
  vi.spyOn(data, 'getGameModeIsUnlock').mockReturnValueOnce(false);
  await game.tap(items[2]!);
  expect(game.heard.at(-1)).toBe(UIGameModeUnlockTips);
  expect(data.getGameMode()).toBe(0);
  await game.seconds(0.6);
  await game.press('UIGameModeUnlockTips', 'btnClose');
  await game.seconds(0.6);
  await game.tap(items[1]!);
  await game.frames(2);
  // The highest finished level of mode 1 is 3, so 4 is next.
  expect(progress()).toMatchObject({ scene: GameScene, mode: 1, level: 4 });
});
