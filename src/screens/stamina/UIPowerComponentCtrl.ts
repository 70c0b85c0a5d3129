/*
 * Opens the stamina widget on an event named after its path, storing the panel type before the
 * view loads and reads it.
 */
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelTypeData, PanelTypeVO } from './PanelTypeData';

export class UIPowerComponentVO extends PanelTypeVO {}

export class UIPowerComponentData extends PanelTypeData {
  override NAME = 'UIPowerComponentData';
  override _vo = new UIPowerComponentVO();
}

const opening = { layer: eLayer.Panel };

export class UIPowerComponentCtrl extends screenCtrl('UIPowerComponent', UIPowerComponentData, opening) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIPowerComponentView, this);
  }

  /**
   * Without a type, 0 replaces that of the last opening.
   */
  onOpenUIPowerComponentView(type = 0) {
    UIPowerComponentCtrl.data.setPanelType(type);
    this.open();
  }
}
