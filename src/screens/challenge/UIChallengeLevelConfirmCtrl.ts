/*
 * Opens the give-up popup when its path is sent as an event with a level number. The number goes
 * into static data that the view shares.
 */
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';
import { PanelLevelData, PanelLevelVO } from './PanelLevelData';

export class UIChallengeLevelConfirmVO extends PanelLevelVO {}

export class UIChallengeLevelConfirmData extends PanelLevelData {
  override NAME = 'UIChallengeLevelConfirmData';
  override _vo = new UIChallengeLevelConfirmVO();
}

export class UIChallengeLevelConfirmCtrl extends screenCtrl(
  'UIChallengeLevelConfirm',
  UIChallengeLevelConfirmData,
  popup(eLayer.Common),
) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIChallengeLevelConfirmView, this);
  }

  onOpenUIChallengeLevelConfirmView(level: number) {
    // The level is stored before open, so the view never starts with the one from an earlier
    // opening.
    UIChallengeLevelConfirmCtrl.data.setPanelLevel(level);
    this.open();
  }
}
