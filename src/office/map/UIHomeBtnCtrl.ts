/*
 * Opens the map's home button whenever its path is emitted; the data class adds nothing but a name
 * and an empty state.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { officeCtrl } from '../screens';

export class UIHomeBtnVO extends VO {}

export class UIHomeBtnData extends Data<UIHomeBtnVO> {
  override NAME = 'UIHomeBtnData';
  override _vo = new UIHomeBtnVO();
}

export class UIHomeBtnCtrl extends officeCtrl('UIHomeBtn', UIHomeBtnData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIHomeBtnView, this);
  }

  onOpenUIHomeBtnView() {
    this.open();
  }
}
