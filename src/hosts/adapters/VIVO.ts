/*
 * Runs banners, rewarded videos and interstitials on the vivo quick game host, keeping at most one
 * current object for each of the three. A rewarded video can start from two sides, the player's
 * request or the host's load notice, so two flags and the pending state decide when it really
 * plays. An event asks for silence before the video, and another brings back the earlier state
 * when the pending request ends.
 */
import type { Node } from '#engine';
import { hostObject, logError, noAnswer } from '../hostObjects';
import { vivoPositions } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';
import { type BannerAd, type InterstitialAd, outcomeOf, type VideoAd } from '../quickGames/host';
import { QuickGame } from '../quickGames/QuickGame';

/** After this error an interstitial can't be loaded again. */
const BROKEN = 1003;

export class VIVO extends QuickGame {
  static readonly editions = [ePlatformId.VIVO];

  private _banner?: BannerAd;
  private _insert?: InterstitialAd;
  private _rewardAds?: VideoAd;
  /** The host loads the next video by itself, so one may be ready before it is asked for. */
  private _rewardHasLoad = false;
  private _rewardHasShow = false;
  /** Whether the game was muted before the video. */
  private _isMute = false;

  override async hasShortcutInstalled() {
    const isInstalled = await this.askForShortcut().catch(error => {
      console.log('获取创建信息失败');
      throw error;
    });
    // An installed shortcut rejects without a reason; otherwise the promise resolves.
    if (isInstalled) return Promise.reject();
  }

  /** One banner, where the host puts it. */
  override showBannerAd(_place?: Node, onResult?: (isShown: boolean) => void) {
    // While a banner exists, a further call does nothing and `onResult` isn't called.
    if (!this.sdk.createBannerAd || this._banner) return;
    this._banner = this.sdk.createBannerAd({ posId: vivoPositions.bannerID, style: {} });
    this._banner.onError(logError);
    outcomeOf(this._banner.show()).then(
      () => onResult?.(true),
      () => onResult?.(false),
    );
  }

  override hideBannerAd() {
    this._banner?.destroy();
    this._banner = undefined;
  }

  override showRewardVideo() {
    // The state has to be read before the event below asks for silence.
    this._isMute = !!hostObject('isMute');
    this.emit('setMute', true);
    if (!this.sdk.createRewardedVideoAd) return noAnswer();
    const watched = this.awaitVideo();
    this._rewardHasShow = false;
    const ad = (this._rewardAds ??= this.createVideo());
    this._rewardHasLoad ? this.playVideo(ad) : outcomeOf(ad.load()).catch(this.failVideo);
    return watched;
  }

  private createVideo() {
    const ad = this.sdk.createRewardedVideoAd!({ posId: vivoPositions.rewardID });
    // This notice also comes for videos that the host loads unasked; then only the flag is set,
    // since `playVideo` finds no pending request.
    ad.onLoad(() => {
      this._rewardHasLoad = true;
      this.playVideo(ad);
    });
    ad.onClose(notice => this.endVideo(!!notice?.isEnded));
    ad.onError(error => {
      this._rewardHasLoad = false;
      this.failVideo(error);
    });
    return ad;
  }

  private playVideo(ad: VideoAd) {
    if (this._rewardHasShow || !this.isVideoPending) return;
    this._rewardHasShow = true;
    outcomeOf(ad.show()).catch(this.failVideo);
  }

  protected override endVideo(isWatched: boolean) {
    // Cleared before the check, so that a close notice without a pending request still marks the
    // video as gone.
    this._rewardHasLoad = false;
    if (!this.isVideoPending) return;
    super.endVideo(isWatched);
    this.emit('setMute', this._isMute);
  }

  override showFullAd() {
    if (!this.sdk.createInterstitialAd || !vivoPositions.insertID) return;
    // a new one loads by itself; either way its load notice shows it
    if (this._insert) outcomeOf(this._insert.load()).catch(logError);
    else this._insert = this.createInsert();
  }

  private createInsert() {
    const ad = this.sdk.createInterstitialAd!({ posId: vivoPositions.insertID });
    const drop = () => {
      ad.destroy();
      this._insert = undefined;
    };
    // `showFullAd` stores the ad after this method returns, so a notice before that would show
    // nothing.
    ad.onLoad(() => outcomeOf(this._insert?.show()).catch(logError));
    ad.onClose(drop);
    ad.onError(error => {
      logError(error);
      // Other errors keep the ad, and the next request loads it again.
      if (error.errCode === BROKEN) drop();
    });
    return ad;
  }

  protected nativeUnit() {
    return { posId: vivoPositions.nativeID };
  }

  // ---- fixed names; the game itself never calls them

  getInstance() {
    return this.sdk;
  }
}
