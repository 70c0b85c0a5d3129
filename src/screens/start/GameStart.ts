import { ClipPlayer, Label } from '#engine';
import { Cfg } from '../../data/Cfg';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { addLevelMark } from '../modes/addLevelMark';
import { iconOfMode } from '../modes/modePictures';
import { click } from '../parts/click';
import { loadAhead } from '../parts/loadAhead';
import { UIGameModeMenu } from './GameModeMenu';

/** Seconds between replays of the mode buttons' animations. */
const REPLAY = 5;

/** The title's mode menu and its optional mode buttons. */
export class UIGameStart extends View {
  protected gameModeMenu!: UIGameModeMenu;

  clickHandlers(): ClickEntry[] {
    return this.optionalButtons({
      btnStart0: this.onBtnStartClick,
      btnStart1: this.onBtnStartClick,
      btnStart2: this.onBtnStartClick,
      btnGameMenu: this.onBtnGameMenuClick,
      btnSetting: this.onBtnSettingClick,
    });
  }

  start() {
    this.gameModeMenu = this.dict.GameModeMenu!.get(UIGameModeMenu)!;
    this.gameModeMenu.node.active = false;
    loadAhead(Manager.Res.resPath.UILevelMark);
    this.initGameModeButton();
  }

  /** An edition's title may have buttons for the first modes. */
  initGameModeButton() {
    const { dict } = this;
    for (const mode of [0, 1, 2]) {
      const button = dict[`btnStart${mode}`];
      if (!button) continue;
      addLevelMark(button, mode);
      Manager.Res.setSprite(iconOfMode(mode), dict[`iconGameMode${mode}`]);
      const title = dict[`lblStart${mode}`]?.get(Label);
      if (title) title.text = Cfg.GameMode.get(mode + 1)!.Desc;
    }
    this.every(REPLAY, () => {
      for (const button of [dict.btnStart1, dict.btnStart2]) button?.get(ClipPlayer)?.play();
    });
  }

  onBtnStartClick() {
    this.emit(Manager.Res.resPath.UIGameModeSelect);
  }

  onBtnGameMenuClick() {
    click();
    const { node } = this.gameModeMenu;
    node.active = !node.active;
  }

  onBtnSettingClick() {
    click();
    this.emit(Manager.Res.resPath.UISetting);
  }

  /** Hook for a title whose buttons change while it is shown. */
  updateView() {}
}
