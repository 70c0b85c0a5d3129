/*
 * Adapts the WeChat mini game host, leaving most of the ad work to the mini game base class.
 * Banners, rewarded videos and full ads are asked for only if the edition has a unit id for them.
 * Sharing is set up as soon as the adapter is constructed, without waiting for a login. Analytics
 * go to the host's `uma` object when there is one.
 */
import { GameUtils } from '../../frame/GameUtils';
import { BANNER_HEIGHT, hostObject } from '../hostObjects';
import { MiniGame, type Traits } from '../miniGames/MiniGame';
import { analytics } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';

/** The banner's share of the window's width. */
const WIDTH = 0.906;

export class WeChat extends MiniGame {
  static readonly editions = [ePlatformId.MiniGame_WeChat];
  static override readonly traits: Traits = {
    global: 'wx',
    banner: {
      // In a window 400 wide, the width is 362.4 and the left margin 18.8.
      options: ({ windowWidth, windowHeight }) => ({
        adIntervals: 30,
        style: { left: (windowWidth * (1 - WIDTH)) / 2, top: windowHeight - BANNER_HEIGHT, width: windowWidth * WIDTH },
      }),
      // The host's `realHeight` wins over the reported height: 105 in a window 700 high gives top
      // 595.
      place: ({ windowHeight }, { height }, { realHeight = height }) => ({ top: windowHeight - realHeight }),
      errors: { 1000: '后端错误调用失败', 1004: '无合适广告' },
    },
    video: { loadsFirst: true, hearsErrors: true },
    menus: ['shareAppMessage', 'shareTimeline'],
    shares: { menu: 'first', button: 'random' },
  };

  constructor() {
    super();
    console.log('微信 SDK');
    this.showShareMenu();
    this.onShareAppMessage();
    this.onShareTimeline();
  }

  onShareTimeline() {
    this.host.onShareTimeline?.(() => ({ title: '转发标题', imageUrl: '', query: '' }));
  }

  override showBannerAd() {
    if (this.unit('bannerAd').adUnitId) super.showBannerAd();
  }

  override showRewardVideo() {
    if (this.unit('rewardAd').adUnitId) return super.showRewardVideo();
    GameUtils.showText('暂未开通广告');
    // Rejects without a reason, so callers must be ready for an undefined error.
    return Promise.reject();
  }

  override showFullAd() {
    if (this.unit('fullAd').adUnitId) super.showFullAd();
  }

  override gameLog(name: string, text: string | number) {
    console.log('微信友盟打点', name, text);
    this.host.uma?.trackEvent(name, text);
  }

  // ---- fixed names; the game itself never calls them

  initUma() {
    const options = { appKey: analytics.appKey, useOpenid: false, autoGetOpenid: false, debug: false };
    // Does nothing where the global `uma` object is missing.
    hostObject<{ init(options: object): void }>('uma')?.init(options);
  }
}
