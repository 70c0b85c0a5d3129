/*
 * Opens the help popup when the event named by `path` comes; the popup needs no data, so its `VO`
 * stays empty.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIRoleInfoVO extends VO {}

export class UIRoleInfoData extends Data<UIRoleInfoVO> {
  override NAME = 'UIRoleInfoData';
  override _vo = new UIRoleInfoVO();
}

export class UIRoleInfoCtrl extends officeCtrl('UIRoleInfo', UIRoleInfoData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIRoleInfoView, this);
  }

  onOpenUIRoleInfoView() {
    this.open();
  }
}
