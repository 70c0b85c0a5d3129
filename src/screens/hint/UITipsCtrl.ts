/*
 * Opens the hint popup when an event named by the screen's own path arrives. The level is stored
 * before `open`, because the view reads it in `onOpen`.
 */
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { UITipsData } from './UITipsData';

export class UITipsCtrl extends screenCtrl('UITipsView', UITipsData, popup(eLayer.Panel)) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUITipsView, this);
    this.on('game-init', () => UITipsCtrl.data.setTipsNum(0), this);
  }

  onOpenUITipsView({ level }: { level: number }) {
    UITipsCtrl.data.setLevel(level);
    this.open();
  }
}
