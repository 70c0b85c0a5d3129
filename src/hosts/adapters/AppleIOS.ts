/*
 * Passes the game's requests for ads, analytics and system features on to the native iOS app. Each
 * method names a native method for the bridge to call, and the colons in a name follow the
 * Objective-C style, one for each argument. No ad units are passed from here. As on Android, a
 * show event clears the bridge's `isRewardVideo` flag.
 */
import { device } from '#engine';
import { BaseSDK } from '../BaseSDK';
import { ePlatformId } from '../PlatformDefine';
import { JSBridgeAppleIOS as bridge } from '../shells/JSBridgeAppleIOS';

/** The analytics count all later days as this one. */
const LAST_DAY = 7;

const log = (what: string, value: unknown) => console.log(`%c [GameLog] ${what} ${value}}`, 'color:#F500FF');

/** The iOS shell. */
export class AppleIOS extends BaseSDK {
  static readonly editions = [
    ePlatformId.IOS_EN,
    ePlatformId.IOS_CN,
    ePlatformId.IOS_CN_KOVA,
    ePlatformId.FablewickIOS,
  ];

  static isHostThere() {
    return device.hasShell;
  }

  constructor() {
    super();
    this.name = 'AppleIOS';
    bridge.init();
    this.registerOnShowEvent(() => void (bridge.isRewardVideo = false), this);
  }

  // ---- advertisements

  override showRewardVideo() {
    return bridge.showRewardVideo();
  }
  override showBannerAd() {
    bridge.call('showBanner');
  }
  override hideBannerAd() {
    bridge.call('hiddenBanner');
  }
  override showFullAd() {
    bridge.call('fullscreenAds');
  }

  // ---- analytics

  override gameLog(name: string, value: string | number) {
    // Two colons, two arguments; the value goes over as text, so 5 becomes '5'.
    bridge.call('customTrackerWithName:andDictString:', name, `${value}`);
  }
  override authorizeTrack(value: number) {
    bridge.call('gainGameState:', `${value}`);
  }
  override gameTimePageLog(isBegin: boolean, page: string) {
    bridge.call(isBegin ? 'beginLogPageView:' : 'endLogPageView:', page);
  }
  override gameLevelLog(level: number) {
    // The level stays a number here, while the day counts go over as text.
    bridge.call('setupUserLevelId:', level);
  }
  override gameLoginDayLog(day: number) {
    log('登录天数打点', day);
    bridge.call('jsdayNum:', `${day}`);
  }
  override gameUserTypeLog(type: string) {
    log('是否新用户打点', type);
    bridge.call('gainUserType:', type);
  }
  override gainDayTime(day: number) {
    // Day 3 is sent as 'day3', and day 12 as 'day7'.
    bridge.call('gainDayTime:', `day${Math.min(day, LAST_DAY)}`);
  }
  override gainLanguage(code: string) {
    bridge.call('gainLanguage:', code);
  }

  // ---- the shell

  override getLevelMapRandIndex() {
    // An undefined or non-numeric answer counts as 0.
    return Number(bridge.call('get_UMchannel')) || 0;
  }
  override vibrate(isStrong?: boolean) {
    // Leaving the argument out picks the same call as false.
    bridge.call(isStrong ? 'ddd3' : 'ddd2');
  }
  override gameComment() {
    bridge.call('onCommentBtn');
  }
}
