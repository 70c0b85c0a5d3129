import { eUITranstorm } from '../../frame/EffectTween';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';
import { PanelLevelData } from './PanelLevelData';

export class UIChallengeLevelConfirmData extends PanelLevelData {
  NAME = 'UIChallengeLevelConfirmData';
}

const opening = { layer: eLayer.Common, effect: eUITranstorm.Scale, isMask: true };

export class UIChallengeLevelConfirmCtrl extends screenCtrl(
  'UIChallengeLevelConfirm',
  UIChallengeLevelConfirmData,
  opening,
) {
  take(level: number) {
    UIChallengeLevelConfirmCtrl.data.setPanelLevel(level);
  }
}
