import type { Node } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import { BaseSDK, type NativeAdRequest } from '../BaseSDK';
import { answerOf, logError, noAnswer } from '../hostObjects';
import { type AdItem, type AdUnit, type NativeAd, outcomeOf, quickGame } from './host';
import { drawNativeAd, eraseNativeAd } from './nativeAdCard';

export const release = (ad: NativeAd) => (ad.destroy ? ad.destroy() : ad.destory?.());

/** What the adapters of the quick-game runtimes share: native ads, the desktop shortcut, and one video at a time. */
export abstract class QuickGame extends BaseSDK {
  static isHostThere() {
    return !!quickGame();
  }

  protected readonly sdk = quickGame()!;
  /** The native ads on the screen, the newest last. */
  private _nativeAds: { ads: NativeAd; container: Node }[] = [];
  /** These settle the latest request for a video, until it is answered. */
  private succFunc?: () => void;
  private failFunc?: () => void;

  // ---- rewarded videos

  /** Takes the place of an earlier request, which then gets no answer. */
  protected awaitVideo() {
    return new Promise<void>((resolve, reject) => {
      this.succFunc = resolve;
      this.failFunc = reject;
    });
  }

  protected get isVideoPending() {
    return !!this.succFunc;
  }

  protected endVideo(isWatched: boolean) {
    const settle = isWatched ? this.succFunc : this.failFunc;
    this.succFunc = this.failFunc = undefined;
    settle?.();
  }

  /** A failure may come as a notice, as a rejection or as both: the player hears of it once. */
  protected readonly failVideo = (error: unknown) => {
    logError(error);
    if (!this.isVideoPending) return;
    GameUtils.showText('广告未加载，请稍后再试！');
    this.endVideo(false);
  };

  // ---- native ads

  protected abstract nativeUnit(): AdUnit;
  protected onNativeAdFailed(_ad: NativeAd) {}

  override showNativeAds(request: NativeAdRequest, onResult: (outcome: 0 | 1) => void) {
    const ad = this.sdk.createNativeAd?.(this.nativeUnit());
    if (!ad) return onResult(1);
    const { container } = request;
    const entry = { ads: ad, container };
    container.opacity = 255;
    this._nativeAds.push(entry);

    const answer = (outcome: 0 | 1) => {
      ad.offLoad(loaded);
      ad.offError(failed);
      onResult(outcome);
    };
    const loaded = (notice?: { adList?: AdItem[] }) => {
      const item = notice?.adList?.[0];
      if (item && container.isValid && container.opacity > 0) this.showNativeAd(item, ad, request);
      answer(0);
    };
    const failed = (error: unknown) => {
      logError(error);
      eraseNativeAd(container);
      this._nativeAds = this._nativeAds.filter(other => other !== entry);
      this.onNativeAdFailed(ad);
      answer(1);
    };
    ad.onLoad(loaded);
    ad.onError(failed);
    outcomeOf(ad.load()).catch(logError);
  }

  private showNativeAd(item: AdItem, ad: NativeAd, request: NativeAdRequest) {
    ad.reportAdShow({ adId: item.adId });
    if (request.type === 0) this.showNativeBanner(item, ad, request);
    else if (request.type === 1) this.showNativeInsert(item, ad, request);
    else this.showNativeIcon(item, ad, request);
  }

  protected showNativeBanner(item: AdItem, ad: NativeAd, request: NativeAdRequest) {
    drawNativeAd(item, request, this.tapsOn(item, ad));
  }

  /** The panel's container makes it larger than a banner. */
  protected showNativeInsert(item: AdItem, ad: NativeAd, request: NativeAdRequest) {
    drawNativeAd(item, request, this.tapsOn(item, ad));
  }

  protected showNativeIcon(item: AdItem, ad: NativeAd, request: NativeAdRequest) {
    drawNativeAd(item, request, this.tapsOn(item, ad), { isIcon: true });
  }

  private tapsOn({ adId }: AdItem, ad: NativeAd) {
    return { clicked: () => ad.reportAdClick({ adId }), closed: () => this.hideNativeAds() };
  }

  /** Hides the newest native ad, and with it its panel. */
  hideNativeAds() {
    const newest = this._nativeAds.pop();
    if (!newest) return;
    eraseNativeAd(newest.container);
    release(newest.ads);
    console.log('抛事件关闭原生banner');
    this.emit('hideNativeAds');
  }

  // ---- the desktop

  /** Whether the game's shortcut is on the desktop. */
  protected askForShortcut() {
    const { sdk } = this;
    return sdk.hasShortcutInstalled ? answerOf(answers => sdk.hasShortcutInstalled!(answers)) : noAnswer();
  }
}
