import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { UITipsData } from './UITipsData';

export class UITipsCtrl extends screenCtrl('UITipsView', UITipsData, popup(eLayer.Panel)) {
  registerEventListener() {
    super.registerEventListener();
    this.on('game-init', () => UITipsCtrl.data.setTipsNum(0), this);
  }

  take({ level }: { level: number }) {
    UITipsCtrl.data.setLevel(level);
  }
}
