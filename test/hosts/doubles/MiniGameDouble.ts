/*
 * Imitates the mini-game runtimes, with the global's name deciding which methods, ads and notices
 * the game finds. Calls are recorded by the base classes, and recordings end on the clock passed
 * in as `after`.
 */
import { Runtime, Thing, type VideoEnd } from './Double';

/** How a double waits: on the test's clock, or on a page's. */
export type After = (ms: number, call: () => void) => { stop(): void };

class RecorderDouble extends Thing {
  private running?: { stop(): void };
  private clips = 0;

  constructor(after: After) {
    super();
    this.offerNotices('Start', 'Stop', 'Pause', 'Resume', 'Error');
    this.offer('start', ({ duration }: { duration: number }) => {
      // `duration` is in seconds and `after` takes milliseconds, so 15 becomes 15,000.
      this.running = after(duration * 1000, () => this.end());
      this.fire('Start');
    });
    this.offer('stop', () => this.end());
  }

  /**
   * Reached by the timer and by the game's `stop`. Clearing `running` before `Stop` is fired makes
   * a recording end once, and a `stop` without a recording does nothing.
   */
  private end() {
    if (!this.running) return;
    this.running.stop();
    this.running = undefined;
    this.fire('Stop', { videoPath: `clip${++this.clips}` });
  }
}

export class MiniGameDouble extends Runtime {
  readonly recorder: RecorderDouble;

  constructor(global: 'wx' | 'qq' | 'tt' | 'ks' | 'swan', after: After) {
    super(global);
    this.recorder = new RecorderDouble(after);
    this.offerNotices('Show', 'Hide', 'ShareAppMessage');
    this.offerAds('BannerAd', 'RewardedVideoAd', 'InterstitialAd');
    for (const name of ['showShareMenu', 'hideShareMenu']) this.offer(name);
    for (const name of ['shareAppMessage', 'authorize', 'openSetting']) this.offerAnswer(name);
    this.offerAnswer('login', { code: 'code1' });
    this.offerAnswer('getSetting', { authSetting: {} });
    this.offerAnswer('getUserInfo', { userInfo: { nickName: 'Minnow' } });

    if (global === 'wx') {
      this.offerNotices('ShareTimeline');
      this.offerAnswer('loadSubpackage');
      // Recorded by hand, because `offer` can only put methods directly on `api`.
      this.api.uma = { trackEvent: (...args: unknown[]) => this.calls.push(['trackEvent', ...args]) };
    } else if (global === 'qq') {
      this.offerAds('AppBox');
    } else {
      // `tt`, `ks` and `swan` get here; `swan` goes without `reportAnalytics`.
      this.api.getGameRecorderManager = () => this.recorder.api;
      if (global !== 'swan') this.offer('reportAnalytics');
    }
  }

  /** Here a video fails by its `show`: put that into `failing` before it is asked for. */
  endVideo(how: VideoEnd) {
    if (how !== 'failed') this.closeVideo(how === 'whole');
  }
}
