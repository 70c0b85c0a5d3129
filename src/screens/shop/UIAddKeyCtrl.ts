import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UIAddKeyVO extends VO {}

export class UIAddKeyData extends Data<UIAddKeyVO> {
  override NAME = 'UIAddKeyData';
  override _vo = new UIAddKeyVO();
}

export class UIAddKeyCtrl extends screenCtrl('UIAddKey', UIAddKeyData, popup(eLayer.PopPanel)) {}
