/*
 * Asks, in a popup of its own, whether to give a level up: the player can still take the video
 * through the inherited onChallenge, or close the card and be sent to the next level.
 */
import { InputBlocker, node, Prefab, part } from '#engine';
import type { ClickEntry } from '../../frame/view/MVCS';
import { cardClose, panel } from '../parts/panel';
import { btnChallenge, ChallengeView, HEIGHT, warning } from './ChallengeView';
import { UIChallengeLevelConfirmCtrl } from './UIChallengeLevelConfirmCtrl';

/** Asks once more before a difficult level is given up. */
export class UIChallengeLevelConfirmView extends ChallengeView {
  protected data = UIChallengeLevelConfirmCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnChallenge, this.onChallenge],
      [this.btnClose, this.onCloseHandle],
    ];
  }

  /**
   * Unless the isAuditing switch is 1, the close button stays hidden for the first two seconds.
   */
  override onLoadComplete() {
    this.showGiveUp(this.btnClose);
  }

  onCloseHandle() {
    this.skip();
  }
}

const btnClose = cardClose(HEIGHT);

export default new Prefab(
  node(
    'UIChallengeLevelConfirm',
    {},
    part(UIChallengeLevelConfirmView, { btnChallenge, btnClose }),
    part(InputBlocker),
    panel('挑战关卡', { height: HEIGHT }, ...warning, btnClose),
  ),
);
