import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { UIResultData } from './UIResultData';

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };

export class UIResultCtrl extends screenCtrl('UIResultView', UIResultData, opening) {
  take({ level }: { level: number; gameMode: number }) {
    UIResultCtrl.data.setGameLevel(level);
  }
}
