/*
 * Plays the game while chosen resource paths refuse to load, and checks what the player is told,
 * charged and shown until the load succeeds. The `dropped` set steers a replacement for
 * `resources.load`: a path in it rejects, while others go through to the real loader. A test drops
 * a path before the game asks for it, lets time pass on the stepped clock, and then reconnects.
 * The notice, the purse and the screens present are the evidence.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { showLoadTrouble } from '../../src/data/loadNotice';
import { loading, notice, resources, stage } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { progress } from '../progress';
import { Screens } from './screens';

const { LevelGame, UIResultView, UIGameModeSelect, UITipsView, StartScene, GameScene } = Manager.Res.resPath;
const FIRST_LEVEL = 'vantu_kel/prefab/level/vantu_kel_level-1';
const STILL_TRYING = 'Bad connection. Still trying…';
/** Seconds within which a failed load is tried again. */
const RETRY = 3.5;

let game: Screens;
let data: GameData;
const dropped = new Set<string>();
const reload = vi.fn();

beforeEach(async () => {
  game = await Screens.open();
  data = GameData.instance;
  data.goOnWithMode(0);
  data.setPower(7);
  data.setKey(200);
  GameLaunch.instance.isOpenPowerSystem = true;
  dropped.clear();
  reload.mockClear();
  notice.show('');
  // `loading` is shared by the tests of this file, and the last ones give it a site that asks for
  // a reload; the others begin without one.
  loading.site = null;
  loading.onTrouble = trouble => showLoadTrouble(trouble, 'en');
  // Taken before the spy goes in, because calling `resources.load` from the replacement would call
  // the replacement again. The set is read at each call, so clearing it lets the next attempt
  // through.
  const { load } = resources;
  vi.spyOn(resources, 'load').mockImplementation((kind, path) =>
    dropped.has(path) ? Promise.reject(new Error('no connection')) : load(kind, path),
  );
});

function drop(path: string) {
  dropped.add(path);
  resources.release('prefab', path);
}
/**
 * Clears all dropped paths together, then steps 210 frames (3.5 × 60), within which the pending
 * loads are tried again.
 */
async function reconnect() {
  dropped.clear();
  await game.seconds(RETRY);
}
async function enterLevel() {
  game.emit(LevelGame);
  await game.seconds(0.5);
}
const isLive = (name: string) => game.part('LevelGame', name).isLive;
const hasLevel = () => game.part('LevelGame', 'levelNode').children.length > 0;

test('a result that does not come is told of, frees the top bar, and opens when the network is back', async () => {
  drop(UIResultView);
  await enterLevel();
  game.emit('game_success1');
  game.emit('game_success2');
  await game.seconds(4.5);
  // Still live 4.5 s after the win, but it has to go during the next minute even though no result
  // has come; otherwise the player could not use the top bar.
  expect(isLive('eventBreak')).toBe(true);
  await game.seconds(60);
  expect(notice.text).toBe(STILL_TRYING);
  expect(isLive('eventBreak')).toBe(false);
  expect(isLive('btnNext')).toBe(false);
  await reconnect();
  expect(game.find('UIResultView')).not.toBeNull();
  expect(notice.text).toBe('');
});

test('a result that is still on its way does not open over a restarted level', async () => {
  drop(UIResultView);
  await enterLevel();
  game.emit('game_success2');
  await game.seconds(6);
  await game.press('LevelGame', 'btnRestart');
  // The awaited file can now load, yet its result belongs to the round before the restart, so
  // neither the popup nor the notice may remain.
  await reconnect();
  expect(game.find('UIResultView')).toBeNull();
  expect(notice.text).toBe('');
});

test('the level stays until the mode list has come, and a hint is paid for only when it can be shown', async () => {
  drop(UITipsView);
  drop(UIGameModeSelect);
  await enterLevel();
  await game.press('LevelGame', 'btnTips');
  await game.seconds(5);
  await game.press('LevelGame', 'btnBack');
  await game.seconds(5);
  expect(hasLevel()).toBe(true);
  expect(notice.text).toBe(STILL_TRYING);
  await reconnect();
  expect(game.find('LevelGame')).toBeNull();
  expect(game.find('UITipsView')).toBeNull();
  // The hint was asked for, but the player left before its popup came, so the purse still holds
  // all 200 keys.
  expect(data.getKey()).toBe(200);
  expect(game.find('UIGameModeSelect')).not.toBeNull();
});

test('a scene stays until the next has come; of two requests the later one counts', async () => {
  const { canvas } = stage;
  dropped.add(StartScene).add(GameScene);
  stage.load(GameScene);
  stage.load(StartScene);
  await game.seconds(10);
  expect(stage.canvas === canvas).toBe(true);
  expect(notice.text).toBe(STILL_TRYING);
  // Only the scene of the earlier request can load now. The canvas has to stay the same, because
  // the later request replaced that one.
  dropped.delete(GameScene);
  await game.seconds(RETRY);
  expect(stage.canvas === canvas).toBe(true);
  GameLaunch.instance.logoSpframes = [];
  await reconnect();
  expect(stage.sceneName).toBe(StartScene);
  expect(notice.text).toBe('');
});

test('a level that fails to load is paid for once, when it comes, and sells nothing before', async () => {
  drop(FIRST_LEVEL);
  await enterLevel();
  for (const button of ['btnTips', 'btnNext', 'btnRestart']) await game.press('LevelGame', button);
  await game.seconds(10);
  expect(notice.text).toBe(STILL_TRYING);
  // Three buttons were pressed and 10 s have passed without a level, and nothing is charged. Once
  // the level comes, stamina goes from 7 to 6, one entry however many attempts it took.
  expect(progress()).toMatchObject({ stamina: 7, keys: 200 });
  await reconnect();
  expect(hasLevel()).toBe(true);
  expect(notice.text).toBe('');
  expect(data.getPower()).toBe(6);
  expect(game.find('UISkipView')).toBeNull();
});

test('a level that is in no map costs and offers nothing, but the way back', async () => {
  vi.spyOn(data.getLevelMapCfg(), 'get').mockReturnValue(undefined);
  await enterLevel();
  expect(['btnBack', 'btnTips', 'btnNext'].filter(isLive)).toEqual(['btnBack']);
  // Emitted past the hidden buttons, so that the handlers themselves have to refuse.
  for (const event of ['onBtnTipsClick', 'onBtnNextClick', 'game-skip'] as const) game.emit(event);
  await game.seconds(1);
  expect(progress()).toMatchObject({ stamina: 7, keys: 200, topLevel: 0 });
  expect(notice.text).toBe('');
});

// The table is built before `beforeEach` sets `game`; the arrow functions read the variable only
// when the test calls them.
test.each([
  ['is won', () => game.emit('game_success2'), UIResultView],
  ['is left', () => game.emit('onBtnBackClick'), UIGameModeSelect],
])('when files are gone, the page reloads only once the level %s', async (_, end, next) => {
  loading.site = { needsReload: async () => true, reload };
  for (const path of [UITipsView, next]) drop(path);
  await enterLevel();
  await game.seconds(1);
  await game.press('LevelGame', 'btnTips');
  await game.seconds(20);
  // The files are known to be gone for a while by now, but a reload here would cost the player the
  // running level; it may come only after `end()`.
  expect(reload).not.toHaveBeenCalled();
  expect(notice.text).toBe('A new version will load after this level.');
  end();
  await game.frames(3);
  expect(reload).toHaveBeenCalled();
});
