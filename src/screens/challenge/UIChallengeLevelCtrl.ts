import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelLevelData } from './PanelLevelData';

export class UIChallengeLevelData extends PanelLevelData {
  NAME = 'UIChallengeLevelData';
}

const opening = { layer: eLayer.Panel, effect: eUITranstorm.Scale, isMask: true };

export class UIChallengeLevelCtrl extends screenCtrl('UIChallengeLevel', UIChallengeLevelData, opening) {
  take(level: number) {
    UIChallengeLevelCtrl.data.setPanelLevel(level);
  }
}
