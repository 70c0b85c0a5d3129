import { eUITranstorm } from '../../frame/view/EffectTween';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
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
