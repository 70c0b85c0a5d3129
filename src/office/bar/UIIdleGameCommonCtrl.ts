/*
 * Opens the bar when its path is emitted, as the company view does in onOpen, and passes the red
 * dot questions for three tabs straight on to the economy. It keeps no copy of the answers, so
 * each call sees the current state.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { officeCtrl } from '../screens';

export class UIIdleGameCommonVO extends VO {}

/** Tells which tabs get a red dot. */
export class UIIdleGameCommonData extends Data<UIIdleGameCommonVO> {
  override NAME = 'UIIdleGameCommonData';
  override _vo = new UIIdleGameCommonVO();

  getAdviserCanUpgrade() {
    return economy().getAdviserCanUpgrade();
  }
  getOfficeCanBuild() {
    return economy().getOfficeCanBuild();
  }
  getRankCanRemind() {
    return economy().getRankCanRemind();
  }
}

export class UIIdleGameCommonCtrl extends officeCtrl('UIIdleGameCommon', UIIdleGameCommonData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIIdleGameCommonView, this);
  }

  onOpenUIIdleGameCommonView() {
    this.open();
  }
}
