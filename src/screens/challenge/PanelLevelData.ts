import { Data, VO } from '../../frame/view/MVCS';

export class PanelLevelVO extends VO {
  panelLevel = 0;
}

/** Holds the level that a challenge screen was opened for. */
export abstract class PanelLevelData extends Data<PanelLevelVO> {
  getPanelLevel() {
    return this.vo.panelLevel;
  }
  setPanelLevel(level: number) {
    this.vo.panelLevel = level;
  }
}
