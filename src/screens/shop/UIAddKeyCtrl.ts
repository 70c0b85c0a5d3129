import { eUITranstorm } from '../../frame/view/EffectTween';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UIAddKeyVO extends VO {}

export class UIAddKeyData extends Data<UIAddKeyVO> {
  NAME = 'UIAddKeyData';
  _vo = new UIAddKeyVO();
}

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };

export class UIAddKeyCtrl extends screenCtrl('UIAddKey', UIAddKeyData, opening) {}
