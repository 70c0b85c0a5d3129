/*
 * Puts the level screen on the scene layer and closes it when the event that opens UIHome is
 * emitted, whoever emits it.
 */
import { Manager } from '../../frame/Manager';
import { screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { LevelGameData } from './LevelGameData';

export class LevelGameCtrl extends screenCtrl('LevelGame', LevelGameData, { layer: eLayer.Scene }) {
  override registerEventListener() {
    super.registerEventListener();
    this.on(Manager.Res.resPath.UIHome, () => Manager.UI.close(Manager.Res.resPath.LevelGame), this);
  }
}
