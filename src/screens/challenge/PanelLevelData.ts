import { Data, VO } from '../../frame/view/MVCS';

export class PanelLevelVO extends VO {
  panelLevel = 0;
}

/** The level that a screen stands in front of. */
export abstract class PanelLevelData extends Data<PanelLevelVO> {
  getPanelLevel() {
    return this.vo.panelLevel;
  }
  setPanelLevel(level: number) {
    this.vo.panelLevel = level;
  }
}
