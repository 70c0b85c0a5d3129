import type { Size } from '#engine';
import { type AdError, type BannerStyle, logError, type SystemInfo } from '../hostObjects';
import type { AdUnit, BannerAd, BannerOptions, MiniGameHost } from './host';

export interface BannerTraits {
  options(info: SystemInfo): BannerOptions;
  /** Where it goes once the host has told its size. */
  place(info: SystemInfo, size: Size, style: BannerStyle): BannerStyle;
  /** What error codes mean, for the console. */
  errors?: Record<number, string>;
  /** An error ends the banner, and the next request makes a new one. */
  isDroppedOnError?: boolean;
}

export const bottomCentre = (room: Size, { width, height }: Size) => ({
  top: room.height - height,
  left: (room.width - width) / 2,
});

export const bottomOfWindow = ({ windowWidth: width, windowHeight: height }: SystemInfo, size: Size) =>
  bottomCentre({ width, height }, size);

/** The one banner of the run. It stays until every screen that asked for it has released it. */
export class Banner {
  private _showBannerNum = 0;
  private _bannerAd?: BannerAd;

  constructor(
    private readonly host: MiniGameHost,
    private readonly traits: BannerTraits,
  ) {}

  request(unit: AdUnit) {
    if (!this.host.createBannerAd) return;
    this._showBannerNum++;
    if (!this._bannerAd) this.create(unit);
    else if (this._showBannerNum === 1) this.show();
  }

  release() {
    this.countDown();
    if (!this._showBannerNum) this._bannerAd?.hide();
  }

  private create(unit: AdUnit) {
    const info = this.host.getSystemInfoSync();
    const ad = (this._bannerAd = this.host.createBannerAd!({ ...unit, ...this.traits.options(info) }));
    ad.onResize(size => Object.assign(ad.style, this.traits.place(info, size, ad.style)));
    ad.onLoad(() => this._showBannerNum > 0 && this.show());
    ad.onError(error => this.onError(ad, error));
  }

  private show() {
    this._bannerAd?.show().catch(() => this.countDown());
  }

  private countDown() {
    this._showBannerNum = Math.max(0, this._showBannerNum - 1);
  }

  private onError(ad: BannerAd, error: AdError) {
    logError(error);
    const meaning = this.traits.errors?.[error.errCode ?? 0];
    if (meaning) console.log(meaning);
    if (!this.traits.isDroppedOnError || ad !== this._bannerAd) return;
    this._showBannerNum = 0;
    this._bannerAd = undefined;
    ad.destroy();
  }
}
