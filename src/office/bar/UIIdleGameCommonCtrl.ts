import { Data } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { UIRankCtrl } from '../rank/UIRankCtrl';
import { officeCtrl } from '../screens';

/** Tells which tabs get a red dot. */
export class UIIdleGameCommonData extends Data {
  NAME = 'UIIdleGameCommonData';

  getAdviserCanUpgrade() {
    return economy().getAdviserCanUpgrade();
  }
  getOfficeCanBuild() {
    return economy().getOfficeCanBuild();
  }
  getRankCanRemind() {
    return !UIRankCtrl.data.getIsClickRank();
  }
}

export class UIIdleGameCommonCtrl extends officeCtrl('UIIdleGameCommon', UIIdleGameCommonData) {}
