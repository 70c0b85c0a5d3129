import { Data, VO } from '../../frame/view/MVCS';

export class PanelTypeVO extends VO {
  panelType = 0;
}

/** Holds the panel type that a stamina screen was opened with. */
export abstract class PanelTypeData extends Data<PanelTypeVO> {
  getPanelType() {
    return this.vo.panelType;
  }
  setPanelType(type: number) {
    this.vo.panelType = type;
  }
}
