import { Manager } from '../../frame/Manager';
import { eUITranstorm } from '../../frame/view/EffectTween';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UISkipVO extends VO {
  /** The level that it was opened for still goes on. */
  isWanted = false;
}

export class UISkipData extends Data<UISkipVO> {
  NAME = 'UISkipData';
  _vo = new UISkipVO();
}

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };

export class UISkipCtrl extends screenCtrl('UISkipView', UISkipData, opening) {
  registerEventListener() {
    super.registerEventListener();
    this.on('game-result', this.onGameResult, this);
  }

  take() {
    UISkipCtrl.data.vo.isWanted = true;
  }

  private onGameResult() {
    UISkipCtrl.data.vo.isWanted = false;
    Manager.UI.close(Manager.Res.resPath.UISkipView);
  }
}
