import { Data, VO } from '../../frame/view/MVCS';
import { GetWay } from '../rows';
import { officeCtrl } from '../screens';

export class UIItemInfoTipsVO extends VO {
  /** The fan who is shown. */
  id = 0;
  isGet = false;
  type = GetWay.Level;
}

export class UIItemInfoTipsData extends Data<UIItemInfoTipsVO> {
  NAME = 'UIItemInfoTipsData';
  _vo = new UIItemInfoTipsVO();
}

export class UIItemInfoTipsCtrl extends officeCtrl('UIItemInfoTips', UIItemInfoTipsData) {
  take({ id, isGet, type }: Pick<UIItemInfoTipsVO, 'id' | 'isGet' | 'type'>) {
    Object.assign(UIItemInfoTipsCtrl.data.vo, { id, isGet, type });
  }
}
