import {
  audio,
  instantiate,
  keepTrying,
  Label,
  loading,
  type Node,
  type Prefab,
  pop,
  type Sound,
  type Touch,
  tween,
} from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { Shrinks } from '../../frame/fit/Shrinks';
import { getNumFromat } from '../../frame/game_utils';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { TouchSound } from '../../frame/sound/TouchSound';
import { View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { ink } from '../../play/scenery/palette';
import { payEntry } from '../parts/purse';
import { avoidCameraHole, hasTimedButtons } from '../parts/topBar';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { checkInterstitial } from './interstitials';
import { LevelGameCtrl } from './LevelGameCtrl';
import type { LevelGameData } from './LevelGameData';

const RATING = '-1000';
const log = (...what: unknown[]) => console.log('[LevelGame]', ...what);

export function stopPulse(button: Node) {
  button.stopTweens();
  button.scale = 1;
}

/** The base class of the level screen: how a level is entered, paid for, loaded and placed. */
export abstract class LevelStage extends View {
  buttonSound!: Sound;
  bgm!: Sound;
  /** Receives a new player's first touch. */
  touchNode!: Node;

  protected level = 0;
  protected isRestart = false;
  protected isGame = false;
  protected tipsNum = 0;
  protected data!: LevelGameData;
  protected gameData!: GameData;
  protected levelDirPath = 'vantu_kel/prefab/level/';
  protected levelID = '';
  protected tipsAnimCount = 0;
  protected isAnimAction = false;
  /** The level on the stage has been won or skipped. */
  protected isSettled = false;
  /** The level has loaded and is on the stage. */
  protected isPlaced = false;
  /** The player has asked to leave the level. */
  protected isLeaving = false;
  /** True from a new entry until its level is placed and charged. */
  private isEntryDue = false;
  private releaseReload?: () => void;
  /** Counts level loads; only the latest one is placed. */
  private request = 0;

  /** Cancels the popups that were requested but are still loading. */
  protected abstract stopWaiting(): void;
  protected abstract updateView(): void;
  protected abstract initAnimation(): void;
  protected abstract initLevelGameEvent(): void;

  onLoad() {
    super.onLoad();
    this.data = LevelGameCtrl.data;
    this.gameData = GameData.instance;
    this.data.addFace = this.dict.btnVideoFace;
    this.initPlatformUIAdapt();
    this.on('hide-bottom', () => this.setBottomVisible(false), this);
    this.on('show-bottom', () => this.setBottomVisible(true), this);
    // a reload would lose the level's stamina and what the player has done in it
    this.releaseReload = loading.holdReload(() => this.isPlaced && !this.isSettled && !this.isLeaving);
  }

  onDestroy() {
    super.onDestroy();
    this.releaseReload?.();
  }

  onOpen() {
    this.level = this.gameData.getCurLevel();
    this.initLevel();
    this.initLevelGameEvent();
    this.initBMS();
    this.initAD();
    this.updateView();
    this.checkPlatform();
    this.placeNumber();
    this.node.on('start', this.onAnyTouch, this);
    audio.stopMusic();
    audio.music(this.bgm);
    GameData.bgmID = 2;
  }

  /** Hooks for a screen that sets itself up by the server's switches, or brings ads of its own. */
  protected initBMS() {}
  protected initAD() {}

  private onAnyTouch() {
    this.tipsAnimCount = 0;
  }

  private checkPlatform() {
    if (GameLaunch.instance.isOpenPowerSystem) {
      for (const name of ['Currency', 'btnHome', 'imgVideoBg']) this.show(name, false);
      this.emit(Manager.Res.resPath.UITTPower);
    }
    if (Platform.instance.getIsWeChat() || isQuickGame()) this.show('btnHome', false);
  }

  private initPlatformUIAdapt() {
    avoidCameraHole(this.dict.btnBack, this.dict.btnRestart, this.dict.btnSetting);
  }

  /** The level's number stands between the buttons, or above them where they leave no room. */
  private placeNumber() {
    const { lblLevel, btnSetting, btnHome } = this.dict;
    const { x: left } = btnSetting!;
    const right = btnHome!.active || isQuickGame() ? btnHome!.x : 210;
    const room = hasTimedButtons() ? 0 : right - left - 116;
    if (room < 120) {
      Object.assign(lblLevel!, { x: 0, y: 66 });
      lblLevel!.get(Label)!.size = 30;
    } else {
      lblLevel!.x = (left + right) / 2;
      lblLevel!.get(Shrinks)!.room = room;
    }
  }

  protected show(name: string, isShown: boolean) {
    const node = this.dict[name];
    if (node) node.active = isShown;
  }

  initLevel(isRestart = false) {
    const { level, gameData } = this;
    this.isRestart = isRestart;
    this.isEntryDue ||= !isRestart;
    TouchSound.canPlay = gameData.getIsStoryGame(gameData.getGameMode(), level);
    this.loadLevel(level);
    this.dict.lblLevel!.get(Label)!.text = formatStr('第%d关', level);
    for (const name of ['btnTips', 'btnRestart']) stopPulse(this.dict[name]!);
    this.isGame = true;
    this.show('eventBreak', false);
  }

  private chargeEntry(level: number) {
    const { gameData, isEntryDue } = this;
    this.isEntryDue = false;
    if (!isEntryDue || !GameLaunch.instance.isOpenPowerSystem) return;
    gameData.getIsStoryGame(gameData.getGameMode(), level) ? payEntry() : this.checkSpecialAndPowerPanel();
  }

  /** Asks for the stamina that a level costs; special levels must have been unlocked. */
  protected checkSpecialAndPowerPanel() {
    if (!GameLaunch.instance.isOpenPowerSystem) return;
    const level = this.gameData.getCurLevel();
    const isReviewed = switchNumber('isAuditing') === 1;
    if (!isReviewed && this.getMapCfg()?.get(level)?.isSpecial === 1 && !this.isUnlocked(level)) {
      return this.emit(Manager.Res.resPath.UIChallengeLevel, level);
    }
    if (this.judgePower()) payEntry();
  }

  private isUnlocked(level: number) {
    const mode = this.gameData.getGameMode();
    const unlocked = this.gameData.getUnlockSpecialLevel_Mode();
    if (!unlocked[mode]) this.gameData.addKeyToSpecialLevel_Mode(mode);
    return (unlocked[mode] ?? []).includes(level);
  }

  private judgePower() {
    const power = this.gameData.getPowerNow();
    const isLow = power < switchNumber('staminaAdsTrigger');
    if (power > 0 && !isLow) return true;
    this.emit(Manager.Res.resPath.UIPowerNoEnough, power > 0 ? Need.LowEntry : Need.Entry);
    return false;
  }

  protected getMapCfg() {
    return this.data.getMapCfg();
  }

  protected destroyLevel() {
    this.isPlaced = false;
    this.dict.levelNode!.destroyChildren();
  }

  protected loadLevel(level: number) {
    this.emit('show-bottom');
    this.emit('level-enter');
    const row = this.getMapCfg()?.get(level);
    if (!row && this.isPlaced) return;
    this.dict.lblLevelID!.get(Label)!.text = row?.levelID ?? '';
    this.runTransformState();
    this.destroyLevel();
    this.isSettled = this.isLeaving = false;
    this.stopWaiting();
    this.request++;
    // a level that is in no map costs and offers nothing
    if (!row) return this.show('Bot', false);
    this.levelID = this.asksForRating(level) ? RATING : row.levelID;
    if (this.levelID === RATING) {
      this.show('Bot', false);
      this.emit('gamelog', 'Evaluate_appear', getNumFromat(level, 3));
    }
    this.requestPrefab(level);
    if (!this.isRestart) this.countEntry(level);
  }

  private asksForRating(level: number) {
    const { gameData } = this;
    if (gameData.getIsMark() || gameData.getIsMarkByList(level) || gameData.getGameMode() !== 0) return false;
    return Platform.instance.server.getSwitchArrNumberFiled('evaluatelv').includes(level);
  }

  private requestPrefab(level: number) {
    const { request } = this;
    const path = this.prefabPath(this.levelID);
    const isWanted = () => this.isValid && request === this.request;
    void keepTrying(() => Manager.Assets.loadPrefab(path), isWanted).then(prefab =>
      this.after(0, () => isWanted() && this.place(prefab, level)),
    );
  }

  protected prefabPath(levelID: string) {
    return `${this.levelDirPath}vantu_kel_level${levelID}`;
  }

  private countEntry(level: number) {
    this.tipsNum = 0;
    this.gameData.setTipNumber(0);
    this.gameData.setCurrentIsSuc(false);
    this.level = level;
    this.emit('gamelog', this.levelID === RATING ? 'level_in-1000' : `level_in_${this.levelName}`);
    this.gameData.addResultTimes(1);
    if (!isQuickGame()) this.checkAd();
  }

  protected checkAd() {
    checkInterstitial();
  }

  /** Mode and level as they stand in analytics names, such as "0_007". */
  protected get levelName() {
    return `${this.gameData.getCurModeInstID()}_${getNumFromat(this.level, 3)}`;
  }

  private place(prefab: Prefab, level: number) {
    const instance = instantiate(prefab);
    this.show('eventBreak', false);
    // drop the timers that were started for the previous level
    this.cancel();
    this.dict.levelNode!.addChild(instance);
    this.isPlaced = true;
    this.chargeEntry(level);
    log(`关卡加载成功 关卡id: ${this.levelID}`);
    if (level === 1 && this.gameData._vo.isFirstEnterGame) this.awaitFirstTouch();
    Platform.instance.record(false);
    this.after(1, () => Platform.instance.record(true));
    this.initAnimation();
    const title = instance.child('title') ?? instance.child('lblTitle');
    if (title) title.color = ink;
    this.gameData.setGameStep(0);
    this.emit('load-level', level);
    this.updateView();
    if (!this.isRestart) this.emit('game-init', this.level);
  }

  private awaitFirstTouch() {
    this.touchNode.off({ target: this });
    this.touchNode.on('start', this.onFirstTouch, this, true);
  }

  private onFirstTouch(_touch: Touch) {
    if (!this.gameData._vo.isFirstEnterGame) return;
    this.gameData._vo.isFirstEnterGame = false;
    this.emit('gamelog', 'first_click_new');
    log('用户第一次点击');
    this.gameData.saveData();
  }

  /** Fades out a cover over the new level. */
  private runTransformState() {
    const cover = this.dict.transform!;
    cover.stopTweens();
    cover.active = true;
    cover.opacity = 255;
    tween(cover).to(0.4, { opacity: 0 }, pop).hide();
  }

  protected setBottomVisible(isVisible: boolean) {
    this.show('Bot', isVisible);
    this.data.isShowBot = isVisible;
    isVisible ? Platform.instance.hideBannerAd() : Platform.instance.showBannerAd();
  }
}
