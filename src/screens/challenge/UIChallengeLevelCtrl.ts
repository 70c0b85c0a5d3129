import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelLevelData, PanelLevelVO } from './PanelLevelData';

export class UIChallengeLevelVO extends PanelLevelVO {}

export class UIChallengeLevelData extends PanelLevelData {
  NAME = 'UIChallengeLevelData';
  _vo = new UIChallengeLevelVO();
}

export class UIChallengeLevelCtrl extends screenCtrl('UIChallengeLevel', UIChallengeLevelData, popup(eLayer.Panel)) {
  registerEventListener() {
    this.on(this.path, this.onOpenUIChallengeLevelView, this);
  }

  onOpenUIChallengeLevelView(level: number) {
    UIChallengeLevelCtrl.data.setPanelLevel(level);
    this.open();
  }
}
