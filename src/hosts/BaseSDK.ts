import { clock, device, loop, type Node } from '../engine';
import { EventSystem } from '../frame/EventSystem';
import { LogUtils } from '../frame/log/LogUtils';
import { noAnswer } from './hostObjects';

type Callback = (argument?: unknown) => void;
interface Owner {
  name: string;
}

export interface NativeAdRequest {
  /** 0 a banner, 1 an interstitial, anything else an icon. */
  type: number;
  container: Node;
  isMistakeClose: boolean;
}

/** After this many seconds in the background, a share sheet was used and not just closed. */
const SHARE_SECONDS = 2;

/**
 * What a host can do for the game, and the adapter of the editions without a host. An adapter overrides what its
 * host offers. The constructor calls `registerEvent` before a subclass has its own fields.
 */
export class BaseSDK extends EventSystem {
  onShowEventCallBacks = new Map<string, Callback>();
  onHideEventCallBacks = new Map<string, Callback>();
  isInitRecord = false;
  /** The host has a share sheet. */
  readonly canShare: boolean = false;
  /** When the app last went to the background, and how long it stayed there, in seconds. */
  shareHideTime = 0;
  shareTimeDelt = 0;
  /** The next return from the background runs one of these, once: the share is done, or it was given up. */
  shareSucFunc: Callback | null = () => {};
  shareFaiFunc: Callback | null = () => {};

  constructor() {
    super();
    this.registerEvent();
  }

  /** Hears of the background and the return from it, for the whole run. */
  registerEvent() {
    device.shown.on(argument => {
      this._runEvent('onshow', argument);
      loop.resume();
    });
    device.hidden.on(argument => {
      this._runEvent('onhide', argument);
      LogUtils.log('切后台-----------------》》》》》');
      loop.pause();
    });
  }

  _runEvent(kind: string, argument?: unknown) {
    if (kind === 'onshow') {
      // to the millisecond, or else two seconds may come out as a little less
      this.shareTimeDelt = Math.round(clock.now() - this.shareHideTime * 1000) / 1000;
      for (const callback of this.onShowEventCallBacks.values()) callback(argument);
      this.settleShare();
    } else if (kind === 'onhide') {
      this.shareHideTime = clock.now() / 1000;
      for (const callback of this.onHideEventCallBacks.values()) callback(argument);
    }
  }

  private settleShare() {
    const outcome = this.shareTimeDelt >= SHARE_SECONDS ? 'shareSucFunc' : 'shareFaiFunc';
    const settle = this[outcome];
    this[outcome] = null;
    settle?.();
  }

  /** Runs on every return to the foreground, and at once when the owner had no callback yet. */
  registerOnShowEvent(callback: Callback, owner: Owner) {
    if (!this.onShowEventCallBacks.has(owner.name)) callback();
    this.onShowEventCallBacks.set(owner.name, callback);
  }

  registerOnHideEvent(callback: Callback, owner: Owner) {
    this.onHideEventCallBacks.set(owner.name, callback);
  }

  // players: sharing, login, recording

  showShareMenu() {}
  /** Sets up what the host's own share button sends. */
  onShareAppMessage() {}
  /** Resolves when the share counts as done. */
  shareAppMessage(): Promise<unknown> {
    return noAnswer();
  }
  /** Starts a recording of the screen, or stops it and gives the video's path, if it is long enough to keep. */
  record(_start: boolean): Promise<string | undefined> {
    return noAnswer();
  }
  /** Resolves when the video was shared; without a path it is the last recording. */
  shareRecord(_path?: string): Promise<unknown> {
    return noAnswer();
  }
  /** Resolves when the shortcut is not on the desktop yet. */
  hasShortcutInstalled(): Promise<unknown> {
    return noAnswer();
  }

  // advertisements

  loadRewardVideoAd() {}
  /** Resolves when the video was watched to its end, and rejects otherwise. */
  showRewardVideo(): Promise<unknown> {
    return Promise.reject();
  }
  /** `onResult` gets whether the banner showed. */
  showBannerAd(_place?: Node, _onResult?: (isShown: boolean) => void) {}
  hideBannerAd() {}
  showFullAd() {}
  showSplashAd() {}
  showInsertBannerImg() {}
  showNativeAdvanceBigBanner(_isMistakeClose: boolean) {}
  hideNativeAdvanceBigBanner() {}
  /** There are types 1 to 3. */
  showNativeAdvanceBannerType(_type: number, _isMistakeClose: boolean) {}
  /** `onResult` gets 0 when the ad is shown and 1 when it failed. */
  showNativeAds(_request: NativeAdRequest, _onResult: (outcome: 0 | 1) => void) {}

  // analytics

  gameLog(_name: string, _value: string | number) {}
  authorizeTrack(_value: number) {}
  gameTimePageLog(_isBegin: boolean, _page: string) {}
  gameLevelLog(_level: number) {}
  gameLoginDayLog(_day: number) {}
  gameUserTypeLog(_type: string) {}
  gainDayTime(_day: number) {}
  gainLanguage(_code: string) {}

  // the shell

  vibrate(_isStrong?: boolean) {}
  /** Which of the main mode's level tables the shell's channel plays. */
  getLevelMapRandIndex() {
    return 0;
  }
  gameComment() {}
  showMoreGame() {}
  openPrivacyPolicy() {}

  // ---- fixed names; the game itself never calls them

  hideShareMenu() {}
  silentLogin(): Promise<unknown> {
    return noAnswer();
  }
  authLogin(): Promise<unknown> {
    return noAnswer();
  }
  getUserInfo(): Promise<unknown> {
    return noAnswer();
  }
  saveLocalGuestKey(_key: string) {}
  showOpenAd() {}
  showBoxAd(_flag = false): Promise<unknown> {
    return noAnswer();
  }
  hideInsertBannerImg() {}
  hideNativeAdvanceBannerType(_type: number) {}
}
