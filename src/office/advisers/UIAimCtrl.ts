/*
 * Opens the screen with one adviser's milestones and remembers which adviser that is. The event on
 * the controller's path brings the id, the shared data object stores it, and the getters for the
 * list and the progress pass it to the economy at each call.
 */
import { economy } from '../economy/IdleGameCtrl';
import { PanelData, PanelVO } from '../parts/PanelData';
import { officeCtrl } from '../screens';

export class UIAimVO extends PanelVO {
  /** Whose milestones are shown. */
  adviserID = 1;
}

export class UIAimData extends PanelData<UIAimVO> {
  override NAME = 'UIAimData';
  override _vo = new UIAimVO();

  getAdviserID() {
    return this.vo.adviserID;
  }
  setAdviserID(id: number) {
    this.vo.adviserID = id;
  }

  getConfigListByID(id: number) {
    return economy().getAimConfigList(id);
  }
  getCurConfigList() {
    return this.getConfigListByID(this.getAdviserID());
  }

  /** How many of these milestones are reached. */
  getCurrAimIndex() {
    return economy().getCurrAimIndex(this.getAdviserID());
  }
}

export class UIAimCtrl extends officeCtrl('UIAim', UIAimData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIAimView, this);
  }

  onOpenUIAimView(adviserID: number) {
    // The id goes in before opening, so that items built from the data find the new adviser.
    UIAimCtrl.data.setAdviserID(adviserID);
    this.open();
  }
}
