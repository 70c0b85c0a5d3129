/*
 * Runs logins, banners, rewarded videos and interstitials on the OPPO quick game host, with
 * listeners that turn the host's notices into results. A rewarded video is awaited, loaded, shown
 * and closed in that order, on one ad object that later requests reuse, while banners and
 * interstitials are made anew each time. A banner over a node needs its position converted from
 * canvas units to the host's pixels, with a scale fixed at construction.
 */
import { clock, type Node, type Size, screen } from '#engine';
import { answerOf, BANNER_HEIGHT, logError, noAnswer, type VideoClosed } from '../hostObjects';
import { type AdUnits, PlatformConfig } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';
import { type BannerAd, type NativeAd, outcomeOf, type VideoAd } from '../quickGames/host';
import { QuickGame, release } from '../quickGames/QuickGame';

const unit = (kind: keyof AdUnits) => ({ adUnitId: PlatformConfig.getAppConfig().adConfig[kind] ?? '' });

export class OPPO extends QuickGame {
  static readonly editions = [ePlatformId.OPPO];

  /** The host allows one interstitial in so many seconds. */
  private readonly insertVideoInterval = 60;
  /**
   * Minus infinity lets the first request pass the interval check.
   */
  private lastInsertVideoPlayTime = Number.NEGATIVE_INFINITY;
  private videoAd?: VideoAd;
  private readonly banners: BannerAd[] = [];
  private readonly _canvasH = screen.visible.height;
  private readonly _canvasToHostScale: number;

  constructor() {
    super();
    this.enabledDebug();
    this._canvasToHostScale = this.sdk.getSystemInfoSync().screenHeight / this._canvasH;
  }

  enabledDebug() {
    this.sdk.setEnableDebug({ enableDebug: false });
  }

  override async silentLogin() {
    const player = await answerOf<{ uid: string } | undefined>(answers => this.sdk.login(answers));
    return player?.uid ?? Promise.reject('the login data is null');
  }

  override async hasShortcutInstalled() {
    // If the shortcut exists the promise stays open; otherwise it resolves.
    if (await this.askForShortcut()) return noAnswer();
  }

  /** Each call makes a new banner: at the bottom, or over the node `place`. */
  override showBannerAd(place?: Node, onResult?: (isShown: boolean) => void) {
    if (!this.sdk.createBannerAd) return;
    const { windowWidth, windowHeight } = this.sdk.getSystemInfoSync();
    const over = place?.isValid ? this.topsOver(place) : undefined;
    const style = { top: over?.first ?? windowHeight - BANNER_HEIGHT, left: 0, width: windowWidth };
    const ad = this.sdk.createBannerAd({ ...unit('bannerAd'), style });
    this.banners.push(ad);

    // The size notice moves the banner from its provisional top to the final one, until the first
    // show notice removes this listener.
    const resized = ({ height }: Size) => void (ad.style.top = over?.edge ?? windowHeight - height);
    const answered = () => {
      ad.offError(failed);
      ad.offShow(shown);
    };
    const shown = () => {
      ad.offResize(resized);
      answered();
    };
    const failed = (error: unknown) => {
      console.log(JSON.stringify(error));
      onResult?.(false);
      answered();
    };
    ad.onResize(resized);
    ad.onError(failed);
    ad.onShow(shown);
    outcomeOf(ad.show()).then(() => onResult?.(true), logError);
  }

  /** A node's upper edge in the host's pixels, and the rough guess that serves until the banner has its size. */
  private topsOver(node: Node) {
    // With a canvas 1280 high and a scale of 0.5, a node at y 400, 200 high and anchored at its
    // middle, gets the edge (1280 - 400 - 100) * 0.5 = 390 and the first guess 290.
    const edge = (this._canvasH - node.toWorld().y - node.height * (1 - node.anchorY)) * this._canvasToHostScale;
    return { edge, first: edge - node.height / 2 };
  }

  override hideBannerAd() {
    // `splice` empties the list as it hands over the banners, so a second call destroys nothing
    // twice.
    for (const ad of this.banners.splice(0)) ad.destroy();
  }

  override showRewardVideo() {
    if (!this.sdk.createRewardedVideoAd) return noAnswer();
    const watched = this.awaitVideo();
    const ad = (this.videoAd ??= this.createVideo());
    // Removed before it is added, so that repeated requests leave one close listener on the reused
    // ad.
    ad.offClose(this.onVideoClosed);
    ad.onClose(this.onVideoClosed);
    outcomeOf(ad.load()).catch(this.failVideo);
    return watched;
  }

  private createVideo() {
    const ad = this.sdk.createRewardedVideoAd!(unit('rewardAd'));
    ad.onError(this.failVideo);
    // A load that finishes after the request has ended shows nothing.
    ad.onLoad(() => this.isVideoPending && outcomeOf(ad.show()).catch(this.failVideo));
    return ad;
  }

  /**
   * An arrow function in a field is one fixed reference, which `offClose` needs to find the
   * listener.
   */
  private readonly onVideoClosed = (notice?: VideoClosed) => this.endVideo(!!notice?.isEnded);

  protected override endVideo(isWatched: boolean) {
    this.videoAd?.offClose(this.onVideoClosed);
    super.endVideo(isWatched);
  }

  override showFullAd() {
    if (!this.sdk.createInsertAd) return;
    // A request 59 seconds after the last load is refused, one after 60 is allowed.
    if (clock.now() - this.lastInsertVideoPlayTime < this.insertVideoInterval * 1000) {
      return console.log('oppo小游戏平台60秒内不能重复去拉插屏广告');
    }
    const ad = this.sdk.createInsertAd(unit('fullAd'));
    const answered = () => {
      ad.offLoad(loaded);
      ad.offError(failed);
    };
    const loaded = () => {
      // The interval starts when an ad has loaded, so a failed load doesn't use up the turn.
      this.lastInsertVideoPlayTime = clock.now();
      answered();
      outcomeOf(ad.show()).catch(logError);
    };
    const failed = (error: unknown) => {
      logError(error);
      answered();
    };
    ad.onLoad(loaded);
    ad.onError(failed);
    outcomeOf(ad.load()).catch(logError);
  }

  protected nativeUnit() {
    return unit('nativeAd');
  }

  protected override onNativeAdFailed(ad: NativeAd) {
    release(ad);
  }
}
