import { Data, VO } from '../../frame/view/MVCS';

export class PanelVO extends VO {
  /** Openings, over all runs. */
  openNum = 0;

  saveField() {
    return ['openNum'];
  }
}

/** The data of a panel that reports its very first opening. */
export class PanelData<V extends PanelVO = PanelVO> extends Data<V> {
  countOpening(report: string) {
    if (++this.vo.openNum === 1) this.emit('gamelog', report);
  }
}
