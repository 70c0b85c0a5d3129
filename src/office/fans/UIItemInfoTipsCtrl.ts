/*
 * Receives the event named by `path` with a `FanInfo`, stores it in the `vo` and only then opens
 * the popup, whose view reads the fan on opening.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { GetWay } from '../rows';
import { officeCtrl } from '../screens';

export class UIItemInfoTipsVO extends VO {
  /** The fan who is shown. */
  id = 0;
  isGet = false;
  type = GetWay.Level;
}

export type FanInfo = Pick<UIItemInfoTipsVO, 'id' | 'isGet' | 'type'>;

export class UIItemInfoTipsData extends Data<UIItemInfoTipsVO> {
  override NAME = 'UIItemInfoTipsData';
  override _vo = new UIItemInfoTipsVO();

  /**
   * Writes into the existing `vo` instead of replacing it, so a view that holds it sees the new
   * fan.
   */
  setData({ id, isGet, type }: FanInfo) {
    Object.assign(this.vo, { id, isGet, type });
  }
}

export class UIItemInfoTipsCtrl extends officeCtrl('UIItemInfoTips', UIItemInfoTipsData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIItemInfoTipsView, this);
  }

  onOpenUIItemInfoTipsView(info: FanInfo) {
    UIItemInfoTipsCtrl.data.setData(info);
    this.open();
  }
}
