import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UISkipVO extends VO {
  /** False once the level that the popup was opened for has been won. */
  isWanted = false;
}

export class UISkipData extends Data<UISkipVO> {
  NAME = 'UISkipData';
  _vo = new UISkipVO();
}

export class UISkipCtrl extends screenCtrl('UISkipView', UISkipData, popup(eLayer.PopPanel)) {
  registerEventListener() {
    this.on(this.path, this.onOpenUISkipView, this);
    this.on('game-result', this.onGameResult, this);
  }

  onOpenUISkipView() {
    UISkipCtrl.data.vo.isWanted = true;
    this.open();
  }

  private onGameResult() {
    UISkipCtrl.data.vo.isWanted = false;
    Manager.UI.close(Manager.Res.resPath.UISkipView);
  }
}
