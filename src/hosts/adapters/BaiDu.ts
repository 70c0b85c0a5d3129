/*
 * Adapts the Baidu mini game host by filling in what the shared recording and banner code leaves
 * open: the banner's size and place, an extra `appSid` in the ad units, and how clips are started
 * and shared.
 */
import { bottomOfWindow } from '../miniGames/Banner';
import type { GameRecorder } from '../miniGames/host';
import type { Traits } from '../miniGames/MiniGame';
import { RecordingGame } from '../miniGames/RecordingGame';
import { type AdUnits, PlatformConfig } from '../PlatformConfig';
import { ePlatformId } from '../PlatformDefine';

const WIDEST = 300;
/** A banner's height by its width, until the host tells the real one. */
const RATIO = 0.285;
/** Seconds after which the host ends a clip. */
const LONGEST = 30;

export class BaiDu extends RecordingGame {
  static readonly editions = [ePlatformId.MiniGame_BaiDu];
  static override readonly traits: Traits = {
    global: 'swan',
    banner: {
      options(info) {
        // A window of 400 by 700 gives a width of 300, a height of 85.5, top 614.5 and left 50,
        // while the style's own width is 299.
        const width = Math.min(WIDEST, info.windowWidth);
        return { style: { width: width - 1, ...bottomOfWindow(info, { width, height: RATIO * width }) } };
      },
      place: bottomOfWindow,
      isDroppedOnError: true,
    },
    video: {},
    shares: { menu: 'random', button: 'first' },
  };

  protected override unit(kind: keyof AdUnits) {
    return { ...super.unit(kind), appSid: PlatformConfig.getAppConfig().flag };
  }

  protected startRecorder(recorder: GameRecorder) {
    recorder.start({ duration: LONGEST });
  }

  /**
   * A missing path is handed on as it is; ByteDance falls back on its last clip instead.
   */
  override shareRecord(path?: string) {
    return this.shareClip(path, '1234');
  }
}
