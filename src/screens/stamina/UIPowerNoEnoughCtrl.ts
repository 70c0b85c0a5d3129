import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelTypeData, PanelTypeVO } from './PanelTypeData';

/** Why more stamina is offered. */
export enum Need {
  /** A level was entered without any. */
  Entry,
  /** A level was entered with little of it. */
  LowEntry,
  /** The player asked for it. */
  Asked,
  /** A story can't begin or go on without it. */
  Story,
}

export class UIPowerNoEnoughVO extends PanelTypeVO {}

export class UIPowerNoEnoughData extends PanelTypeData {
  override NAME = 'UIPowerNoEnoughData';
  override _vo = new UIPowerNoEnoughVO();
}

export class UIPowerNoEnoughCtrl extends screenCtrl('UIPowerNoEnough', UIPowerNoEnoughData, popup(eLayer.Tips)) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIPowerNoEnoughView, this);
  }

  onOpenUIPowerNoEnoughView(need: Need) {
    UIPowerNoEnoughCtrl.data.setPanelType(need);
    this.open();
  }
}
