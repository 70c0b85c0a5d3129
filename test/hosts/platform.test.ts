import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '../../src/data/GameData';
import { clock, device, loop, SteppedClock } from '../../src/engine';
import { Global } from '../../src/frame/Global';
import { Data } from '../../src/frame/view/Data';
import { BaseSDK } from '../../src/hosts/BaseSDK';
import { Platform } from '../../src/hosts/Platform';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { ePlatformId } from '../../src/hosts/PlatformDefine';
import type { SwitchValue } from '../../src/hosts/switches';

/** A host that writes down what it is asked, and whose videos the test ends. */
class DoubleHost extends BaseSDK {
  static editions = [ePlatformId.Android_CN];
  static isHostThere = () => true;
  calls: unknown[][] = [];
  /**
   * Does nothing until a video is shown, so a test may call it in cases without one. Each new
   * video puts its own ending here, and the promise of an earlier one can then no longer be ended.
   */
  endVideo = (_isWatched: boolean) => {};

  override showRewardVideo() {
    this.calls.push(['video']);
    return new Promise<void>((resolve, reject) => {
      this.endVideo = isWatched => (isWatched ? resolve() : reject(new Error('closed')));
    });
  }
  override showBannerAd(...args: unknown[]) {
    this.calls.push(['banner', ...args]);
  }
  override hideBannerAd() {
    this.calls.push(['hide banner']);
  }
  override showFullAd() {
    this.calls.push(['full']);
  }
  override showSplashAd() {
    this.calls.push(['splash']);
  }
  override showNativeAdvanceBannerType(type: number, isMistakeClose: boolean) {
    this.calls.push(['native', type, isMistakeClose]);
  }
  override vibrate(isStrong?: boolean) {
    this.calls.push(['vibrate', isStrong]);
  }
  override gameTimePageLog(isBegin: boolean, page: string) {
    this.calls.push(['page', isBegin, page]);
  }
  override getLevelMapRandIndex() {
    // Any number but 0 will do, since 0 is the answer of a platform without a host.
    return 3;
  }
}

let time: SteppedClock;
let platform: Platform;
let host: DoubleHost;
let steps: string[];

beforeEach(() => {
  // The new clock is in place before the platform is made, so no time is taken from the clock of
  // the test before.
  clock.use((time = new SteppedClock()));
  PlatformConfig.isBMS = false;
  // The adapter is chosen before init, which builds the sdk from it; the cast a few lines below
  // relies on that.
  Platform.Adapter = DoubleHost;
  platform = new Platform();
  platform.init(ePlatformId.Android_CN);
  host = platform.sdk as DoubleHost;
  steps = [];
  vi.spyOn(Data, 'saveAllData').mockImplementation(() => void steps.push('screens saved'));
  GameData.instance = { saveData: () => steps.push('progress saved') } as unknown as GameData;
  // Both start at 50, a value that no test counts to, so a 0 later on shows that an ad has set
  // them back.
  Global.RewardAdContactFullAdTimer = Global.FullAdCD = 50;
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

/**
 * Lets the promise callbacks that are already waiting run. It uses the real event loop, so the
 * stepped clock stands still meanwhile.
 */
const settled = () => new Promise(setImmediate);

test('a watched video grants its reward, which is then saved', async () => {
  platform.showRewardVideoAd().then(() => steps.push('reward'));
  await settled();
  expect(steps).toEqual([]);
  host.endVideo(true);
  await settled();
  expect(Global.RewardAdContactFullAdTimer).toBe(0);
  // Saving waits for a timer, even if one of no length. That lets the caller's own callback hand
  // out the reward first; a save made at once would miss it.
  time.advance(0);
  expect(steps).toEqual(['reward', 'screens saved', 'progress saved']);
});

test('a closed video grants and saves nothing, and nobody has to catch it', async () => {
  platform.showRewardVideoAd();
  const video = platform.showRewardVideoAd().then(() => steps.push('reward'));
  host.endVideo(false);
  // The host rejects with an error, but the platform passes on a rejection without a reason.
  await expect(video).rejects.toBeUndefined();
  // A second is let go by to show that no save is waiting on the clock either.
  time.advance(1000);
  expect(steps).toEqual([]);
  expect(Global.RewardAdContactFullAdTimer).toBe(50);
});

test('with ads off every reward is granted at once, and the host shows nothing', async () => {
  platform.stopAllAd();
  platform.showRewardVideoAd().then(() => steps.push('reward'));
  platform.showFullAd();
  platform.hideBannerAd();
  await settled();
  time.advance(0);
  expect(steps).toEqual(['reward', 'screens saved', 'progress saved']);
  expect(host.calls).toEqual([['hide banner']]);
  // A full ad that is not shown must not start the wait for the next one, so the value stays at
  // 50.
  expect(Global.FullAdCD).toBe(50);

  // stopAllAd is a toggle: the second call turns ads on again, and the same two requests now reach
  // the host.
  platform.stopAllAd();
  platform.showRewardVideoAd();
  platform.showFullAd();
  expect(host.calls.slice(2)).toEqual([['video'], ['full']]);
  expect(Global.FullAdCD).toBe(0);
});

test('a page without ads has none to switch on', async () => {
  // With both flags off the toggle must not turn ads on, and a video request is granted without
  // asking the host.
  platform.hasAds = platform._canShowAd = false;
  platform.stopAllAd();
  await platform.showRewardVideoAd();
  expect(host.calls).toEqual([['hide banner']]);
});

test('banners wait for the server’s word, and vibration for the player’s', () => {
  platform.showBannerAd();
  platform.showBannerAd2();
  // With the switch at its default only one of the two requests gets through. A 0 in bannerAd lets
  // showBannerAd pass too.
  expect(host.calls).toEqual([['banner', undefined]]);
  platform.server.switchTable.bannerAd = 0;
  platform.showBannerAd();
  expect(host.calls).toHaveLength(2);

  platform.vibrate(true);
  platform.setting.isVibrate = false;
  platform.vibrate(true);
  expect(host.calls.slice(2)).toEqual([['vibrate', true]]);
});

// A row of the list is a type and its weight. Each list has a single row, so the draw is certain.
// Without a list, or with no weight in it, the platform falls back on its plain full ad, which
// sets FullAdCD to 0; a type that was drawn leaves the 50 alone, even when it is an interstitial.
test.each([
  ['no list', false, [['full']], 0],
  ['a list without weights', [[1, 0]], [['full']], 0],
  ['a splash', [[1, 5]], [['splash']], 50],
  ['a native banner', [[2, 100]], [['native', 2, true]], 50],
  ['an interstitial', [[3, 1]], [['full']], 50],
  ['a video that grants nothing', [[4, 1]], [['video']], 50],
  ['an unknown type', [[7, 1]], [], 50],
])('the ad strategy draws from %s', async (_what, list, calls, wait) => {
  vi.spyOn(platform.server, 'getSwitchFiled').mockReturnValue(list as SwitchValue | false);
  platform.showAdByBMSFiled('adType_endSceneTypeChange', true);
  expect(host.calls).toEqual(calls);
  expect(Global.FullAdCD).toBe(wait);
  // Nobody waits for a video that the strategy has drawn. Closing it and letting promises settle
  // would bring out a rejection that was left uncaught.
  host.endVideo(false);
  await settled();
});

test('other calls go to the host as they come', () => {
  platform.gameTimePageLog(true, 'start');
  expect(host.calls).toEqual([['page', true, 'start']]);
  expect(platform.getLevelMapRandIndex()).toBe(3);
  expect(platform.getIsAnzhuo()).toBe(true);
  expect(platform.getIsCN()).toBe(true);
  expect(platform.getIsIOS()).toBe(false);
});

test('an edition without a host plays on, and earns nothing from a host that isn’t there', async () => {
  Platform.Adapter = undefined;
  platform = new Platform();
  platform.init(ePlatformId.WEB_MR4);
  expect(platform.getLevelMapRandIndex()).toBe(0);
  platform.vibrate(true);
  platform.showFullAd();
  const granted = vi.fn();
  // Neither promise may resolve without a host, because callers pay out on that. The video rejects
  // instead, so that its caller can go on.
  platform.shareRecord().then(granted);
  platform.record(true).then(granted);
  await expect(platform.showRewardVideoAd().then(granted)).rejects.toBeUndefined();
  expect(granted).not.toHaveBeenCalled();
});

test('the server is asked only with permission, an address, and by an edition that has one', () => {
  // Each question needs its own platform, as the kind of server is settled in init. isChildren
  // tells the kinds apart: it is true only where the server is really asked. After the first case,
  // each of the others lacks just one of the three conditions.
  const ask = (isBMS: boolean, serverUrl: string, id: ePlatformId) => {
    Object.assign(PlatformConfig, { isBMS, serverUrl, platformId: id });
    const asking = new Platform();
    asking.init(id);
    return asking.server.isChildren;
  };
  expect(ask(true, 'http://localhost', ePlatformId.WEB_MR4)).toBe(true);
  expect(ask(false, 'http://localhost', ePlatformId.WEB_MR4)).toBe(false);
  expect(ask(true, '', ePlatformId.WEB_MR4)).toBe(false);
  expect(ask(true, 'http://localhost', ePlatformId.IOS_CN_KOVA)).toBe(false);
});

test('the game hears of the background and the return, and stands still between them', () => {
  const heard: string[] = [];
  const owner = { name: 'GameLaunch' };
  platform.registerOnShowEvent(() => heard.push('first'), owner);
  platform.registerOnShowEvent(() => heard.push('shown'), owner);
  platform.registerOnHideEvent(() => heard.push('hidden'), owner);
  // The first handler is called as soon as it is registered and not again. The second, of the same
  // owner, waits for the return.
  expect(heard).toEqual(['first']);
  device.hidden.send();
  expect(loop.paused).toBe(true);
  device.shown.send();
  expect(loop.paused).toBe(false);
  expect(heard).toEqual(['first', 'hidden', 'shown']);
});

test('a share counts after two seconds away', () => {
  const leave = (ms: number) => {
    device.hidden.send();
    time.advance(ms);
    device.shown.send();
  };
  const share = () => {
    host.shareSucFunc = () => steps.push('shared');
    host.shareFaiFunc = () => steps.push('given up');
  };
  // Moves the clock off zero, so that the moment of leaving is a time that cannot be taken for
  // none.
  time.advance(123);
  share();
  // The callbacks are set only once. After 1999 ms the failure is reported and its callback is
  // spent, so the 1000 ms add nothing. The callback for success is still there, and 2000 ms, the
  // bound itself, is enough to call it.
  leave(1999);
  leave(1000);
  leave(2000);
  expect(steps).toEqual(['given up', 'shared']);
});
