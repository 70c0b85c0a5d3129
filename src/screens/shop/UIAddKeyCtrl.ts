import { eUITranstorm } from '../../frame/EffectTween';
import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class UIAddKeyVO extends VO {}

export class UIAddKeyData extends Data<UIAddKeyVO> {
  NAME = 'UIAddKeyData';
  _vo = new UIAddKeyVO();
}

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };

export class UIAddKeyCtrl extends screenCtrl('UIAddKey', UIAddKeyData, opening) {}
