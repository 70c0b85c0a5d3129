/*
 * Passes the game's requests for ads, analytics and system features on to the native Android app
 * through one bridge. Nearly every method is a single bridge call by name, with the ad units read
 * from the app configuration at that moment. Rewarded and full-screen ads go through bridge
 * methods of their own instead. The bridge also holds the `isRewardVideo` flag, which is cleared
 * from here.
 */
import { device } from '#engine';
import { BaseSDK } from '../BaseSDK';
import { PlatformConfig } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';
import { JSBridgeAnZhuo as bridge } from '../shells/JSBridgeAnZhuo';

/**
 * A function rather than a constant, so the configuration isn't needed until an ad is asked for.
 */
const units = () => PlatformConfig.getAppConfig().adConfig;

/** The Android shell. */
export class AnZhuo extends BaseSDK {
  static readonly editions = [
    ePlatformId.Android_EN,
    ePlatformId.Android_CN,
    ePlatformId.Android_Zijia,
    ePlatformId.Android_Zijia_PIRSU,
    ePlatformId.Android_Zijia_TELMO,
    ePlatformId.Android_Zijia_BRADE,
    ePlatformId.Android_XM_SOLIV,
    ePlatformId.Android_XM,
    ePlatformId.Android_KS,
    ePlatformId.Android_BRADE,
    ePlatformId.Android_SOLIV,
    ePlatformId.Android_SOLIV_RUK,
    ePlatformId.Android_FANDOR,
    ePlatformId.Android_TELMO_KS,
    ePlatformId.OPPO_Android,
    ePlatformId.OPPO_TEST,
    ePlatformId.OPPO_BRADE,
  ];

  static isHostThere() {
    // AppleIOS makes the same test, so this tells only that a shell exists; the edition lists tell
    // the two apart.
    return device.hasShell;
  }

  constructor() {
    super();
    this.name = 'AnZhuo';
    bridge.init();
    // The flag lives on the imported bridge, not on this object; each show event resets it,
    // whether or not a video has ended.
    this.registerOnShowEvent(() => void (bridge.isRewardVideo = false), this);
  }

  // ---- advertisements

  override showRewardVideo() {
    return bridge.showRewardVideo(units().rewardAd);
  }
  override loadRewardVideoAd() {
    bridge.call('loadRewardVideo', units().rewardAd);
  }
  override showBannerAd() {
    bridge.call('addBanner', units().bannerAd);
  }
  override hideBannerAd() {
    bridge.call('hideBanner');
  }
  override showFullAd() {
    bridge.showFullAd(units().fullAd);
  }
  override showSplashAd() {
    bridge.call('showSplashAd');
  }
  override showInsertBannerImg() {
    bridge.call('showInsertBannerImg');
  }
  override hideInsertBannerImg() {
    bridge.call('hideInsertBannerImg');
  }
  override showNativeAdvanceBigBanner(isMistakeClose: boolean) {
    bridge.call('showNativeAdvanceBigBanner', isMistakeClose);
  }
  override hideNativeAdvanceBigBanner() {
    bridge.call('hideNativeAdvanceBigBanner');
  }
  override showNativeAdvanceBannerType(type: number, isMistakeClose: boolean) {
    bridge.call('showNativeAdvanceBannerType', type, isMistakeClose);
  }

  // ---- analytics

  override gameLog(name: string, value: string | number) {
    // The shell gets text in every case: the number 3 goes over as '3'.
    bridge.call('sendMsg', name, `${value}`);
  }
  override gameLoginDayLog(day: number) {
    bridge.call('gameLoginDayLog', `${day}`);
  }
  override gameUserTypeLog(type: string) {
    bridge.call('gainUserType', type);
  }
  override gainDayTime(day: number) {
    bridge.call('gainDayTime', `${day}`);
  }
  override gainLanguage(code: string) {
    bridge.call('gainLanguage', code);
  }

  // ---- the shell

  override getLevelMapRandIndex() {
    // An undefined answer, or text that isn't a number, gives NaN, which becomes 0; '12' gives 12.
    const channel = Number(bridge.call('get_UMchannel')) || 0;
    console.log('get_UMchannel', channel);
    return channel;
  }
  override vibrate() {
    bridge.call('vibrate');
  }
  override gameComment() {
    bridge.call('onCommentBtn');
  }
  override showMoreGame() {
    bridge.call('jumpLeisureSubject');
  }
  override openPrivacyPolicy() {
    bridge.call('lookPrivacyPolicy');
  }
}
