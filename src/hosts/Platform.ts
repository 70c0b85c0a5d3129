import { GameData } from '../data/GameData';
import { clock, type Node } from '../engine';
import { Global } from '../frame/Global';
import { getWeightIndex } from '../frame/game_utils';
import { setHost } from '../frame/host';
import { LogUtils } from '../frame/log/LogUtils';
import { Data } from '../frame/view/Data';
import type { Adapter } from './Adapter';
import { BaseSDK } from './BaseSDK';
import { BaseServer } from './BaseServer';
import { HostCalls } from './HostCalls';
import { PlatformConfig } from './PlatformConfig';
import { ePlatformId, eServerId } from './PlatformDefine';
import { Pravel } from './Pravel';

/** What the player allows the host to do. */
class PlatformSetting {
  isVibrate = true;
}

/**
 * The one door to the host: its ads, sharing, recording, analytics and vibration, and the switch table.
 * It reads the edition when it is created, so nothing may touch `instance` before the launch has set that.
 */
export class Platform extends HostCalls {
  /** Of the edition that was built; the web has none. */
  static Adapter?: Adapter;
  private static only?: Platform;
  static get instance() {
    return (Platform.only ??= new Platform());
  }

  platformId?: ePlatformId;
  hasHost = false;
  // it goes on listening when `init` puts another in its place: that is how every host pauses in the background
  _sdk = new BaseSDK();
  serverId = PlatformConfig.getAppConfig().server;
  server = new BaseServer();
  /** With ads off, every reward is granted without a video. */
  _canShowAd = true;
  /** False on a page that has no ads to switch on. */
  hasAds = true;
  setting = new PlatformSetting();
  pid = ePlatformId;

  constructor() {
    super();
    setHost(this);
  }

  get sdk() {
    return this._sdk;
  }

  init(id: ePlatformId) {
    this.platformId = PlatformConfig.platformId = id;
    const { Adapter } = Platform;
    this.hasHost = !!Adapter?.isHostThere();
    if (this.hasHost) this._sdk = new Adapter!();
    else if (Adapter) console.warn(`No host for the edition ${ePlatformId[id]}: the game plays without one.`);
    const mayAsk = PlatformConfig.isBMS && PlatformConfig.serverUrl !== '';
    if (mayAsk && this.serverId === eServerId.Pravel) this.server = new Pravel();
  }

  /** Resolves when the player has earned the reward. A video that fails or is closed early rejects: handle it. */
  showRewardVideoAd(): Promise<void> {
    const watched = this._canShowAd ? this.sdk.showRewardVideo() : undefined;
    const earned = new Promise<void>((resolve, reject) => {
      const succeed = () => {
        resolve();
        Global.RewardAdContactFullAdTimer = 0;
        // by then the caller has granted the reward
        clock.after(0, saveReward);
      };
      watched ? watched.then(succeed, () => reject()) : succeed();
    });
    // nobody has to care about a video that was closed
    earned.catch(() => {});
    return earned;
  }

  showBannerAd() {
    if (this._canShowAd && !this.server.getSwitchNumberFiled('bannerAd')) this.sdk.showBannerAd();
  }

  /** In the place of a native ad that failed, whatever the switches say. */
  showBannerAd2(place?: Node) {
    LogUtils.log('showBannerAd2222--------');
    this.sdk.showBannerAd(place);
  }

  hideBannerAd() {
    if (this._canShowAd) this.sdk.hideBannerAd();
  }

  showFullAd() {
    if (!this._canShowAd) return;
    this.sdk.showFullAd();
    Global.FullAdCD = 0;
  }

  /** Switches ads off, and the next time on again. */
  stopAllAd() {
    this.sdk.hideBannerAd();
    this._canShowAd = this.hasAds && !this._canShowAd;
  }

  vibrate(isStrong?: boolean) {
    if (this.setting.isVibrate) this.sdk.vibrate(isStrong);
  }

  showAdByType(type: number, isMistakeClose = false) {
    if (type === 1) this.sdk.showSplashAd();
    if (type === 2) this.sdk.showNativeAdvanceBannerType(2, isMistakeClose);
    if (type === 3) this.sdk.showFullAd();
    if (type === 4) this.sdk.showRewardVideo().catch(() => {});
  }

  /** Draws from a switch that holds pairs of ad type and weight; without such a list it is an interstitial. */
  showAdByBMSFiled(key: string, isMistakeClose = false) {
    const ads = this.server.getSwitchFiled(key) as [type: number, weight: number][] | false;
    if (!Array.isArray(ads)) return this.showFullAd();
    const index = getWeightIndex(ads, ([, weight]) => weight);
    const [type] = ads[index] ?? [0];
    index === -1 ? this.showFullAd() : this.showAdByType(type, isMistakeClose);
    LogUtils.log(`根据策略显示广告 ==> index: ${index} 类型: ${type}`);
  }

  getIsWeChat() {
    return this.platformId === ePlatformId.MiniGame_WeChat;
  }
  getIsByteDance() {
    return this.platformId === ePlatformId.MiniGame_ByteDance;
  }
  /** The quick game only, not the Android apps with the OPPO layout. */
  getIsOppo() {
    return this.platformId === ePlatformId.OPPO;
  }
  getIsVivo() {
    return this.platformId === ePlatformId.VIVO;
  }
  getIsAnzhuo() {
    return this.platformId === ePlatformId.Android_EN || this.platformId === ePlatformId.Android_CN;
  }

  // ---- fixed names; the game itself never calls them

  getAppName() {
    return PlatformConfig.getAppConfig().appName;
  }
  getIsQQ() {
    return this.platformId === ePlatformId.MiniGame_QQ;
  }
  getIsIOS() {
    return this.platformId === ePlatformId.IOS_CN || this.platformId === ePlatformId.IOS_EN;
  }
  getIsCN() {
    return this.platformId === ePlatformId.IOS_CN || this.platformId === ePlatformId.Android_CN;
  }
  getIsKs() {
    return false;
  }
  getIsUC() {
    return false;
  }
  getIsXiaomiQuick() {
    return false;
  }
}

function saveReward() {
  LogUtils.log('[Platform] --> 视频播放成功');
  Data.saveAllData();
  GameData.instance.saveData();
}
