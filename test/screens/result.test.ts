/*
 * Checks the result screen after a win: its words and prize, the ways on to the next level, and
 * what a video, a share or an opinion adds. `win` opens the screen and lets it grow; the tests
 * then press its buttons and compare `game.heard`, which holds analytics names and the awaited
 * events in one order. Much of it is about doing a thing once: a second tap, a count-down or a
 * repeated callback must not bring another `game-next` or more keys. Switches and counters are set
 * before `win`, so that the screen opens with them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Cfg } from '../../src/data/Cfg';
import { GameData } from '../../src/data/GameData';
import { bus, Node } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { Platform } from '../../src/hosts/Platform';
import { Friend, friend } from '../../src/play/puppet';
import { UIResultView as ResultView } from '../../src/screens/result/UIResultView.prefab';
import { Screens } from './screens';

const { UIResultView, UIGameModeUnlockTips } = Manager.Res.resPath;
const SCREEN = 'UIResultView';
let game: Screens;
beforeEach(async () => {
  game = await Screens.open();
  game.listen('game-next');
});

/**
 * The default of 0.7 s is long enough for the buttons to answer. Shorter times let a test press
 * too early, or read a count-down near its start.
 */
async function win(level: number, seconds = 0.7) {
  game.emit(UIResultView, { level, gameMode: 0 });
  await game.seconds(seconds);
}
const isShown = (name: string) => game.isShown(SCREEN, name);

test('after a win there are kind words, and one way to the next level', async () => {
  await win(2, 0.3);
  // After 0.3 s the button does not answer yet. The press must be lost, not kept and carried out
  // later.
  await game.press(SCREEN, 'btnNext');
  await game.seconds(1);
  expect(game.heard).toEqual([]);
  const { levelID } = GameData.instance.getLevelMapCfg().get(2)!;
  // The `levelID` in this table need not be a string, so it is made one before the strict
  // comparison.
  const words = Object.values(Cfg.Result.getAll()).find(row => `${row.levelID}` === levelID)!.wintext;
  expect(game.text(SCREEN, 'lblText')).toBe(words);
  expect(isShown('Normal')).toBe(true);
  expect(isShown('Video')).toBe(false);

  await game.press(SCREEN, 'btnNext');
  await game.press(SCREEN, 'btnNext');
  await game.seconds(0.6);
  expect(game.heard).toEqual(['game-next']);
  expect(game.find(SCREEN)).toBeNull();
});

test('the prize is whoever is happiest in the level, as dressed there, and else a trophy', async () => {
  // The sad friend is twice the size of the glad one, so size cannot be what decides. Alone in the
  // level, it leaves the prize to the trophy.
  const sad = friend('sad', { animal: 'bear', feels: 'sad' }, { size: 600 });
  const glad = friend('glad', { animal: 'cat', feels: 'love' }, { size: 300 });
  game.show(sad);
  await win(2);
  expect(isShown('imgPrize')).toBe(true);
  await Manager.UI.close(UIResultView, true, 0);

  const cat = game.show(glad).get(Friend)!.wear({ wears: 'suit' });
  await win(2);
  expect(isShown('imgPrize')).toBe(false);
  // `toBe` asks for the very same appearance object, so the suit put on in the level shows on the
  // winner too.
  expect(game.part(SCREEN, 'winner').get(Friend)!.appearance).toBe(cat.appearance);
});

test('a layout that types its win line shows its button afterwards, and leads to the map', async () => {
  const { UIHome } = Manager.Res.resPath;
  await win(2);
  const view = game.find(SCREEN)!.get(ResultView)!;
  // Adds the button that makes this the other layout, then has the view set itself up again, as it
  // was opened without it.
  const button = (view.btnNormalNext = view.node.addChild(new Node('btnNormalNext')));
  view.updateNewResultView();
  game.emit('text-end');
  // The button must wait a little after the text has ended: not there at 0.1 s, there at 0.3 s.
  await game.seconds(0.1);
  expect(button.active).toBe(false);
  await game.seconds(0.2);
  expect(button.active).toBe(true);

  const home = vi.fn();
  bus.on(UIHome, home);
  view.onBtnNormalNextClick();
  await game.seconds(0.6);
  expect(home.mock.calls).toEqual([[2, GameData.instance.getCurLevel()]]);
  expect(game.find(SCREEN)).toBeNull();
});

// Level 2 gets no offer even with few keys. On level 3 the limit lies between 124 and 125.
test.each([
  { level: 2, keys: 10, offer: false },
  { level: 3, keys: 124, offer: true },
  { level: 3, keys: 125, offer: false },
])('level $level with $keys keys: a video is offered: $offer', async ({ level, keys, offer }) => {
  GameData.instance.setKey(keys);
  await win(level);
  expect(isShown('Video')).toBe(offer);
  expect(isShown('Normal')).toBe(!offer);
  expect(game.heard.includes('Token_appear')).toBe(offer);
});

test('the video brings 75 keys and moves on, also after an early tap; one that was closed changes nothing', async () => {
  // Just the first video succeeds. The second one falls back to the rejection set in `Screens`,
  // which stands for a video that was closed.
  game.video.mockResolvedValueOnce();
  await win(3, 0.5);
  // At 0.5 s this is too early to count. If it did, `game-next` would be heard before the video.
  await game.press(SCREEN, 'btnVideoNext');
  await game.seconds(0.2);
  await game.press(SCREEN, 'btnVideo');
  await game.seconds(0.6);
  expect(GameData.instance.getKey()).toBe(75);
  expect(game.find(SCREEN)).toBeNull();
  expect(game.heard).toEqual(['Token_appear', 'Token_click', 'Token_ads', 'game-next']);

  await win(3);
  await game.press(SCREEN, 'btnVideo');
  await game.seconds(1);
  expect(GameData.instance.getKey()).toBe(75);
  // A failed video leaves the offer standing, so the player can try again or go on without it.
  expect(isShown('Video')).toBe(true);
});

test('on a phone that takes long to close the result, a second tap brings nothing more', async () => {
  game.video.mockResolvedValue();
  await win(3);
  for (let tap = 0; tap < 3; tap++) {
    await game.press(SCREEN, 'btnVideo');
    // Puts the date on by a second between taps. A block that lasts less than that would have run
    // out, yet the video may be asked for only once and the keys must stay at 75.
    game.clock.setDate(game.clock.now() + 1000);
  }
  expect(GameData.instance.getKey()).toBe(75);
  expect(game.video).toHaveBeenCalledOnce();
});

test('now and then the two buttons trade places', async () => {
  // With every 4th, result 8 swaps the buttons (8 = 2 × 4) and result 9 does not. A setting of 0
  // means no swapping at all.
  for (const [count, every, isVideoLeft] of [
    [8, 4, true],
    [9, 4, false],
    [8, 0, false],
  ] as const) {
    GameData.instance.setResultTimes(count);
    game.switches.ResultButtonSwitch = every;
    await win(3);
    const [video, next] = [game.part(SCREEN, 'btnVideo'), game.part(SCREEN, 'btnVideoNext')];
    expect(video.x < next.x, `result ${count}, every ${every}`).toBe(isVideoLeft);
  }
});

test('the count-down moves on by itself, and only once', async () => {
  game.switches.Autonextlv = 3;
  await win(1, 0.5);
  const counts = [game.text(SCREEN, 'lblNormalNextCount')];
  for (let i = 0; i < 2; i++) {
    await game.seconds(1);
    counts.push(game.text(SCREEN, 'lblNormalNextCount'));
  }
  // The readings are taken at about 0.5, 1.5 and 2.5 s, in the middle of each second, so a frame
  // more or less does not change them.
  expect(counts).toEqual(['(3)', '(2)', '(1)']);
  await game.press(SCREEN, 'btnNext');
  // Long enough for the count-down to have run out after the press. It must have stopped, or
  // `game-next` would be heard twice.
  await game.seconds(1.5);
  expect(game.heard).toEqual(['game-next']);
  expect(game.find(SCREEN)).toBeNull();
});

test('the last opinion counts', async () => {
  await win(12);
  await game.press(SCREEN, 'btnGood');
  await game.press(SCREEN, 'btnBad');
  expect(['sprGoodChosen', 'sprBadChosen'].filter(isShown)).toEqual(['sprBadChosen']);
  await game.press(SCREEN, 'btnVideoNext');
  // The opinion is reported on leaving and not on each press, so the first choice leaves no trace.
  // The level is written with three digits: 12 becomes `012`.
  expect(game.heard).toEqual(['Token_appear', 'game-next', 'level_dislike_012']);
});

test('a new theme is shown between the result and the next level', async () => {
  GameData.instance.setNewGameMode(5);
  let goOn = () => {};
  bus.on(UIGameModeUnlockTips, (mode, then) => {
    // Notes in the same list whether the result was still on screen, which proves the order: first
    // it goes, then the theme comes.
    game.heard.push(`theme ${mode}, result ${game.find(SCREEN) ? 'there' : 'gone'}`);
    goOn = then!;
  });
  await win(1);
  await game.press(SCREEN, 'btnNext');
  await game.seconds(0.6);
  expect(game.heard).toEqual(['theme 5, result gone']);
  goOn();
  // The second call must do nothing, as the way to the next level may be taken once.
  goOn();
  expect(game.heard.slice(1)).toEqual(['game-next']);
});

test('where recordings can be shared, that brings stamina', async () => {
  vi.spyOn(Platform.instance, 'getIsByteDance').mockReturnValue(true);
  vi.spyOn(Platform.instance, 'shareRecord').mockResolvedValue(undefined);
  game.listen('power-change');
  const before = GameData.instance.getPower();
  await win(3);
  expect(isShown('buttonLayout')).toBe(false);
  expect(isShown('Video')).toBe(false);
  expect(game.text(SCREEN, 'sharePowerLabel')).toBe('4');
  await game.press(SCREEN, 'btnShare');
  // Compares with the stamina from before the win, so the test does not depend on what a new
  // player starts with. The gain is the 4 that the label promises.
  expect(GameData.instance.getPower() - before).toBe(4);
  expect(game.heard).toEqual(['power-change', 'game-next']);
});

// With "all" the list does not matter. With "ip" the banner comes only if `isWIP` is set. An
// undefined type stands for no banner.
test.each([
  ['all', false, 2],
  ['ip', false, undefined],
  ['ip', true, 2],
])('native banners for "%s", on the list: %s', async (who, isWIP, type) => {
  const { instance } = Platform;
  const show = vi.spyOn(instance, 'showNativeAdvanceBannerType');
  Object.assign(game.switches, { NativeAdCheat: who, NativeAd2: [5, 9] });
  instance.server.isWIP = isWIP;
  GameData.instance.setResultTimes(9);
  await win(1);
  // The `?.` gives undefined when there was no call at all, which is what the second row expects.
  expect(show.mock.calls[0]?.[0]).toBe(type);
});
