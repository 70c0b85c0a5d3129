import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { Data, VO } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { officeCtrl } from '../screens';

export class UIOfflineRewardVO extends VO {
  /** Seconds of work that haven't been collected. */
  offlineDelta = 0;
}

export class UIOfflineRewardData extends Data<UIOfflineRewardVO> {
  NAME = 'UIOfflineRewardData';
  _vo = new UIOfflineRewardVO();

  getOfflineTimeGold(seconds = this.vo.offlineDelta) {
    return economy().getProdByEverySecond().mul(new BigNum(seconds));
  }
}

export class UIOfflineRewardCtrl extends officeCtrl('UIOfflineReward', UIOfflineRewardData) {
  /** A player who leaves again with the popup open loses nothing. */
  take(seconds: number) {
    this.emit('gamelog', 'Offline_appear');
    UIOfflineRewardCtrl.data.vo.offlineDelta += seconds;
  }

  static reward(seconds: number, times = 1) {
    economy().addIdleGold(UIOfflineRewardCtrl.data.getOfflineTimeGold(seconds * times));
    Data.saveAllData();
    Manager.Effect.showIdleGoldEffect();
  }
}
