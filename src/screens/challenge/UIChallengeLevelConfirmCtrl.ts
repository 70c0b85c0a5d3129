import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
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
