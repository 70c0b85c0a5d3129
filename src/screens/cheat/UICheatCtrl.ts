import { eUITranstorm } from '../../frame/view/EffectTween';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UICheatVO extends VO {}

export class UICheatData extends Data<UICheatVO> {
  NAME = 'UICheatData';
  _vo = new UICheatVO();
}

const opening = { layer: eLayer.Max, effect: eUITranstorm.Scale, isMask: true };

export class UICheatCtrl extends screenCtrl('UICheatView', UICheatData, opening) {}
