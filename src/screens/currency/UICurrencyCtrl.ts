import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UICurrencyVO extends VO {
  /** Whoever opened the counter still needs it. */
  isWanted = false;
}

export class UICurrencyData extends Data<UICurrencyVO> {
  NAME = 'UICurrencyData';
  _vo = new UICurrencyVO();
}

export class UICurrencyCtrl extends screenCtrl('UICurrency', UICurrencyData, { layer: eLayer.PopPanel }) {
  take() {
    UICurrencyCtrl.data.vo.isWanted = true;
  }

  /** For the popup that opened it. A counter that is still on its way then leaves as soon as it is there. */
  static close() {
    UICurrencyCtrl.data.vo.isWanted = false;
    Manager.UI.close(Manager.Res.resPath.UICurrency);
  }
}
