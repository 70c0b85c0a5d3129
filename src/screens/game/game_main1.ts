import { type Node, tween } from '#engine';
import { GameData } from '../../data/GameData';
import { isSwitchedOn } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, Scene } from '../../frame/view/MVCS';
import { loadAhead } from '../parts/loadAhead';
import { GameLaunch } from '../splash/GameLaunch';

/** The cheat panel opens after `TAPS` taps, each within `PACE` seconds of the last. */
const PACE = 0.5;
const TAPS = 10;

/** The scene in which levels are played. */
export class game_main1 extends Scene {
  btnCheat!: Node;
  /** Hides a change of scenery in a story. */
  cover!: Node;
  override assetPkg = { prefabs: [], audios: ['morra3/audios/button_click'], spriteframes: [] };
  clickNum = 0;
  cleanTimer = 0;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnCheat, this.onBtnCheatClick]];
  }

  override registerEventListener() {
    this.on('level-select', this.onLevelSelect, this);
    this.on('transition-show', () => this.showCover(), this);
    this.on('transition-hide', () => this.hideCover(), this);
  }

  override start() {
    this.enterGameMode();
    // preload the popups a little later, so that the level loads first
    this.after(1, () => {
      const { resPath } = Manager.Res;
      const { UITipsView, UISkipView, UIGameModeSelect, UIPowerNoEnough } = resPath;
      const result = GameData.instance.getIsStoryGameFromCurrent() ? resPath.UIStoryResultView : resPath.UIResultView;
      loadAhead(UITipsView, UISkipView, result, UIGameModeSelect, UIPowerNoEnough);
    });
  }

  onBtnCheatClick() {
    if (!isSwitchedOn('cheatpanel')) return;
    this.cleanTimer = 0;
    if (++this.clickNum === TAPS) this.emit(Manager.Res.resPath.UICheatView);
  }

  enterGameMode() {
    const { instance: data } = GameData;
    if (data.isAdventure()) return void GameLaunch.instance.idleGame?.open();
    const mode = data.getGameMode();
    // entering a newly unlocked mode makes its announcement needless
    if (mode === data.getNewGameMode()) data.setNewGameMode(0);
    if (mode === 0 && data.getTopLevel() === 0) data.setCurLevel(1);
    this.onLevelSelect();
  }

  onLevelSelect() {
    this.emit(Manager.Res.resPath.LevelGame);
  }

  override update(seconds: number) {
    this.cleanTimer += seconds;
    if (this.cleanTimer > PACE) this.clickNum = this.cleanTimer = 0;
    // a screen that was slow to load has stopped the story, which would have lifted it
    if (this.cover.active && Manager.UI.hasPopup) this.cover.active = false;
  }

  private showCover() {
    const { cover } = this;
    cover.stopTweens();
    cover.active = true;
    cover.opacity = 0;
    tween(cover).to(0.2, { opacity: 255 });
  }

  private hideCover() {
    this.cover.stopTweens();
    tween(this.cover).to(0.2, { opacity: 0 }).hide();
  }
}
