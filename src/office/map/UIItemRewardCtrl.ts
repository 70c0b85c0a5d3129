/*
 * Receives a reward to show, stores its item number and optional callback, and opens the screen,
 * whose view reads both from the shared data.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIItemRewardVO extends VO {
  itemID = 0;
  okFunc?: () => void;
}

export class UIItemRewardData extends Data<UIItemRewardVO> {
  override NAME = 'UIItemRewardData';
  override _vo = new UIItemRewardVO();

  getItemID() {
    return this.vo.itemID;
  }
  setItemID(itemID: number) {
    this.vo.itemID = itemID;
  }
  getOKFunc() {
    return this.vo.okFunc;
  }
  setOKFunc(okFunc?: () => void) {
    this.vo.okFunc = okFunc;
  }
}

export class UIItemRewardCtrl extends officeCtrl('UIItemReward', UIItemRewardData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIItemRewardView, this);
  }

  onOpenUIItemRewardView({ itemID, OK }: { itemID: number; OK?: () => void }) {
    UIItemRewardCtrl.data.setItemID(itemID);
    // Also set when no callback is given, so that one from an earlier reward can't run again.
    UIItemRewardCtrl.data.setOKFunc(OK);
    this.open();
  }
}
