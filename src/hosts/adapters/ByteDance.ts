import { clock } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import { BANNER_HEIGHT, noAnswer } from '../hostObjects';
import { bottomOfWindow } from '../miniGames/Banner';
import type { GameRecorder } from '../miniGames/host';
import type { Traits } from '../miniGames/MiniGame';
import { RecordingGame } from '../miniGames/RecordingGame';
import { PlatformConfig } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';

/** Seconds that a clip must exceed. */
const TOO_SHORT = 4;
/** Seconds after which the host ends a clip. */
const LONGEST = 15;
/** Milliseconds that the recorder needs between a stop and the next start. */
const RESTART = 10;

export class ByteDance extends RecordingGame {
  static readonly editions = [ePlatformId.MiniGame_ByteDance];
  static override readonly traits: Traits = {
    global: 'tt',
    banner: { options: () => ({ style: { width: 300, height: BANNER_HEIGHT } }), place: bottomOfWindow },
    video: { pausesGame: true, mayOverlap: true },
    shares: { menu: 'random', button: 'first' },
  };

  /** Of the last clip, if that was long enough. */
  private path?: string;

  /** Only shared clips count here, so a plain share gets no answer. */
  override shareAppMessage() {
    this.openShareSheet();
    return noAnswer();
  }

  protected startRecorder(recorder: GameRecorder) {
    clock.after(RESTART, () => recorder.start({ duration: LONGEST }));
  }

  protected override onClipEnded(path: string, seconds: number) {
    this.path = seconds > TOO_SHORT ? path : undefined;
  }

  override shareRecord(path = this.path) {
    if (!path) {
      GameUtils.showText('录屏不能低于3秒！');
      return noAnswer();
    }
    console.log(path);
    return this.shareClip(path, PlatformConfig.getAppConfig().appName).catch(error => {
      console.log('分享视频失败', JSON.stringify(error));
      GameUtils.showText('分享录屏失败');
      throw error;
    });
  }

  protected override onVideoStarted() {
    this.emit('adStartPlay');
    this.loadRewardVideoAd();
  }

  override gameLog(name: string, json: string | number) {
    this.host.reportAnalytics?.(name, JSON.parse(`${json}`));
  }
}
