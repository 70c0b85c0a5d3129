import { PanelData, PanelVO } from '../parts/PanelData';
import { officeCtrl } from '../screens';

export class UIAimVO extends PanelVO {
  /** Whose milestones are shown. */
  adviserID = 1;
}

export class UIAimData extends PanelData<UIAimVO> {
  NAME = 'UIAimData';
  _vo = new UIAimVO();
}

export class UIAimCtrl extends officeCtrl('UIAim', UIAimData) {
  take(adviserID: number) {
    UIAimCtrl.data.vo.adviserID = adviserID;
  }
}
