/*
 * Checks the adapters of five mini-game hosts against doubles, from banners, videos and
 * interstitials to sharing, login, the profile and recording. A test calls the sdk as the game
 * would, fires the host's notices by hand, and then reads what the double wrote down and what
 * state a promise is in. A name added to host.failing makes the host's call of that name fail, and
 * game.frames lets promises settle before they are looked at. The tables hold the points in which
 * the hosts differ.
 */
import { expect, test } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { device, loop } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { hosted } from './hosted';
import { watch } from './install';

const ALL = ['WeChat', 'QQPlay', 'ByteDance', 'Kwaigame', 'BaiDu'] as const;
const ENTRY = { title: 'Try this', image: 'https://example.org/a.png' };
const SHARED = { title: ENTRY.title, imageUrl: ENTRY.image };

test.each(ALL)('%s: the banner stays until everybody who asked for it has released it', async name => {
  const { host, sdk, game } = await hosted(name);
  const steps = {
    show: () => sdk.showBannerAd(),
    hide: () => sdk.hideBannerAd(),
    loads: () => host.last('BannerAd').fire('Load'),
  };
  const shownAfter = async (...names: (keyof typeof steps)[]) => {
    for (const name of names) steps[name]();
    await game.frames();
    return host.last('BannerAd').isShown;
  };
  // One request and one release cancel out, so a load notice that arrives after them must not
  // bring the banner up.
  expect(await shownAfter('show', 'hide', 'loads')).toBe(false);
  // Two requests less one release leave one holder; the release in the next step takes away the
  // last.
  expect(await shownAfter('show', 'show', 'hide')).toBe(true);
  expect(await shownAfter('hide')).toBe(false);
  // A release with no request behind it must not count below zero, or the request that follows
  // would only get back to zero and show nothing.
  expect(await shownAfter('hide', 'show')).toBe(true);
  host.failing.add('show');
  // A show that the host refuses must not be counted. If it were, the next show would make two,
  // and the single hide after it would leave the banner up.
  await shownAfter('hide', 'show');
  host.failing.clear();
  expect(await shownAfter('show')).toBe(true);
  expect(await shownAfter('hide')).toBe(false);
  expect(host.all('BannerAd')).toHaveLength(1);
});

const near = (value: number) => expect.closeTo(value);
// The figures fit a screen of 400 by 700: WeChat's banner has 18.8 on either side of 362.4. After
// the resize WeChat goes by the style's real height, 700 - 110 = 590, while ByteDance and BaiDu go
// by the height in the notice, 700 - 100 = 600, and centre the width, (400 - 300) / 2 = 50.
test.each([
  ['WeChat', { adIntervals: 30, style: { left: near(18.8), top: 620, width: near(362.4) } }, { top: 590 }],
  ['QQPlay', { style: { width: 420 } }, { top: 700, left: 60 }],
  ['ByteDance', { style: { width: 300, height: 80 } }, { top: 600, left: 50 }],
  ['BaiDu', { appSid: 'kestrinmain', style: { width: 299, top: near(614.5), left: 50 } }, { top: 600, left: 50 }],
] as const)('%s: the banner stands at the bottom', async (name, options, placed) => {
  const { host, sdk } = await hosted(name);
  sdk.showBannerAd();
  const banner = host.last('BannerAd');
  expect(banner.options).toEqual({ adUnitId: 'banner', ...options });
  banner.style.realHeight = 110;
  banner.fire('Resize', { width: 300, height: 100 });
  expect(banner.style).toMatchObject(placed);
});

test.each([
  ['WeChat', 1],
  ['BaiDu', 2],
] as const)('%s: after a banner’s error there have been %i', async (name, count) => {
  const { host, sdk } = await hosted(name);
  sdk.showBannerAd();
  host.last('BannerAd').fire('Error', { errCode: 1004 });
  sdk.showBannerAd();
  expect(host.all('BannerAd')).toHaveLength(count);
  // WeChat keeps its one banner, so nothing is destroyed; BaiDu makes a second, and the first must
  // have been destroyed by then.
  expect(host.ads[0]!.callsOf('destroy')).toHaveLength(count - 1);
});

test.each(['WeChat', 'QQPlay', 'BaiDu'] as const)('%s: a second video gets no answer', async name => {
  const { host, sdk, game } = await hosted(name);
  // Both are asked for before either can end. The second finds a video under way, makes no ad of
  // its own, and its promise is left open rather than rejected.
  const [first, second] = [watch(sdk.showRewardVideo()), watch(sdk.showRewardVideo())];
  await game.frames();
  host.last('RewardedVideoAd').fire('Close');
  await game.frames();
  expect(first.state).toBe('resolved');
  expect(second.state).toBe('open');
  expect(host.ads).toHaveLength(1);
});

test('WeChat: a video that fails leaves nothing behind', async () => {
  const { host, sdk, game, isSilent } = await hosted('WeChat');
  // A video can fail in two ways, by an error notice and by a load that is refused. Both must
  // reject the promise, let the music play on and take the listeners off, or a later notice would
  // reach a request that is long over.
  const broken = watch(sdk.showRewardVideo());
  host.ads[0]!.fire('Error');
  await game.frames();
  host.failing.add('load');
  const unloaded = watch(sdk.showRewardVideo());
  await game.frames();
  expect(broken.state).toBe('rejected');
  expect(unloaded.state).toBe('rejected');
  expect(isSilent()).toBe(false);
  for (const ad of host.ads) {
    expect(ad.isShown).toBe(false);
    expect(ad.listeners('Error')).toEqual([]);
    expect(ad.listeners('Close')).toEqual([]);
  }
});

test('WeChat: without ad units it asks the host for nothing', async () => {
  const { host, sdk, notices } = await hosted('WeChat');
  // The ad units are cleared after hosted has set them, and are read at each call, so the change
  // takes effect without a new init.
  Object.assign(PlatformConfig.getAppConfig().adConfig, { bannerAd: '', rewardAd: '', fullAd: '' });
  sdk.showBannerAd();
  sdk.showFullAd();
  await expect(sdk.showRewardVideo()).rejects.toBeUndefined();
  expect(host.ads).toEqual([]);
  // Three requests were made, but the player is told only once.
  expect(notices).toEqual(['暂未开通广告']);
});

test.each(['ByteDance', 'BaiDu'] as const)('%s: a preload touches neither sound nor loop', async name => {
  const { host, sdk, game, isSilent } = await hosted(name);
  game.listen('adStartPlay');
  sdk.loadRewardVideoAd();
  // The preload may only load. Music and loop belong to the show, which is why they are looked at
  // both before and after it.
  expect(host.ads[0]!.calls).toEqual([['load']]);
  expect(isSilent()).toBe(false);
  host.failing.add('load');
  sdk.loadRewardVideoAd();
  watch(sdk.showRewardVideo());
  await game.frames();
  const isByteDance = name === 'ByteDance';
  expect(isSilent()).toBe(true);
  expect(loop.paused).toBe(isByteDance);
  expect(game.heard).toEqual(isByteDance ? ['adStartPlay'] : []);
  // The first two ads are left out. Beyond them ByteDance has the ad that was shown and one more
  // that was only loaded, while BaiDu has just the one that was shown.
  expect(host.ads.slice(2).map(ad => ad.calls.join())).toEqual(isByteDance ? ['show', 'load'] : ['show']);
});

test.each(ALL)('%s: an interstitial lives until it is closed, and a host without ads is no fault', async name => {
  const { host, sdk, game, isSilent } = await hosted(name);
  sdk.showFullAd();
  await game.frames();
  host.last('InterstitialAd').fire('Close');
  expect(host.last('InterstitialAd').calls.join()).toBe('load,show,destroy');

  // From here on the host lacks the functions that make ads. The calls must not throw, and the
  // video's promise stays open; music and loop must not have been stopped, since no notice would
  // ever start them again.
  for (const kind of ['BannerAd', 'RewardedVideoAd', 'InterstitialAd']) delete host.api[`create${kind}`];
  sdk.showBannerAd();
  sdk.showFullAd();
  const video = watch(sdk.showRewardVideo());
  await game.frames();
  expect(video.state).toBe('open');
  expect(isSilent()).toBe(false);
  expect(loop.paused).toBe(false);
});

test.each([
  ['WeChat', 1.5, 'rejected'],
  ['QQPlay', 2, 'resolved'],
  ['BaiDu', 2, 'resolved'],
  ['ByteDance', 2, 'open'],
] as const)('%s: a share after %f s away is %s', async (name, seconds, state) => {
  const { host, sdk, game, platform } = await hosted(name);
  // This share is asked for while the list is still empty. It never reaches the host, which is why
  // only one call is counted at the end, and its promise stays open through the whole absence.
  const empty = watch(sdk.shareAppMessage());
  platform.server.shareList = [ENTRY];
  const share = watch(sdk.shareAppMessage());
  // The absence is told both by the host and by the engine's device, so the case holds whichever
  // of the two an adapter listens to.
  host.fire('Hide');
  device.hidden.send();
  game.clock.advance(seconds * 1000);
  host.fire('Show');
  device.shown.send();
  await game.frames();
  expect(empty.state).toBe('open');
  expect(share.state).toBe(state);
  expect(host.callsOf('shareAppMessage')).toEqual([[SHARED]]);
});

test('WeChat: the host’s menu shares from the start, and the server’s entry once that has come', async () => {
  const { host, platform } = await hosted('WeChat');
  expect(host.calls).toEqual([
    ['showShareMenu', { withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] }],
  ]);
  // Firing a notice gives back the answers of its listeners, here one each. They are worked out
  // when the menu is used, so a list that arrives later is taken up without registering again.
  expect(host.fire('ShareTimeline')).toEqual([{ title: '转发标题', imageUrl: '', query: '' }]);
  expect(host.fire('ShareAppMessage')).toEqual([{ title: 'Kestrin', imageUrl: '' }]);
  platform.server.shareList = [ENTRY];
  expect(host.fire('ShareAppMessage')).toEqual([SHARED]);
});

test.each([
  ['QQPlay', 0],
  ['ByteDance', 1],
] as const)('%s: a login gives its code and opens the share menu', async (name, handlers) => {
  const { host, sdk } = await hosted(name);
  expect(await sdk.silentLogin()).toBe('code1');
  expect(host.callsOf('showShareMenu')).toEqual([[{ withShareTicket: true }]]);
  // ByteDance also registers an answer for the host's own share menu; QQPlay opens the menu
  // without one.
  expect(host.listeners('ShareAppMessage')).toHaveLength(handlers);
  host.failing.add('login');
  await expect(sdk.silentLogin()).rejects.toBeNull();
});

// The third column names the host calls that fail. An undefined grant means that the player has
// not been asked yet, which leads to authorize; a former refusal leads on to the settings page.
// Opening that page leaves the promise open, and only a page that cannot be opened rejects it.
test.each([
  ['granted', true, [], 'resolved', 'getUserInfo'],
  ['granted now', undefined, [], 'resolved', 'authorize,getUserInfo'],
  ['refused now', undefined, ['authorize'], 'rejected', 'authorize'],
  ['refused before', false, ['authorize'], 'open', 'authorize,openSetting'],
  ['refused, and no settings page', false, ['authorize', 'openSetting'], 'rejected', 'authorize,openSetting'],
  ['unknown', true, ['getSetting'], 'open', ''],
])('the player’s profile: %s', async (_case, granted, failing, state, calls) => {
  const { host, sdk, game } = await hosted('QQPlay');
  host.answers.getSetting = { authSetting: granted === undefined ? {} : { 'scope.userInfo': granted } };
  for (const name of failing) host.failing.add(name);
  const info = watch(sdk.getUserInfo());
  await game.frames();
  expect(info.state).toBe(state);
  // The first call is getSetting, which is made in every case and so is left out of the
  // comparison.
  expect(`${host.calls.slice(1).map(([name]) => name)}`).toBe(calls);
  if (state === 'resolved') expect(info.value).toEqual({ nickName: 'Minnow' });
});

test('QQ: the box of games shows only after its one preload', async () => {
  const { host, sdk } = await hosted('QQPlay');
  // A show before the preload must not reach the host, and its promise stays open even after the
  // box has been shown by a later call.
  const early = watch(sdk.showBoxAd());
  await sdk.showBoxAd(true);
  await sdk.showBoxAd(true);
  await sdk.showBoxAd();
  expect(early.state).toBe('open');
  // The second preload finds the box loaded and does nothing, so there is one ad with one load.
  expect(host.ads.map(ad => ad.calls.join())).toEqual(['load,show']);
});

test.each([
  ['WeChat', ['trackEvent', 'won', '{"k":1}']],
  ['ByteDance', ['reportAnalytics', 'won', { k: 1 }]],
] as const)('%s reports to its analytics', async (name, call) => {
  const { host, sdk } = await hosted(name);
  // The details are given as JSON text. WeChat passes the text on as it is; ByteDance parses it
  // and passes an object.
  sdk.gameLog('won', '{"k":1}');
  expect(host.calls.at(-1)).toEqual(call);
});

test.each([
  [4, false, 0, ['录屏不能低于3秒！']],
  [4.1, false, 4, []],
  [20, false, 4, []],
  [5, true, 0, ['分享录屏失败']],
])('ByteDance: a clip of %f s (failing: %s) gives %i stamina', async (seconds, fails, stamina, texts) => {
  const { host, platform, game, notices } = await hosted('ByteDance');
  GameLaunch.instance.isOpenPowerSystem = true;
  if (fails) host.failing.add('shareAppMessage');
  // The stamina is compared with what it was before, so the test does not depend on the amount
  // that a new game starts with.
  const before = GameData.instance.getPower();
  platform.record(true);
  // The clock runs 10 ms longer than the clip's seconds: 4010 ms is refused with a notice, 4110 ms
  // is shared and pays 4.
  game.clock.advance(10 + seconds * 1000);
  platform.record(false);
  game.emit(Manager.Res.resPath.UIResultView, { level: 1, gameMode: 0 });
  await game.seconds(1.5);
  await game.press('UIResultView', 'btnShare');
  expect(GameData.instance.getPower() - before).toBe(stamina);
  expect(notices).toEqual(texts);
  const extra = { videoPath: 'clip1', videoTopics: ['Kestrin'], createChallenge: true };
  const shared = { channel: 'video', title: 'Kestrin', imageUrl: '', extra };
  // A share that fails has still been asked of the host, so it counts here although it pays
  // nothing. A clip that is too short is stopped before the host hears of it.
  expect(host.callsOf('shareAppMessage')).toEqual(seconds > 4 ? [[shared]] : []);
});

test('Baidu records for 30 s and shares the clip that it is given', async () => {
  const { host, sdk } = await hosted('BaiDu');
  await sdk.record(true);
  await sdk.record(false);
  // Starting a recording first stops whatever may still be running, hence the stop in front of the
  // start.
  expect(host.recorder.calls).toEqual([['stop'], ['start', { duration: 30 }], ['stop']]);
  // Two calls to record must leave one listener, or a single clip would be reported more than
  // once.
  expect(host.recorder.listeners('Stop')).toHaveLength(1);
  await sdk.shareRecord('mine');
  expect(host.callsOf('shareAppMessage')).toMatchObject([[{ title: '1234', extra: { videoPath: 'mine' } }]]);
});
