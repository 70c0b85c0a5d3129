import { ClipPlayer, type Label, type Node, needs } from '#engine';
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

/** A button that opens the list of modes, with one mode's progress on it. */
interface ModeButton {
  button: Node;
  icon?: Node;
  title?: Label;
}

/** The title's mode menu. */
export class UIGameStart extends View {
  gameModeMenu = needs(UIGameModeMenu);
  btnGameMenu!: Node;
  btnSetting?: Node;
  /** An edition's title may have buttons for the first modes. */
  modeButtons: ModeButton[] = [];

  override clickHandlers(): ClickEntry[] {
    return [
      ...this.modeButtons.map(({ button }): ClickEntry => [button, this.onBtnStartClick]),
      [this.btnGameMenu, this.onBtnGameMenuClick],
      this.btnSetting && [this.btnSetting, this.onBtnSettingClick],
    ];
  }

  override start() {
    this.gameModeMenu.node.active = false;
    loadAhead(Manager.Res.resPath.UILevelMark);
    this.initGameModeButton();
  }

  initGameModeButton() {
    for (const [mode, { button, icon, title }] of this.modeButtons.entries()) {
      addLevelMark(button, mode);
      Manager.Res.setSprite(iconOfMode(mode), icon);
      if (title) title.text = Cfg.GameMode.get(mode + 1)!.Desc;
    }
    this.every(REPLAY, () => {
      for (const { button } of this.modeButtons.slice(1)) button.get(ClipPlayer)?.play();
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

  // ---- fixed names; the game itself never calls them

  /** Hook for a title whose buttons change while it is shown. */
  updateView() {}
}
