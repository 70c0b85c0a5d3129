import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { Data, VO } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { officeCtrl } from '../screens';

export class UIOfflineRewardVO extends VO {
  /** The seconds of work that the popup offers. */
  offlineDelta = 0;
}

export class UIOfflineRewardData extends Data<UIOfflineRewardVO> {
  NAME = 'UIOfflineRewardData';
  _vo = new UIOfflineRewardVO();

  getOfflineTime() {
    return this.vo.offlineDelta;
  }
  setOfflineTime(seconds: number) {
    this.vo.offlineDelta = seconds;
  }

  getOfflineTimeGold(seconds = this.getOfflineTime()) {
    return economy().getProdByEverySecond().mul(new BigNum(seconds));
  }
}

export class UIOfflineRewardCtrl extends officeCtrl('UIOfflineReward', UIOfflineRewardData) {
  declare static instance: UIOfflineRewardCtrl;

  registerEventListener() {
    this.on(this.path, this.onOpenUIOfflineRewardView, this);
  }

  /** The seconds add up, so that a player who leaves again with the popup open loses nothing. */
  onOpenUIOfflineRewardView(seconds: number) {
    const { data } = UIOfflineRewardCtrl;
    this.emit('gamelog', 'Offline_appear');
    data.setOfflineTime(data.getOfflineTime() + seconds);
    this.open();
  }

  reward(multiplier = 1, seconds = UIOfflineRewardCtrl.data.getOfflineTime()) {
    economy().addIdleGold(UIOfflineRewardCtrl.data.getOfflineTimeGold(seconds * multiplier));
    economy().addUncollected(-seconds);
    Data.saveAllData();
    Manager.Effect.showIdleGoldEffect();
  }
}
