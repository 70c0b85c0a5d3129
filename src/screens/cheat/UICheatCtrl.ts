import { eUITranstorm } from '../../frame/EffectTween';
import { Data, VO } from '../../frame/MVCS';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';

export class UICheatVO extends VO {}

export class UICheatData extends Data<UICheatVO> {
  NAME = 'UICheatData';
  _vo = new UICheatVO();
}

const opening = { layer: eLayer.Max, effect: eUITranstorm.Scale, isMask: true };

export class UICheatCtrl extends screenCtrl('UICheatView', UICheatData, opening) {}
