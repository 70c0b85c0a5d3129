import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIHomeBtnVO extends VO {}

export class UIHomeBtnData extends Data<UIHomeBtnVO> {
  NAME = 'UIHomeBtnData';
  _vo = new UIHomeBtnVO();
}

export class UIHomeBtnCtrl extends officeCtrl('UIHomeBtn', UIHomeBtnData) {
  registerEventListener() {
    this.on(this.path, this.onOpenUIHomeBtnView, this);
  }

  onOpenUIHomeBtnView() {
    this.open();
  }
}
