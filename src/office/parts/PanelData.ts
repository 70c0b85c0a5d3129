import { Data, VO } from '../../frame/view/MVCS';

export class PanelVO extends VO {
  /** Openings, over all runs. */
  openNum = 0;

  override saveField() {
    return ['openNum'];
  }
}

/** The data of a panel that reports its very first opening. */
export class PanelData<V extends PanelVO = PanelVO> extends Data<V> {
  getOpenViewNum() {
    return this.vo.openNum;
  }
  setOpenViewNum(count: number) {
    this.vo.openNum = count;
  }
  addOpenViewNum(count: number) {
    this.setOpenViewNum(this.getOpenViewNum() + count);
  }

  countOpening(report: string) {
    this.addOpenViewNum(1);
    if (this.getOpenViewNum() === 1) this.emit('gamelog', report);
  }
}
