import { eUITranstorm } from '../../frame/EffectTween';
import { screenCtrl } from '../../frame/screenCtrl';
import { eLayer } from '../../frame/UIManager';
import { UITipsData } from './UITipsData';

const opening = { layer: eLayer.Panel, effect: eUITranstorm.Scale, isMask: true };

export class UITipsCtrl extends screenCtrl('UITipsView', UITipsData, opening) {
  registerEventListener() {
    super.registerEventListener();
    this.on('game-init', () => UITipsCtrl.data.setTipsNum(0), this);
  }

  take({ level }: { level: number }) {
    UITipsCtrl.data.setLevel(level);
  }
}
