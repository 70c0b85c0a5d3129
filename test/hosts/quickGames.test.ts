/*
 * Checks the OPPO and VIVO adapters together with the two panels that the game draws for them, the
 * native ad and the desktop shortcut. Tests open a panel through the bus, fire the ad's notices on
 * the double, tap the nodes, and compare the calls that the ad received in order. For videos,
 * startVideo and endVideo on the double play the host's part. Where the two hosts behave alike a
 * test runs for both; the rest are rules of one host, such as its waiting time or its need for a
 * position id.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bus, node, Sprite } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import type { VIVO } from '../../src/hosts/adapters/VIVO';
import { vivoPositions } from '../../src/hosts/PlatformConfig';
import { eNativeAd } from '../../src/screens/oppo/UIOppoAdCtrl';
import { named } from '../run';
import { hosted } from './hosted';
import { watch } from './install';

const { UIOppoAd, UIOppoAddDesktopIcon } = Manager.Res.resPath;
const BOTH = ['OPPO', 'VIVO'] as const;
const ITEM = { adId: 'a1', title: 'Carrots', desc: 'Crunchy', imageUrl: 'https://example.org/a.png' };
// The positions are one object shared by the whole module, so an id set by one test would
// otherwise let interstitials through in the next.
afterEach(() => void (vivoPositions.insertID = ''));

test.each(BOTH)('%s: the shortcut button comes and goes', async name => {
  const { host, game, notices } = await hosted(name);
  const button = () => game.part('AddDesktopIcon', 'btnAddDesktopIcon');
  const isOffered = async (isInstalled: boolean | number) => {
    // The panel is closed and opened anew because it asks the host about the shortcut when it
    // opens. The answer may be a boolean or a number; 0 counts as not installed.
    Manager.UI.close(UIOppoAddDesktopIcon);
    host.answers.hasShortcutInstalled = isInstalled;
    game.emit(UIOppoAddDesktopIcon);
    await game.frames(3);
    return button().active;
  };
  expect(await isOffered(true)).toBe(false);
  expect(await isOffered(0)).toBe(true);
  await game.tap(button());
  expect(host.callsOf('installShortcut')).toHaveLength(1);
  expect(button().active).toBe(false);
  expect(notices).toEqual(['添加桌面图标成功']);
});

/**
 * Opens the native ad's panel up to the point where the host has been asked for an ad and has not
 * answered. Both options have to be set before the panel is opened, since it makes its request and
 * reads the switch while opening. The test then fires Load itself with the list it wants.
 */
async function openPanel(name: (typeof BOTH)[number], { isMistakeClose = false, isTerse = false } = {}) {
  const all = await hosted(name);
  all.host.isTerse = isTerse;
  vi.spyOn(all.platform.server, 'getIsOpenByWIPFiled').mockReturnValue(isMistakeClose);
  all.game.emit(UIOppoAd, eNativeAd.Insert);
  await all.game.frames(3);
  return { ...all, ad: all.host.last('NativeAd'), card: all.game.part('UIOppoAd', 'insert') };
}

test.each(BOTH)('%s: a native ad is drawn, and only taps on the ad are reported as clicks', async name => {
  const { game, ad, card } = await openPanel(name, { isMistakeClose: true });
  ad.fire('Load', { adList: [ITEM] });
  await game.seconds(0.9);
  expect(named(card, 'img').get(Sprite)!.picture!.name).toBe(ITEM.imageUrl);
  // With the switch for mistaken taps on, the close button is held back: it is still hidden after
  // 0.9 s and can be tapped 0.1 s later.
  expect(named(card, 'close').active).toBe(false);
  for (const part of ['img', 'btn']) await game.tap(named(card, part));
  await game.seconds(0.1);
  await game.tap(named(card, 'close'));
  expect(game.find('UIOppoAd')).toBeNull();
  const report = (what: string) => [`reportAd${what}`, { adId: 'a1' }];
  // One report for showing and two clicks, for the picture and the button. The tap on close adds
  // no click, only the destroy at the end.
  expect(ad.calls).toEqual([['load'], report('Show'), report('Click'), report('Click'), ['destroy']]);
});

test.each([
  ['an ad', [ITEM], 'btnClose'],
  ['an empty answer', [], 'close'],
  ['no list', undefined, 'btnClose'],
])('OPPO: the panel with %s can be closed', async (_what, adList, button) => {
  const { game, ad, card } = await openPanel('OPPO');
  ad.fire('Load', { adList });
  await game.frames();
  // Which button closes the panel depends on the answer, and it may lie in the card or elsewhere
  // in the panel, so the card is searched first.
  await game.tap(card.child(button) ?? game.part('UIOppoAd', button));
  expect(game.find('UIOppoAd')).toBeNull();
  expect(ad.callsOf('reportAdClick')).toEqual([]);
});

test('OPPO: an ad that answers after its panel has gone is not reported', async () => {
  const { game, ad } = await openPanel('OPPO');
  // This event closes the panel while the request is still under way. The answer that follows must
  // find nobody to draw it, so no showing is reported.
  game.emit('hideNativeAds');
  await game.frames();
  ad.fire('Load', { adList: [ITEM] });
  expect(ad.calls).toEqual([['load']]);
});

test('a failed native ad takes only itself off the list, and an old host’s spelling releases the other', async () => {
  const { game, host, sdk } = await hosted('VIVO');
  const told = vi.fn();
  const containers = [game.show(node('card')), game.show(node('card'))];
  for (const container of containers) sdk.showNativeAds({ type: 0, container, isMistakeClose: false }, told);
  const released = vi.fn();
  // Takes the proper name away from the first ad and leaves only the misspelt one, so releasing it
  // works only if the adapter tries both.
  Object.assign(host.ads[0]!.api, { destroy: undefined, destory: released });
  // The second ad fails: its callback is told 1 and its container is hidden, while the first ad
  // stays listed and visible.
  host.ads[1]!.fire('Error', {});
  expect(told.mock.calls).toEqual([[1]]);
  expect(containers.map(({ active }) => active)).toEqual([true, false]);
  game.listen('hideNativeAds');
  (sdk as VIVO).hideNativeAds();
  // The second call finds the list empty. It must neither release the ad again nor send the event
  // twice.
  (sdk as VIVO).hideNativeAds();
  expect(released).toHaveBeenCalledTimes(1);
  expect(containers[0]!.active).toBe(false);
  expect(game.heard).toEqual(['hideNativeAds']);
});

test.each(BOTH)('%s: where calls return no promise, the notices alone show, pay and close', async name => {
  // In this mode the host's calls give back nothing, so an adapter that waited on their promises
  // would never go on. Every step below has to follow from a notice.
  const { game, host, sdk, ad, card } = await openPanel(name, { isTerse: true });
  ad.fire('Load', { adList: [ITEM] });
  await game.frames();
  await game.tap(named(card, 'close'));
  expect(game.find('UIOppoAd')).toBeNull();

  const video = watch(sdk.showRewardVideo());
  host.startVideo();
  host.endVideo('whole');
  // VIVO makes no interstitial without a position id, and the last two ads would then not be an
  // interstitial and a banner.
  vivoPositions.insertID = 'insert';
  sdk.showFullAd();
  host.ads.at(-1)!.fire('Load');
  sdk.showFullAd();
  sdk.showBannerAd();
  await game.frames();
  expect(video.state).toBe('resolved');
  expect(host.ads.slice(-2).map(each => each.isShown)).toEqual([true, true]);
});

test('OPPO: an interstitial within 60 s of the last one that loaded is refused', async () => {
  const { game, host, sdk } = await hosted('OPPO');
  // Moves the clock on, asks for an interstitial and gives the number of ads made so far; a
  // refused request leaves the number as it was.
  const countAfter = (seconds: number) => {
    game.clock.advance(seconds * 1000);
    sdk.showFullAd();
    return host.ads.length;
  };
  // The first ad fails at 0 s, which starts no wait, so the request at 1 s makes the second. That
  // one loads at 2 s and the wait runs from there: 61.5 s is 59.5 s later and refused, 62 s is
  // exactly 60 s later and allowed.
  countAfter(0);
  host.last('InsertAd').fire('Error', {});
  expect(countAfter(1)).toBe(2);
  game.clock.advance(1000);
  host.last('InsertAd').fire('Load');
  expect(host.last('InsertAd').isShown).toBe(true);
  expect(countAfter(59.5)).toBe(2);
  expect(countAfter(0.5)).toBe(3);
});

test('OPPO: banners lie at the bottom or over a node, and all go together', async () => {
  const { game, host, sdk } = await hosted('OPPO');
  sdk.showBannerAd();
  sdk.showBannerAd(game.show(node('place', { y: -50, height: 100 })));
  const tops = () => ({ bottom: Math.round(host.ads[0]!.style.top!), overNode: Math.round(host.ads[1]!.style.top!) });
  expect(tops()).toEqual({ bottom: 620, overNode: 350 });
  // Only this notice tells the real height, so both places are worked out again. With a height of
  // 100 the bottom banner moves from 620 to 600 and ends at 700.
  for (const ad of host.ads) ad.fire('Resize', { width: 400, height: 100 });
  expect(tops()).toEqual({ bottom: 600, overNode: 400 });
  expect(host.ads.map(ad => ad.isShown)).toEqual([true, true]);
  sdk.hideBannerAd();
  expect(host.ads.map(ad => ad.isShown)).toEqual([false, false]);
});

test.each(BOTH)('%s: only the latest request for a video is answered, and a failure is told once', async name => {
  const { game, host, sdk, notices } = await hosted(name);
  const videos = [watch(sdk.showRewardVideo()), watch(sdk.showRewardVideo())];
  host.startVideo();
  host.endVideo('whole');
  // The third request meets two failures, the refused load and the failed ending, yet it is
  // rejected with a single notice.
  host.failing.add('load');
  videos.push(watch(sdk.showRewardVideo()));
  host.endVideo('failed');
  await game.frames();
  expect(videos.map(({ state }) => state)).toEqual(['open', 'resolved', 'rejected']);
  expect(notices).toEqual(['广告未加载，请稍后再试！']);
  expect(host.ads).toHaveLength(1);
  // OPPO takes its listener off after each video. VIVO keeps one for the life of the ad, and three
  // requests must not have added more.
  expect(host.ads[0]!.listeners('Close')).toHaveLength(name === 'OPPO' ? 0 : 1);
});

test('VIVO: a video that the host has loaded by itself shows when it is asked for, and not before', async () => {
  const { host, sdk } = await hosted('VIVO');
  const mutes: boolean[] = [];
  bus.on('setMute', isMute => mutes.push(isMute));
  watch(sdk.showRewardVideo());
  host.startVideo();
  host.endVideo('cut short');
  // The host has another video ready with no request open, so it must not show. The adapter
  // remembers that it is loaded, and the next request shows it at once: one load, two shows.
  host.startVideo();
  expect(host.ads[0]!.isShown).toBe(false);
  watch(sdk.showRewardVideo());
  expect(host.ads[0]!.calls.join()).toBe('load,show,show');
  // The game is muted when a video shows and unmuted when it ends. The video that came unasked
  // leaves no trace here.
  expect(mutes).toEqual([true, false, true]);
});

test('VIVO: one banner at a time, and interstitials only with a position id', async () => {
  const { host, sdk } = await hosted('VIVO');
  sdk.showBannerAd();
  sdk.showBannerAd();
  sdk.hideBannerAd();
  // No position id is set yet, so this request makes no ad and is missing from the list below.
  sdk.showFullAd();
  vivoPositions.insertID = 'insert';
  sdk.showFullAd();
  // An interstitial that fails is destroyed without having been shown, and the next request makes
  // a new one instead of waiting for it.
  host.last('InterstitialAd').fire('Error', { errCode: 1003 });
  sdk.showFullAd();
  for (const notice of ['Load', 'Close']) host.last('InterstitialAd').fire(notice);
  expect(host.ads.map(ad => `${ad.kind} ${ad.calls}`)).toEqual([
    'BannerAd show,destroy',
    'InterstitialAd destroy',
    'InterstitialAd show,destroy',
  ]);
});
