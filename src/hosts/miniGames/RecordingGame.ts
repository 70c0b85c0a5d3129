/*
 * Adds screen recording, clip sharing and video preloading to the common mini-game adapter. A call
 * to record hooks the host's recorder once, stops what is running and, if asked, has the subclass
 * start a clip. The recorder's notices then time the clip and hand its path and length to
 * onClipEnded.
 */
import { clock } from '#engine';
import { answerOf } from '../hostObjects';
import { PlatformConfig, sharing } from '../PlatformConfig';
import type { GameRecorder } from './host';
import { MiniGame, shareEntry } from './MiniGame';

/** A mini-game runtime that also records the screen and loads videos ahead. */
export abstract class RecordingGame extends MiniGame {
  private isRecordStart = false;
  private recordStartTime = 0;

  protected abstract startRecorder(recorder: GameRecorder): void;
  protected onClipEnded(_path: string, _seconds: number) {}

  /** Answers at once: the clip comes later, with the recorder's notice. */
  override async record(start: boolean) {
    const recorder = this.host.getGameRecorderManager?.();
    if (!recorder) return undefined;
    // Must come before the start below, so that its notice is heard. The flag keeps a second call
    // from adding listeners that would report one clip twice.
    if (!this.isInitRecord) this.listenTo(recorder);
    recorder.stop();
    if (start) this.startRecorder(recorder);
    return undefined;
  }

  private listenTo(recorder: GameRecorder) {
    this.isInitRecord = true;
    recorder.onStart(() => {
      this.isRecordStart = true;
      this.recordStartTime = clock.now();
    });
    recorder.onStop(({ videoPath }) => {
      // A stop with no start before it, such as the one record sends ahead of the first clip, ends
      // nothing.
      if (!this.isRecordStart) return;
      this.isRecordStart = false;
      // Rounds to whole milliseconds before dividing: 12345.6 becomes 12346, then 12.346 seconds.
      this.onClipEnded(videoPath, Math.round(clock.now() - this.recordStartTime) / 1000);
    });
  }

  /** `ownTitle` serves while the server has sent no share list. */
  protected shareClip(videoPath: string | undefined, ownTitle: string) {
    const { title, image } = shareEntry('first') ?? { title: ownTitle, image: sharing.defaultImage };
    const extra = { videoPath, videoTopics: [PlatformConfig.getAppConfig().appName], createChallenge: true };
    return answerOf(answers =>
      this.host.shareAppMessage({ channel: 'video', title, imageUrl: image, extra, ...answers }),
    );
  }

  override loadRewardVideoAd() {
    this.showRewardVideo(true).then(
      () => console.log('广告预加载成功'),
      error => console.log('广告预加载失败', JSON.stringify(error)),
    );
  }
}
