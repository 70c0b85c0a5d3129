/*
 * Listens for the challenge popup's path, keeps the level number that comes with the event, and
 * opens the popup on the panel layer.
 */
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelLevelData, PanelLevelVO } from './PanelLevelData';

export class UIChallengeLevelVO extends PanelLevelVO {}

export class UIChallengeLevelData extends PanelLevelData {
  override NAME = 'UIChallengeLevelData';
  override _vo = new UIChallengeLevelVO();
}

export class UIChallengeLevelCtrl extends screenCtrl('UIChallengeLevel', UIChallengeLevelData, popup(eLayer.Panel)) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIChallengeLevelView, this);
  }

  onOpenUIChallengeLevelView(level: number) {
    // The view's unlock reads this level later, so it is set before open.
    UIChallengeLevelCtrl.data.setPanelLevel(level);
    this.open();
  }
}
