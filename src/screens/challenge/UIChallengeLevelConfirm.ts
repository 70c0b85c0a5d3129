/*
 * Offers a last chance to play a difficult level for a video; closing the card skips the level.
 * The buttons are looked up in dict by node name, and btnChallenge comes in with the shared
 * warning nodes.
 */
import { InputBlocker, node, Prefab, part } from '#engine';
import type { ClickEntry } from '../../frame/view/MVCS';
import { cardClose, panel } from '../parts/panel';
import { ChallengeView, HEIGHT, warning } from './ChallengeView';
import { UIChallengeLevelConfirmCtrl } from './UIChallengeLevelConfirmCtrl';

/** Asks once more before a difficult level is given up. */
export class UIChallengeLevelConfirmView extends ChallengeView {
  protected data = UIChallengeLevelConfirmCtrl.data;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnChallenge, this.onChallenge],
      [this.dict.btnClose, this.onCloseHandle],
    ];
  }

  onLoadComplete() {
    // Closing means skipping here, so the button goes through the delay of showGiveUp.
    this.showGiveUp(this.dict.btnClose!);
  }

  onCloseHandle() {
    this.skip();
  }
}

export default new Prefab(
  node(
    'UIChallengeLevelConfirm',
    {},
    part(UIChallengeLevelConfirmView),
    part(InputBlocker),
    panel('挑战关卡', { height: HEIGHT }, ...warning, cardClose(HEIGHT)),
  ),
);
