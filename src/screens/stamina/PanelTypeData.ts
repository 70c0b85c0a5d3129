import { Data, VO } from '../../frame/view/MVCS';

export class PanelTypeVO extends VO {
  panelType = 0;
}

/** What a stamina screen is opened for. */
export abstract class PanelTypeData extends Data<PanelTypeVO> {
  getPanelType() {
    return this.vo.panelType;
  }
  setPanelType(type: number) {
    this.vo.panelType = type;
  }
}
