import { PanelData, PanelVO } from '../parts/PanelData';
import { officeCtrl } from '../screens';

export class UIAimVO extends PanelVO {
  /** Whose milestones are shown. */
  adviserID = 1;
}

export class UIAimData extends PanelData<UIAimVO> {
  NAME = 'UIAimData';
  _vo = new UIAimVO();

  getAdviserID() {
    return this.vo.adviserID;
  }
  setAdviserID(id: number) {
    this.vo.adviserID = id;
  }
}

export class UIAimCtrl extends officeCtrl('UIAim', UIAimData) {
  take(adviserID: number) {
    UIAimCtrl.data.setAdviserID(adviserID);
  }
}
