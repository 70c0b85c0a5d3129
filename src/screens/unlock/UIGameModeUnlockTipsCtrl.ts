/*
 * Opens the unlock popup when an event with the name of its path arrives. The mode and the
 * optional callback travel through the shared data, so both must be stored before open() for the
 * view to find them.
 */
import { Data, VO } from '../../frame/view/MVCS';
import { popup, screenCtrl } from '../../frame/view/screenCtrl';
import { eLayer } from '../../frame/view/UIManager';

export class UIGameModeUnlockTipsVO extends VO {
  gameMode = 0;
  /** Runs once when the popup closes, but not when it loads a scene instead. */
  closeFunc?: () => void;
}

export class UIGameModeUnlockTipsData extends Data<UIGameModeUnlockTipsVO> {
  override NAME = 'UIGameModeUnlockTipsData';
  override _vo = new UIGameModeUnlockTipsVO();

  getGameMode() {
    return this.vo.gameMode;
  }
  setGameMode(mode: number) {
    this.vo.gameMode = mode;
  }
}

export class UIGameModeUnlockTipsCtrl extends screenCtrl(
  'UIGameModeUnlockTips',
  UIGameModeUnlockTipsData,
  popup(eLayer.PopPanel),
) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIGameModeUnlockTipsView, this);
  }

  onOpenUIGameModeUnlockTipsView(mode: number, closeFunc?: () => void) {
    UIGameModeUnlockTipsCtrl.data.setGameMode(mode);
    // Assigned even when undefined, so that a callback left over from an earlier opening cannot
    // run for this one.
    UIGameModeUnlockTipsCtrl.data.vo.closeFunc = closeFunc;
    this.open();
  }
}
