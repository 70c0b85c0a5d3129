import { audio, loop } from '#engine';
import { logError, noAnswer, type VideoClosed } from '../hostObjects';
import type { AdUnit, MiniGameHost, VideoAd } from './host';

export interface VideoTraits {
  /** The host shows only what was loaded before. */
  loadsFirst?: boolean;
  /** The host may report a failure by an error notice alone. */
  hearsErrors?: boolean;
  /** The game loop stands still during the video, and not just the sound. */
  pausesGame?: boolean;
  /** A request while a video shows starts another; elsewhere it gets no answer. */
  mayOverlap?: boolean;
}

/** Rewarded videos, each with an ad object of its own. */
export class RewardVideo {
  private isShowReward = false;

  constructor(
    private readonly host: MiniGameHost,
    private readonly traits: VideoTraits,
  ) {}

  private get isAvailable() {
    return !!this.host.createRewardedVideoAd && (this.traits.mayOverlap || !this.isShowReward);
  }

  /** Resolves when the video was watched to its end. */
  async show(unit: AdUnit, onStarted: () => void) {
    if (!this.isAvailable) return noAnswer();
    const ad = this.create(unit);
    this.isShowReward = true;
    if (this.traits.pausesGame) loop.pause();
    audio.pauseAll();
    return this.play(ad, onStarted);
  }

  /** Touches neither sound nor loop, for another video may be running. Answers only when it fails. */
  async preload(unit: AdUnit) {
    if (this.isAvailable) await this.create(unit).load();
    return noAnswer();
  }

  private create(unit: AdUnit) {
    const ad = this.host.createRewardedVideoAd!(unit);
    if (ad) return ad;
    const error = new Error('the host gave no rewarded video');
    logError(error);
    throw error;
  }

  private play(ad: VideoAd, onStarted: () => void) {
    const { loadsFirst, hearsErrors, pausesGame } = this.traits;
    return new Promise<void>((resolve, reject) => {
      let isOver = false;
      const end = (isWatched: boolean) => {
        // a host may report one failure twice, and by then the next video may be running
        if (isOver) return;
        isOver = true;
        ad.offClose(closed);
        if (hearsErrors) ad.offError?.(failed);
        this.isShowReward = false;
        if (pausesGame) loop.resume();
        audio.resumeAll();
        isWatched ? resolve() : reject();
      };
      // old hosts send no record, and their videos can't be closed early
      const closed = (notice?: VideoClosed) => end(!notice || !!notice.isEnded);
      const failed = (error: unknown) => {
        logError(error);
        end(false);
      };
      ad.onClose(closed);
      if (hearsErrors) ad.onError(failed);
      const shown = loadsFirst ? ad.load().then(() => isOver || ad.show()) : ad.show();
      shown.then(() => isOver || onStarted(), failed);
    });
  }
}
