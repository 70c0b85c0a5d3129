import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelTypeData } from './PanelTypeData';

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

export class UIPowerNoEnoughData extends PanelTypeData {
  NAME = 'UIPowerNoEnoughData';
}

const opening = { layer: eLayer.Tips, effect: eUITranstorm.Scale, isMask: true };

export class UIPowerNoEnoughCtrl extends screenCtrl('UIPowerNoEnough', UIPowerNoEnoughData, opening) {
  take(need: Need) {
    UIPowerNoEnoughCtrl.data.setPanelType(need);
  }
}
