import { eUITranstorm } from '../../frame/EffectTween';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';
import { UIResultData } from './UIResultData';

const opening = { layer: eLayer.PopPanel, effect: eUITranstorm.Scale, isMask: true };

export class UIResultCtrl extends screenCtrl('UIResultView', UIResultData, opening) {
  take({ level }: { level: number; gameMode: number }) {
    UIResultCtrl.data.setGameLevel(level);
  }
}
