/*
 * Checks the list of game modes, the grid of levels and the badge of a mode against the stored
 * progress. The tests write progress into `GameData`, open a screen by its event, and then read
 * which of an item's nodes are active, or tap an item and look at the scene it leads to.
 * `beforeEach` opens a new game for each test and takes `data` after that, since opening creates
 * the `GameData` anew.
 */
import { beforeEach, expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { type Node, stage } from '../../src/engine';
import { RecycleScroll } from '../../src/frame/list/RecycleScroll';
import { Manager } from '../../src/frame/Manager';
import markPrefab, { LevelMark } from '../../src/screens/modes/LevelMark.prefab';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { progress } from '../progress';
import { named } from '../run';
import { Screens } from './screens';

const { StartScene, GameScene, UIGameModeSelect, UILevelSelectView, UIPowerNoEnough } = Manager.Res.resPath;
let game: Screens;
let data: GameData;
beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  game.listen('sound-play', 'level-select', UIPowerNoEnough);
});

const itemsOf = (screen: string, list: string) => game.part(screen, list).get(RecycleScroll)!.getItemList();

/** Of each mode: open, with a padlock or with a video. */
async function openModes() {
  game.emit(UIGameModeSelect);
  await game.frames(3);
  const items = itemsOf('UIGameModeSelect', 'GameModeScroll');
  // `LockVideo` counts only while `Lock` is active, so an item without a lock is open whatever its
  // other nodes say.
  const stateOf = (item: Node) =>
    named(item, 'Lock').active ? (named(item, 'LockVideo').active ? 'video' : 'lock') : 'open';
  // `states` is a function because it reads the nodes anew on each call. A test can so see what a
  // tap has changed in a list that stays open.
  return { items, states: () => [0, 1, 2, 3, 4].map(index => stateOf(items.get(index)!)) };
}

test('each finished mode opens the next one, and one that was begun is open; a locked one says so', async () => {
  expect((await openModes()).states()).toEqual(['open', 'lock', 'lock', 'video', 'video']);
  await Manager.UI.close(UIGameModeSelect);
  await game.frames();
  // One passed level is enough to open mode 0, the item at index 3. Its neighbours stay as they
  // were.
  Object.assign(data._vo.topLevels, { 0: 1 });
  expect((await openModes()).states()).toEqual(['open', 'lock', 'lock', 'open', 'video']);
  await Manager.UI.close(UIGameModeSelect);
  await game.frames();
  // With mode 12, the first item, at its highest level, the item at index 1 opens. Index 2 keeps
  // its padlock, as the mode before it is not finished.
  data.setTopLevelByGameMode(12, data.getMaxLevelByGameMode(12));
  const { items, states } = await openModes();
  expect(states()).toEqual(['open', 'open', 'lock', 'open', 'video']);
  await game.tap(items.get(2)!);
  await game.frames(2);
  expect(game.text('FloatText', 'lblText')).toBe('通关上一模式解锁');
  await game.tap(items.get(0)!);
  await game.frames(2);
  expect(progress()).toMatchObject({ scene: GameScene, mode: 12, level: 1 });
});

test('a video opens one mode and leads into it', async () => {
  const { items, states } = await openModes();
  await game.tap(items.get(3)!);
  await game.frames(2);
  expect(game.text('FloatText', 'lblText')).toBe('视频加载失败');
  expect(states()[3]).toBe('video');
  game.video.mockResolvedValue();
  // Six passed levels show where the mode is entered: at the first one not yet passed, 6 + 1 = 7.
  data.setTopLevelByGameMode(0, 6);
  await game.tap(items.get(3)!);
  expect(states()).toEqual(['open', 'lock', 'lock', 'open', 'video']);
  await game.frames(2);
  expect(progress()).toMatchObject({ scene: GameScene, mode: 0, level: 7 });
});

test('without stamina no story is entered, but other modes are', async () => {
  GameLaunch.instance.isOpenPowerSystem = true;
  // Opens mode 0 without any progress, so that the tap on index 3 below tests stamina and not a
  // lock.
  data.setGameModeUnlockByVideo(0, 1);
  const { items } = await openModes();
  data.setPower(0);
  await game.tap(items.get(0)!);
  expect(game.heard).toEqual([UIPowerNoEnough]);
  Manager.UI.close(UIPowerNoEnough);
  // The popup takes time to shrink and keeps touches to itself meanwhile. Without this wait the
  // next tap might not reach the list.
  await game.seconds(0.6);
  await game.tap(items.get(3)!);
  await game.frames(2);
  expect(stage.sceneName).toBe(GameScene);
});

test('leaving the list leads to the title', async () => {
  await openModes();
  await game.press('UIGameModeSelect', 'btnClose');
  await game.frames(3);
  expect(stage.sceneName).toBe(StartScene);
  expect(game.find('UIGameModeSelect')).toBeNull();
});

test('the grid shows passed, new and locked levels, and an open one can be played', async () => {
  // Tiles count from 0 and levels from 1. With 5 passed, index 4 is level 5 (passed), index 5 is
  // level 6 (new) and index 6 is level 7 (locked).
  data.setTopLevel(5);
  game.emit(UILevelSelectView);
  await game.seconds(1.2);
  const faces = ['isPass', 'notPass', 'lockNode'];
  const tiles = itemsOf('UILevelSelectView', 'levelScroll');
  const faceOf = (index: number) => faces.filter(name => named(tiles.get(index)!, name).isLive);
  expect([4, 5, 6].map(faceOf)).toEqual([['isPass'], ['notPass'], ['lockNode']]);
  expect(game.text('UILevelSelectView', 'lblLevelProgress')).toBe(`5/${data.getMaxLevel()}`);
  expect(game.text('UILevelSelectView', 'lblGameModeTitle')).toBe('主模式');

  // The tap on locked level 7 must do nothing. Only the one on index 2, level 3, may be heard.
  await game.tap(tiles.get(6)!);
  await game.tap(tiles.get(2)!);
  expect(game.heard).toEqual(['level-select']);
  expect(data.getCurLevel()).toBe(3);
  // The grid is hidden but still found, so it is not destroyed when a level starts.
  expect(game.find('UILevelSelectView')!.isLive).toBe(false);
  expect(Manager.UI.hasPopup).toBe(false);
  data.setTopLevel(6);
  game.emit(UILevelSelectView);
  await game.frames();
  // `tiles` was taken before the grid was hidden. The same tile must now show level 7 as new,
  // since 6 levels are passed.
  expect(faceOf(6)).toEqual(['notPass']);
});

test.each([
  [0, 0, 'hot'],
  [3, 0, 'new'],
  [3, 2, 'levelProg'],
  [3, 15, 'finish'],
  [99, 0, 'lock'],
])('the badge of mode %i at level %i is "%s"', (mode, top, face) => {
  data.setTopLevelByGameMode(mode, top);
  const badge = game.show(markPrefab);
  badge.get(LevelMark)!.setFlag(mode);
  // Compares the whole list of active children, so a second face left on fails as well as a wrong
  // one.
  expect(badge.children.filter(child => child.active).map(child => child.name)).toEqual([face]);
});
