import { audio, Button, bus, Label, loading, type Node, needs, type Sound, stage } from '#engine';
import { GameData } from '../../data/GameData';
import { clickLock } from '../../frame/Decorator';
import { getNumFromat } from '../../frame/game_utils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { click } from '../parts/click';
import { TapGuard } from '../parts/TapGuard';
import { avoidCameraHole } from '../parts/topBar';
import { GameLaunch } from '../splash/GameLaunch';
import { AddButton } from './AddButton';
import { checkSpecialAndPowerPanel } from './entryFee';
import { fitBars } from './fitBars';
import { checkInterstitial } from './interstitials';
import { LevelEnding } from './LevelEnding';
import { LevelEntry } from './LevelEntry';
import { LevelExit } from './LevelExit';
import { LevelGameCtrl } from './LevelGameCtrl';
import { LevelHelp } from './LevelHelp';
import { LevelStage } from './LevelStage';
import { Phase } from './phase';
import { HintPrice, SkipPrice } from './prices';

/** The screen on which every level is played. */
export class LevelGameView extends View {
  btnBack!: Node;
  btnRestart!: Node;
  btnSetting!: Node;
  btnHome!: Node;
  btnVideo = needs(Button);
  btnTips!: Node;
  btnNext!: Node;
  hintPrice = needs(HintPrice);
  skipPrice = needs(SkipPrice);
  imgVideoBg!: Node;
  imgBotVideo!: Node;
  lblLevel = needs(Label);
  lblLevelID = needs(Label);
  currency!: Node;
  bottom!: Node;
  stage = needs(LevelStage);
  /** Keeps taps from a level that has just come, and from the lower buttons. */
  guard = needs(TapGuard);
  /** Keeps every touch from the level and the buttons. */
  eventBreak!: Node;
  buttonSound!: Sound;
  bgm!: Sound;

  /** The number of the level in the map of the current mode. */
  level = 0;
  phase = Phase.Empty;
  readonly entry = new LevelEntry(this);
  readonly help = new LevelHelp(this);
  readonly ending = new LevelEnding(this);
  readonly exit = new LevelExit(this);
  readonly addButton = new AddButton(this);
  private releaseReload?: () => void;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnBack, this.onBtnBackClick],
      [this.btnHome, this.onBtnHomeClick],
      [this.btnRestart, this.onBtnRestartClick],
      [this.btnVideo, this.onBtnAddClick],
      [this.btnTips, this.onBtnTipsClick],
      [this.btnNext, this.onBtnNextClick],
      [this.btnSetting, this.onBtnSettingClick],
    ];
  }

  override registerEventListener() {
    for (const { events } of [this.entry, this.help, this.ending, this.exit, this.addButton]) bus.onAll(events, this);
    bus.onAll(
      {
        'hide-bottom': () => this.setBottomVisible(false),
        'show-bottom': () => this.setBottomVisible(true),
        'key-change': this.updateView,
        onBtnRestartClick: this.onBtnRestartClick,
        'show-levelID': () => void (this.lblLevelID.node.active = true),
        'event-break': () => void (this.eventBreak.active = true),
      },
      this,
    );
  }

  override onLoadComplete() {
    avoidCameraHole(this.btnBack, this.btnRestart, this.btnSetting);
    LevelGameCtrl.data.addFace = this.btnVideo.face;
    LevelGameCtrl.data.addIcon = this.imgBotVideo;
    // a reload would lose the level's stamina and what the player has done in it
    this.releaseReload = loading.holdReload(() => this.isUnderWay && !this.isLeaving);
  }

  override onDestroy() {
    super.onDestroy();
    audio.holdLoops(false);
    this.releaseReload?.();
  }

  override onOpen() {
    this.entry.enter(GameData.instance.getCurLevel());
    this.updateView();
    fitBars(this);
    if (GameLaunch.instance.isOpenPowerSystem) this.emit(Manager.Res.resPath.UITTPower);
    audio.stopMusic();
    audio.music(this.bgm);
    GameData.bgmID = 2;
  }

  /** What moves in a level waits while a popup covers it or its result is on the way; so do its sounds and the pulse. */
  override update() {
    const isCovered = Manager.UI.hasPopup || this.phase === Phase.Settled;
    this.stage.node.paused = this.btnTips.paused = isCovered;
    audio.holdLoops(isCovered);
  }

  /** A level stands on the stage, and its result is still to come. */
  get isUnderWay() {
    return this.phase === Phase.Playing || this.phase === Phase.Ending;
  }

  /** A level stands on the stage, be it won or not. */
  get isPlaced() {
    return this.isUnderWay || this.phase === Phase.Settled;
  }

  /** The player has asked to leave, and the next screen is still loading. The level goes on until then. */
  private get isLeaving() {
    const { UIHome, UIGameModeSelect } = Manager.Res.resPath;
    return this.awaited?.path === UIHome || this.awaited?.path === UIGameModeSelect;
  }

  /** Cancels the screens that were asked for and are still loading. */
  stopWaiting() {
    this.awaited = undefined;
    this.ending.cancelResult();
  }

  /** Mode and level as they stand in analytics names, such as "0_007". */
  get levelName() {
    return `${GameData.instance.getCurModeInstID()}_${getNumFromat(this.level, 3)}`;
  }

  updateView() {
    this.hintPrice.show();
    this.skipPrice.show();
  }

  private setBottomVisible(isVisible: boolean) {
    this.bottom.active = LevelGameCtrl.data.isShowBot = isVisible;
    // whoever taps through a story's talk means no button
    if (isVisible) this.guard.raise();
    isVisible ? Platform.instance.hideBannerAd() : Platform.instance.showBannerAd();
  }

  // ---- buttons

  click() {
    audio.effect(this.buttonSound);
  }

  onBtnBackClick() {
    // under a popup the finger was on the button before that came
    if (!Manager.UI.hasPopup) this.exit.goBack();
  }

  onBtnHomeClick() {
    this.click();
    this.ending.countBeforeLeaving();
    stage.load(Manager.Res.resPath.StartScene);
  }

  @clickLock(2)
  onBtnRestartClick() {
    this.click();
    this.entry.initLevel(true);
  }

  onBtnSettingClick() {
    click();
    this.emit(Manager.Res.resPath.UISetting);
  }

  onBtnAddClick() {
    this.addButton.offerVideo();
  }

  onBtnTipsClick() {
    this.help.askForHint();
  }

  onBtnNextClick() {
    this.help.askForSkip();
  }

  // ---- fixed names for hosts and for layouts with other buttons; the game itself never calls them

  static get isShowBot() {
    return LevelGameCtrl.data.isShowBot;
  }

  getMapCfg() {
    return LevelGameCtrl.data.getMapCfg();
  }

  initLevel(isRestart = false) {
    this.entry.initLevel(isRestart);
  }

  loadLevel(level: number) {
    this.entry.loadLevel(level);
  }

  destroyLevel() {
    this.entry.destroyLevel();
  }

  onGameRestart() {
    this.entry.initLevel(true);
  }

  checkSpecialAndPowerPanel() {
    checkSpecialAndPowerPanel();
  }

  checkAd() {
    checkInterstitial();
  }

  showSkip() {
    this.help.offerSkip();
  }

  onGameSkip() {
    this.help.skip();
  }

  gameResult() {
    this.ending.gameResult();
  }

  onGameNext() {
    this.ending.onGameNext();
  }

  nextLevel() {
    this.ending.nextLevel();
  }

  showLevelSelect() {
    this.emit(Manager.Res.resPath.UILevelSelectView);
  }

  showIdleHome() {
    this.exit.goHome(this.level);
  }

  onIdleGameSkip() {
    this.emit('gamelog', `level_skip_${this.levelName}`);
    GameData.instance.nextLevel();
    this.exit.goHome(GameData.instance.getCurLevel());
  }
}
