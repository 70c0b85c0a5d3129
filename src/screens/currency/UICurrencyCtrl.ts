import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UICurrencyVO extends VO {
  /** False once the popup that opened the counter has closed. */
  isWanted = false;
}

export class UICurrencyData extends Data<UICurrencyVO> {
  override NAME = 'UICurrencyData';
  override _vo = new UICurrencyVO();
}

export class UICurrencyCtrl extends screenCtrl('UICurrency', UICurrencyData, { layer: eLayer.PopPanel }) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUICurrencyView, this);
  }

  onOpenUICurrencyView() {
    UICurrencyCtrl.data.vo.isWanted = true;
    this.open();
  }

  /** Called by the popup that opened the counter. A counter that is still loading closes as soon as it opens. */
  static close() {
    UICurrencyCtrl.data.vo.isWanted = false;
    Manager.UI.close(Manager.Res.resPath.UICurrency);
  }
}
