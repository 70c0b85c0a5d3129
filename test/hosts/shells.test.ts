/*
 * Drives an SDK on top of a host that records what it is sent, and checks the traffic in both
 * directions. Going out, each operation in the table must reach the shell under the right name,
 * descriptor and arguments. Coming in, words and outcomes must settle a video promise, silence or
 * pause the game, raise events or show notices. Each test gets its own game, host and SDK from
 * hosted(), and moves time on by frames or seconds before it looks at delayed effects.
 */
import { expect, test } from 'vitest';
import { device, loop } from '../../src/engine';
import type { BaseSDK } from '../../src/hosts/BaseSDK';
import { hosted } from './hosted';
import { watch } from './install';

/**
 * A JNI descriptor for one string in and nothing out. Numbers sent under it travel as strings, so
 * gameLoginDayLog(2) is expected as '2'.
 */
const TEXT = '(Ljava/lang/String;)V';
const TEXTS = '(Ljava/lang/String;Ljava/lang/String;)V';

/** An operation, and what goes to the Android shell and to the iOS shell. */
const wire: [(sdk: BaseSDK) => unknown, android: unknown[], ios: unknown[]][] = [
  [sdk => sdk.loadRewardVideoAd(), ['loadRewardVideo', TEXT, 'reward'], []],
  [sdk => sdk.showBannerAd(), ['addBanner', TEXT, 'banner'], ['showBanner']],
  [sdk => sdk.hideBannerAd(), ['hideBanner', '()V'], ['hiddenBanner']],
  [sdk => sdk.showFullAd(), ['showInsert', TEXT, 'full'], ['fullscreenAds']],
  [sdk => sdk.showOpenAd(), [], []],
  [sdk => sdk.showNativeAdvanceBigBanner(true), ['showNativeAdvanceBigBanner', '(Z)V', true], []],
  [sdk => sdk.showNativeAdvanceBannerType(2, true), ['showNativeAdvanceBannerType', '(IZ)V', 2, true], []],
  [sdk => sdk.gameLog('won', 3), ['sendMsg', TEXTS, 'won', '3'], ['customTrackerWithName:andDictString:', 'won', '3']],
  [sdk => sdk.authorizeTrack(1), [], ['gainGameState:', '1']],
  [sdk => sdk.gameTimePageLog(true, 'a'), [], ['beginLogPageView:', 'a']],
  [sdk => sdk.gameTimePageLog(false, 'a'), [], ['endLogPageView:', 'a']],
  [sdk => sdk.gameLevelLog(5), [], ['setupUserLevelId:', 5]],
  [sdk => sdk.gameLoginDayLog(2), ['gameLoginDayLog', TEXT, '2'], ['jsdayNum:', '2']],
  [sdk => sdk.gameUserTypeLog('new_type'), ['gainUserType', TEXT, 'new_type'], ['gainUserType:', 'new_type']],
  [sdk => sdk.gainDayTime(12), ['gainDayTime', TEXT, '12'], ['gainDayTime:', 'day7']],
  [sdk => sdk.vibrate(true), ['vibrate', '()V'], ['ddd3']],
  [sdk => sdk.vibrate(), ['vibrate', '()V'], ['ddd2']],
  [sdk => sdk.showMoreGame(), ['jumpLeisureSubject', '()V'], []],
  [sdk => sdk.openPrivacyPolicy(), ['lookPrivacyPolicy', '()V'], []],
];

// The column picks the expected call from a row of the table, 1 for Android and 2 for iOS, since
// place 0 holds the operation itself.
test.each([
  ['AnZhuo', 1, 'com/example/kestrin/MainActivity'],
  ['AppleIOS', 2, 'AppController'],
] as const)('%s speaks its shell’s language', async (name, column, target) => {
  const { host, sdk } = await hosted(name);
  for (const row of wire) {
    row[0](sdk);
    // Emptying the record here keeps one row's calls out of the next. Only the last call of an
    // operation is compared, and an operation that sends nothing yields the empty list that its
    // row expects.
    expect(host.calls.splice(0).at(-1) ?? []).toEqual(row[column]);
  }
  host.channel = 3;
  expect(sdk.getLevelMapRandIndex()).toBe(3);
  // Over the whole table the SDK must have addressed one class and no other.
  expect([...host.classes]).toEqual([target]);
});

test('Android: a word acts after 100 ms on the latest request, and each request is counted once', async () => {
  const { game, host, sdk } = await hosted('AnZhuo');
  game.listen('ad-close');
  const first = watch(sdk.showRewardVideo());
  host.notify('RewardVideoShow', 'RewardVideoComplete', 'RewardVideoClose');
  // Five frames fall short of the delay and the two further down pass it: at 60 frames a second
  // that is 83 ms, then 117 ms. The close event is already heard by now, ahead of the promise.
  await game.frames(5);
  expect(first.state).toBe('open');
  expect(game.heard).toEqual(['ad-close']);
  const second = watch(sdk.showRewardVideo());
  await game.frames(2);
  // The words came in while the first request was the latest, yet it is the second that they
  // resolve. The first stays open.
  expect(first.state).toBe('open');
  expect(second.state).toBe('resolved');
  expect(host.callsOf('sendMsg').map(([, name]) => name)).toEqual(['TotalADS_click', 'TotalADS_end']);
});

test.each([
  [1, 'resolved'],
  [0, 'rejected'],
  [2, 'open'],
])('Android: the shell’s own outcome %i leaves a video %s', async (outcome, state) => {
  const { game, host, sdk, isSilent } = await hosted('AnZhuo');
  const video = watch(sdk.showRewardVideo());
  host.startVideo();
  await game.seconds(1);
  host.game.onVideoCallBack(outcome);
  // The callback doesn't act on the spot: the silence still holds right after it and ends within
  // the frames awaited next. That goes for outcome 2 as well, although it settles nothing.
  expect(isSilent()).toBe(true);
  await game.frames();
  expect(video.state).toBe(state);
  expect(isSilent()).toBe(false);
});

test('Android: an interstitial takes the shell’s words from a video, and acts on them at once', async () => {
  const { game, host, sdk, isSilent } = await hosted('AnZhuo');
  const video = watch(sdk.showRewardVideo());
  // Each round asks for a new interstitial. Its success word silences the game and the closing
  // word ends that; the same success word once more must change nothing, because no interstitial
  // is waiting for it now.
  for (const last of ['adCompleted', 'adsVideoFail']) {
    sdk.showFullAd();
    for (const [word, silences] of [
      ['insetVideoSuccess', true],
      [last, false],
      ['insetVideoSuccess', false],
    ] as const) {
      // The words come in through iOSSendMsg on Android too. No frame passes before the check, so
      // the effect has to be immediate.
      host.game.iOSSendMsg(word);
      expect(isSilent(), word).toBe(silences);
    }
  }
  await game.seconds(1);
  expect(video.state).toBe('open');
});

test('Android: the ad network’s notices reach the game', async () => {
  const { game, host, notices } = await hosted('AnZhuo');
  game.listen('ad-close', 'ad-finished', 'native-imgbanner-close', 'native-imgbanner-fail', 'BtnPrivacyClick');
  host.notify('InterstitialShow', 'InterstitialClose', 'InterstitialFinished', 'PrivacyAccept');
  host.notify('InsertBannerImgFailed', 'InsertBannerImgClose');
  host.game.onBtnPrivacy();
  for (const outcome of [1, 2]) host.game.onFullAdCallBack(outcome);
  for (const word of ['other', 'showTip']) host.game.androidCallback(word);
  await game.frames();
  // The comparison covers order and number as well as names: ad-close has to come exactly twice,
  // in these places.
  expect(game.heard).toEqual([
    ...['FullscreenADS_appear', 'FullscreenADS_close', 'ad-close', 'ad-finished'],
    ...['native-imgbanner-fail', 'native-imgbanner-close', 'ad-close', 'BtnPrivacyClick'],
  ]);
  // Out of all the notices above, these two calls alone go back to the shell.
  expect(host.calls).toEqual([
    ['hideInsertBannerImg', '()V'],
    ['sendMsg', TEXTS, 'out_video_count', '1'],
  ]);
  expect(notices).toEqual(['网络故障，请检查网络！']);
});

test('iOS: each request keeps the next one away for four seconds, or until the player is back', async () => {
  const { game, host, sdk } = await hosted('AppleIOS');
  // Moves the clock on, asks for a video and tells whether exactly one call went out.
  const sentAfter = (seconds: number) => {
    game.clock.advance(seconds * 1000);
    watch(sdk.showRewardVideo());
    return host.calls.splice(0).length === 1;
  };
  expect(sentAfter(0)).toBe(true);
  expect(sentAfter(3)).toBe(false);
  // The signal that the player is back lifts the wait at 3 s, so the next request goes out at
  // once. Of the two after it, the one at 6 s is held back and the one at 7 s is sent, four
  // seconds after the last that went out. A refused request therefore doesn't start the wait
  // again.
  device.shown.send();
  expect(sentAfter(0)).toBe(true);
  expect(sentAfter(3)).toBe(false);
  expect(sentAfter(1)).toBe(true);
});

test('iOS: the game stands still during an ad, and says why a video gave nothing', async () => {
  const { game, host, isSilent, notices } = await hosted('AppleIOS');
  for (const [word, isStill] of [
    ['playAds', true],
    ['other', true],
    ['playAdsEnd', false],
    ['unityAds0', false],
  ] as const) {
    host.game.iOSSendMsg(word);
    await game.frames();
    // Pause and silence must change together. An unknown word leaves both as they were, here on,
    // and the last word adds its notice without stopping the game again.
    expect({ paused: loop.paused, silent: isSilent() }, word).toEqual({ paused: isStill, silent: isStill });
  }
  expect(notices).toEqual(['未完整观看视频广告']);
});
