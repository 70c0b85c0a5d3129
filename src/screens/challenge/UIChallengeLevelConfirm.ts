import { InputBlocker, node, Prefab, part } from '#engine';
import type { ClickEntry } from '../../frame/view/MVCS';
import { closeButton } from '../../play/scenery/buttons';
import { panel } from '../parts/panel';
import { ChallengeView, HEIGHT, warning } from './ChallengeView';
import { UIChallengeLevelConfirmCtrl } from './UIChallengeLevelConfirmCtrl';

/** Asks once more before a difficult level is given up. */
export class UIChallengeLevelConfirmView extends ChallengeView {
  protected data = UIChallengeLevelConfirmCtrl.data;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnChallenge, this.onChallenge],
      [this.dict.btnClose, this.skip],
    ];
  }

  onLoadComplete() {
    this.showWayOut(this.dict.btnClose!);
  }
}

export default new Prefab(
  node(
    'UIChallengeLevelConfirm',
    {},
    part(UIChallengeLevelConfirmView),
    part(InputBlocker),
    panel('挑战关卡', { height: HEIGHT }, ...warning, closeButton({ x: 284, y: HEIGHT / 2 - 10 })),
  ),
);
