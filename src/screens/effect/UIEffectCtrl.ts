/*
 * Opens the effect screen when its path is sent with an effect number, which travels to the view
 * through the shared static data.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UIEffectVO extends VO {
  /** The name of the effect's particle node. */
  effectID = 0;
}

export class UIEffectData extends Data<UIEffectVO> {
  override NAME = 'UIEffectData';
  override _vo = new UIEffectVO();

  getEffectID() {
    return this.vo.effectID;
  }
  setEffectID(id: number) {
    this.vo.effectID = id;
  }
}

export class UIEffectCtrl extends screenCtrl('UIEffect', UIEffectData, { layer: eLayer.Effect }) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIEffectView, this);
  }

  onOpenUIEffectView(id: number) {
    // Set before open, because the view's onOpen picks the particles to restart by this number.
    UIEffectCtrl.data.setEffectID(id);
    this.open();
  }
}
