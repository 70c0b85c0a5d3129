/*
 * Sets up the cheat popup's controller; opening it takes no values, so the value object adds no
 * fields.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UICheatVO extends VO {}

export class UICheatData extends Data<UICheatVO> {
  override NAME = 'UICheatData';
  override _vo = new UICheatVO();
}

export class UICheatCtrl extends screenCtrl('UICheatView', UICheatData, popup(eLayer.Max)) {}
