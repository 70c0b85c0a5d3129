/*
 * Opens the multiplier popup when the event named by its path is emitted; the handler takes no
 * values, and the VO adds no fields.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIGlobalMultTipsVO extends VO {}

export class UIGlobalMultTipsData extends Data<UIGlobalMultTipsVO> {
  override NAME = 'UIGlobalMultTipsData';
  override _vo = new UIGlobalMultTipsVO();
}

export class UIGlobalMultTipsCtrl extends officeCtrl('UIGlobalMultTips', UIGlobalMultTipsData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIGlobalMultTipsView, this);
  }

  onOpenUIGlobalMultTipsView() {
    this.open();
  }
}
