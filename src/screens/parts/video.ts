import { Platform } from '../../hosts/Platform';

/** Shows a rewarded video. A video that fails or is closed early grants nothing. */
export function watchVideo(reward: () => void, failed = () => {}) {
  Platform.instance.showRewardVideoAd().then(reward, failed);
}

/**
 * A reward that is paid once, for a video unless told otherwise. Hosts may never answer, or late: every tap asks anew,
 * and the first answer pays.
 */
export class Offer {
  private isPaid = false;

  take(reward: () => void, ask: () => Promise<unknown> = () => Platform.instance.showRewardVideoAd()) {
    if (this.isPaid) return;
    const pay = () => {
      if (this.isPaid) return;
      this.isPaid = true;
      reward();
    };
    ask().then(pay, () => {});
  }
}
