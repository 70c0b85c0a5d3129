import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIItemRewardVO extends VO {
  itemID = 0;
  okFunc?: () => void;
}

export class UIItemRewardData extends Data<UIItemRewardVO> {
  NAME = 'UIItemRewardData';
  _vo = new UIItemRewardVO();
}

export class UIItemRewardCtrl extends officeCtrl('UIItemReward', UIItemRewardData) {
  take({ itemID, OK }: { itemID: number; OK?: () => void }) {
    Object.assign(UIItemRewardCtrl.data.vo, { itemID, okFunc: OK });
  }
}
