import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UISkipVO extends VO {}

export class UISkipData extends Data<UISkipVO> {
  override NAME = 'UISkipData';
  override _vo = new UISkipVO();
}

export class UISkipCtrl extends screenCtrl('UISkipView', UISkipData, popup(eLayer.PopPanel)) {
  override registerEventListener() {
    super.registerEventListener();
    // a level that has been won or has gone can't be skipped any more
    const withdraw = () => Manager.UI.withdraw(this.path);
    for (const event of ['level-won', 'game-result', 'level-enter'] as const) this.on(event, withdraw, this);
  }
}
