import { device } from '#engine';
import { BaseSDK } from '../BaseSDK';
import { PlatformConfig } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';
import { JSBridgeAnZhuo as bridge } from '../shells/JSBridgeAnZhuo';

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
    return device.hasShell;
  }

  constructor() {
    super();
    this.name = 'AnZhuo';
    bridge.init();
    this.registerOnShowEvent(() => void (bridge.isRewardVideo = false), this);
  }

  // ---- advertisements

  showRewardVideo() {
    return bridge.showRewardVideo(units().rewardAd);
  }
  loadRewardVideoAd() {
    bridge.call('loadRewardVideo', units().rewardAd);
  }
  showBannerAd() {
    bridge.call('addBanner', units().bannerAd);
  }
  hideBannerAd() {
    bridge.call('hideBanner');
  }
  showFullAd() {
    bridge.showFullAd(units().fullAd);
  }
  showSplashAd() {
    bridge.call('showSplashAd');
  }
  showInsertBannerImg() {
    bridge.call('showInsertBannerImg');
  }
  hideInsertBannerImg() {
    bridge.call('hideInsertBannerImg');
  }
  showNativeAdvanceBigBanner(isMistakeClose: boolean) {
    bridge.call('showNativeAdvanceBigBanner', isMistakeClose);
  }
  hideNativeAdvanceBigBanner() {
    bridge.call('hideNativeAdvanceBigBanner');
  }
  showNativeAdvanceBannerType(type: number, isMistakeClose: boolean) {
    bridge.call('showNativeAdvanceBannerType', type, isMistakeClose);
  }

  // ---- analytics

  gameLog(name: string, value: string | number) {
    bridge.call('sendMsg', name, `${value}`);
  }
  gameLoginDayLog(day: number) {
    bridge.call('gameLoginDayLog', `${day}`);
  }
  gameUserTypeLog(type: string) {
    bridge.call('gainUserType', type);
  }
  gainDayTime(day: number) {
    bridge.call('gainDayTime', `${day}`);
  }
  gainLanguage(code: string) {
    bridge.call('gainLanguage', code);
  }

  // ---- the shell

  getLevelMapRandIndex() {
    const channel = Number(bridge.call('get_UMchannel')) || 0;
    console.log('get_UMchannel', channel);
    return channel;
  }
  vibrate() {
    bridge.call('vibrate');
  }
  gameComment() {
    bridge.call('onCommentBtn');
  }
  showMoreGame() {
    bridge.call('jumpLeisureSubject');
  }
  openPrivacyPolicy() {
    bridge.call('lookPrivacyPolicy');
  }
}
