/*
 * Imitates the `qg` runtime of two makers, which differ in the name of one ad kind and in the
 * extra methods.
 */
import { Runtime, type VideoEnd } from './Double';

export class QuickGameDouble extends Runtime {
  constructor(maker: 'oppo' | 'vivo') {
    super('qg');
    this.offerAds('BannerAd', 'RewardedVideoAd', 'NativeAd', maker === 'oppo' ? 'InsertAd' : 'InterstitialAd');
    this.offerAnswer('hasShortcutInstalled', false);
    this.offerAnswer('installShortcut');
    if (maker === 'vivo') return;
    this.offer('setEnableDebug');
    this.offerAnswer('login', { uid: 'uid1' });
  }

  override startVideo() {
    // The game has to have shown the video by the time `endVideo` closes it, or `closeVideo`
    // throws.
    this.last('RewardedVideoAd').fire('Load');
  }

  endVideo(how: VideoEnd) {
    if (how === 'failed') this.last('RewardedVideoAd').fire('Error', { errCode: 1 });
    else this.closeVideo(how === 'whole');
  }
}
