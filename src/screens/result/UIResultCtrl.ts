/*
 * Opens the result popup when the event named after its path arrives.
 */
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { UIResultData } from './UIResultData';

export class UIResultCtrl extends screenCtrl('UIResultView', UIResultData, popup(eLayer.PopPanel)) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIResultView, this);
  }

  onOpenUIResultView({ level }: { level: number; gameMode: number }) {
    // The level is stored before opening because the view reads it in `onOpen`.
    UIResultCtrl.data.setGameLevel(level);
    this.open();
  }
}
