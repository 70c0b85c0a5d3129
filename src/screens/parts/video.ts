import { Platform } from '../../hosts/Platform';

/** Shows a rewarded video. A video that fails or is closed early grants nothing. */
export function watchVideo(reward: () => void, failed = () => {}) {
  Platform.instance.showRewardVideoAd().then(reward, failed);
}

/** A video whose reward can be had only once. After a failed video the offer stands again. */
export class VideoOffer {
  /** True while the video plays, and after it was watched. */
  isTaken = false;

  take(reward: () => void) {
    if (this.isTaken) return;
    this.isTaken = true;
    watchVideo(reward, () => void (this.isTaken = false));
  }
}
