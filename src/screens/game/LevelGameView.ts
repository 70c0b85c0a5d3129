import { audio, bus, type EventHandlers, type EventName, type Node, needs, stage, tween, typeface } from '#engine';
import { Language } from '../../data/Language';
import { clickLock } from '../../frame/Decorator';
import { GameUtils } from '../../frame/GameUtils';
import { getNumFromat } from '../../frame/game_utils';
import { isSwitchedOn, switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import type { ClickEntry } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { click } from '../parts/click';
import { loadAhead } from '../parts/loadAhead';
import { giveKeys, givePower, HINT_PRICE, SKIP_PRICE } from '../parts/purse';
import { watchVideo } from '../parts/video';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { LevelStage, stopPulse } from './LevelStage';
import { HintPrice, SkipPrice } from './prices';

/** Seconds without a touch after which the hint button draws attention. */
const IDLE = 20;
/** Seconds that a win waits for its result screen to load before the top bar works again. */
const RESULT_TIMEOUT = 5;
/** Winning these levels is reported with the player's number of login days. */
const MARKERS = [30, 50];

/** The screen on which every level is played: what its buttons cost and do, and what follows a win. */
export class LevelGameView extends LevelStage {
  hintPrice = needs(HintPrice);
  skipPrice = needs(SkipPrice);

  /** The path of the screen that follows the win. */
  private resultPath: EventName | '' = '';

  clickHandlers(): ClickEntry[] {
    return this.optionalButtons({
      btnBack: this.onBtnBackClick,
      btnHome: this.onBtnHomeClick,
      btnRestart: this.onBtnRestartClick,
      btnVideo: this.onBtnAddClick,
      btnTips: this.onBtnTipsClick,
      btnNext: this.onBtnNextClick,
      btnSetting: this.onBtnSettingClick,
    });
  }

  protected initLevelGameEvent() {
    const events: EventHandlers = {
      game_success1: this.onSolved,
      game_success2: this.gameResult,
      game_initLevel: this.onRealLevel,
      onRestartBtn: this.onGameRestart,
      'game-max': this.onGameMax,
      'game-skip': this.onGameSkip,
      'key-change': this.onKeyChange,
      'game-next': this.onGameNext,
      'game-pingfen': this.onRated,
      'video-key': this.onBtnAddClick,
      'show-levelID': this.onShowLevelID,
      'jump-level': this.onJump,
      showFullAd: this.checkAd,
      'story-lost': this.onLost,
      'level-lost': this.onLost,
      onBtnTipsClick: this.onBtnTipsClick,
      onBtnNextClick: this.onBtnNextClick,
      onBtnBackClick: this.onBtnBackClick,
      onBtnRestartClick: this.onBtnRestartClick,
      game_tipsNum: this.onTipsNumChange,
      loadLevel: this.loadLevel,
      checkSpecialAndPowerPanel: this.checkSpecialAndPowerPanel,
      'event-break': this.onEventBreak,
      [Manager.Res.resPath.UILevelSelectView]: this.destroyLevel,
    };
    bus.onAll(events, this);
  }

  private onEventBreak() {
    this.show('eventBreak', true);
  }

  private onShowLevelID() {
    this.show('lblLevelID', true);
  }

  /** Replaces the rating level with the real one. */
  private onRealLevel() {
    this.initLevel();
  }

  private onSolved() {
    Platform.instance.vibrate(false);
    this.show('eventBreak', true);
    this.preloadNext();
    // the first level has brought only its own characters; English needs no others
    if (Language.instance.lan !== 'en') typeface.loadAll();
  }

  /** Preloads the next level of this mode. */
  private preloadNext() {
    const next = this.getMapCfg()?.get(this.level + 1);
    if (next) loadAhead(this.prefabPath(next.levelID));
  }

  private onRated(stars: number) {
    this.emit('gamelog', `Level_evaluate_${getNumFromat(this.level, 3)}`, stars);
  }

  private onJump(level: number) {
    this.level = level;
    this.initLevel();
  }

  // ---- after a win

  /** Settles a win or a skip, only once per placed level. */
  gameResult() {
    if (this.isSettled) return;
    this.isSettled = true;
    this.stopWaiting();
    const { level, gameData } = this;
    if (level === gameData.getCurLevel()) {
      if (level < gameData.getTopLevel()) gameData.setCurLevel(level + 1);
      else if (!gameData.nextLevel()) this.onLevelNext(level);
    }
    this.showUIResult();
    this.emit('game-result', level);
  }

  private onLevelNext(level: number) {
    if (this.gameData.getGamePassLevel(level)) return;
    this.emit('gameLevel-log', level);
    this.gameData.setGamePassLevel(level, 1);
  }

  private showUIResult() {
    if (!this.isGame) return;
    const { level, gameData } = this;
    const { resPath } = Manager.Res;
    Platform.instance.hideBannerAd();
    const row = this.getMapCfg()?.get(level);
    const isStory = !!row?.levelID.includes('story');
    const hasGift = GameLaunch.instance.isOpenPowerSystem && row?.powerReward === 1;
    if (isStory && hasGift && !isSwitchedOn('Giftlevel')) {
      this.resultPath = resPath.UIPowerReward;
      this.emit(this.resultPath);
    } else if (gameData.isAdventure() && GameLaunch.instance.idleGame?.bringsFan(level)) {
      this.resultPath = resPath.UIGetFans;
      this.emit(this.resultPath, level);
    } else {
      this.resultPath = isStory ? resPath.UIStoryResultView : resPath.UIResultView;
      this.emit(this.resultPath, { level, gameMode: gameData.getGameMode() });
    }
    this.after(RESULT_TIMEOUT, () => this.unblockWithoutResult());
    this.emit('gamelog', `level_win_${this.levelName}`);
    if (MARKERS.includes(level)) this.emit('gamelog', `Level_marker_${getNumFromat(level, 3)}`, gameData.getLoginDay());
  }

  private unblockWithoutResult() {
    if (!Manager.UI.isLoading(this.resultPath)) return;
    this.show('eventBreak', false);
    this.show('Bot', false);
  }

  protected stopWaiting() {
    this.awaited = undefined;
    for (const path of [this.resultPath, Manager.Res.resPath.UISkipView]) Manager.UI.cancel(path);
  }

  private onGameMax() {
    GameUtils.showText('你已通关所有关卡');
  }

  private onGameNext() {
    const { gameData } = this;
    if (gameData.getLevelIsMaxByGameModeAndLevel(gameData.getGameMode(), this.level)) {
      const [mode, level] = gameData.getRecentlyGameModeAndLevel();
      gameData.setGameMode(mode);
      gameData.setCurLevel(level);
    }
    this.level = gameData.getCurLevel();
    this.initLevel();
  }

  onGameRestart() {
    this.initLevel(true);
  }

  // ---- leaving without a result screen

  showLevelSelect() {
    this.emit(Manager.Res.resPath.UILevelSelectView);
  }

  showIdleHome() {
    this.leaveForHome(this.level);
  }

  onIdleGameSkip() {
    this.emit('gamelog', `level_skip_${this.levelName}`);
    this.gameData.nextLevel();
    this.leaveForHome(this.gameData.getCurLevel());
  }

  /** On the office's map the marker walks from the level just played to `next`. */
  private leaveForHome(next: number) {
    const { UIHome } = Manager.Res.resPath;
    this.isLeaving = true;
    this.whenLoaded(UIHome, () => {
      this.emit(UIHome, this.level, next);
      this.onClose();
    });
  }

  nextLevel() {
    this.onLevelNext(this.level);
    this.gameData.nextLevel();
    this.level = this.gameData.getCurLevel();
    this.initLevel();
  }

  // ---- the bars

  private click() {
    audio.effect(this.buttonSound);
  }

  onBtnBackClick() {
    this.click();
    const { UIGameModeSelect, UIHome } = Manager.Res.resPath;
    const isAdventure = this.gameData.isAdventure();
    this.isLeaving = true;
    this.whenLoaded(isAdventure ? UIHome : UIGameModeSelect, () => {
      this.stopWaiting();
      Platform.instance.hideBannerAd();
      if (isAdventure) {
        this.emit('audio-stop-all');
        return this.showIdleHome();
      }
      this.emit(UIGameModeSelect);
      this.emit('audio-stop-all');
      this.onClose();
    });
  }

  onBtnHomeClick() {
    this.click();
    stage.load(Manager.Res.resPath.StartScene);
  }

  @clickLock(2)
  onBtnRestartClick() {
    this.click();
    this.onGameRestart();
  }

  onBtnSettingClick() {
    click();
    this.emit(Manager.Res.resPath.UISetting);
  }

  /**
   * The last result screen is still shrinking away. A tap then was meant for it, and a skip would find no result
   * screen to open.
   */
  private get isResultLeaving() {
    const { UIResultView, UIStoryResultView, UIPowerReward } = Manager.Res.resPath;
    return [UIResultView, UIStoryResultView, UIPowerReward].some(path => Manager.UI.isClosing(path));
  }

  onBtnTipsClick() {
    if (!this.isPlaced || this.isResultLeaving) return;
    this.click();
    this.emit('gamelog', `leve_TipsClick_${this.levelName}`);
    this.isLeaving = false;
    this.whenLoaded(Manager.Res.resPath.UITipsView, () => this.sellHint());
  }

  /** The first hint of a level costs keys or a video; after that it is free to look at. */
  private sellHint() {
    const { gameData, level } = this;
    this.tipsNum = gameData.getTipNumber();
    if (this.tipsNum >= 1) return this.emit(Manager.Res.resPath.UITipsView, { level });
    if (gameData.getKey() < HINT_PRICE) {
      return watchVideo(() => this.isValid && this.onVideoTipsSuccess());
    }
    this.openPaidHint();
    gameData.addKey(-HINT_PRICE);
  }

  private openPaidHint() {
    this.gameData.setTipNumber(++this.tipsNum);
    this.emit(Manager.Res.resPath.UITipsView, { level: this.level });
    this.onTipsNumChange();
  }

  private onVideoTipsSuccess() {
    this.openPaidHint();
    if (GameLaunch.instance.isOpenPowerSystem) this.emit('levelVideoTipClose2');
    this.emit('gamelog', `tip${this.tipsNum}_ads`);
  }

  private onTipsNumChange() {
    this.updateTipsVideoIcon();
    this.emit('gamelog', `level_tip${this.tipsNum}_${this.levelName}`);
  }

  @clickLock(1)
  onBtnNextClick() {
    if (!this.isPlaced || this.isResultLeaving) return;
    this.click();
    if (this.gameData.getKey() >= SKIP_PRICE) return this.showSkip();
    watchVideo(() => {
      if (!this.isValid) return;
      this.onGameSkip();
      this.emit('gamelog', 'skip_ads');
    });
  }

  showSkip() {
    this.emit(Manager.Res.resPath.UISkipView);
  }

  onGameSkip() {
    if (this.isSettled || !this.isPlaced) return;
    this.emit('gamelog', `level_skip_${this.levelName}`);
    this.gameResult();
  }

  onBtnAddClick() {
    this.click();
    this.emit('gamelog', 'addkey_click');
    if (switchNumber('Adpannel') === 1) return this.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Asked);
    const reward = () => {
      GameLaunch.instance.isOpenPowerSystem ? givePower(switchNumber('staminaPerAds')) : giveKeys();
      this.emit('gamelog', 'addkey_ads');
    };
    watchVideo(reward);
  }

  private onKeyChange() {
    this.updateView();
  }

  protected updateView() {
    this.skipPrice.show();
    this.updateTipsVideoIcon();
  }

  private updateTipsVideoIcon() {
    this.hintPrice.show();
  }

  // ---- small motions

  update(seconds: number) {
    this.tipsAnimCount += seconds;
    this.showBtnTipsAction(this.tipsAnimCount > IDLE);
  }

  private showBtnTipsAction(isOn: boolean) {
    if (isOn === this.isAnimAction) return;
    this.isAnimAction = isOn;
    isOn ? pulse(this.dict.btnTips!) : stopPulse(this.dict.btnTips!);
  }

  /** Pulses the restart button: after a lost level or a bad ending it is the only way to go on. */
  private onLost() {
    pulse(this.dict.btnRestart!);
  }

  /** Wobbles the add button every ten seconds while the player can't afford a skip. */
  protected initAnimation() {
    const icon = this.dict.imgBotVideo;
    if (!icon) return;
    this.every(10, () => {
      if (this.gameData.getKey() >= SKIP_PRICE) return;
      icon.stopTweens();
      const wave = tween(icon);
      for (const angle of [5, 0, -5, 0, 5, 0, -5, 0]) wave.to(0.1, { angle });
    });
  }
}

function pulse(button: Node) {
  stopPulse(button);
  tween(button).forever(round => {
    for (const scale of [1.2, 1, 0.8, 1]) round.to(0.3, { scale });
  });
}
