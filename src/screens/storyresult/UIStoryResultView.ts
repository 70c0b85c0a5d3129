/*
 * Celebrates a finished story stage and leads on to the next level or back to a restart. Most
 * nodes are looked up by name in dict, so the names used here must match those in the party, the
 * button layouts and the currency corner. Opening resets the state, then the stamina setting and
 * the host's view style decide which layout shows, and its buttons follow after a delay. The
 * leaving flag and the video offer together keep one opening from going on twice.
 */
import { audio, InputBlocker, Label, type Node, node, Prefab, part, type Sound, sound } from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { PlatformConfig } from '../../hosts/PlatformConfig';
import { eFullAdStrategy, eViewStyle } from '../../hosts/PlatformDefine';
import { cornerCurrency } from '../currency/currency';
import { throwConfetti } from '../parts/confetti';
import { ground } from '../parts/ground';
import { popIn } from '../parts/popIn';
import { giveKeys, givePower } from '../parts/purse';
import { VideoOffer } from '../parts/video';
import { nativeBannerType } from '../result/nativeBanner';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { buttonLayouts } from './buttonLayouts';
import { gatherCast, party, win } from './party';
import { UIStoryResultCtrl } from './UIStoryResultCtrl';

/** After a stage of a story: everybody dances, and the story goes on. */
export class UIStoryResultView extends View {
  winParticle!: Node;
  winSound!: Sound;

  private data = UIStoryResultCtrl.data;
  private gameData = GameData.instance;
  private isLeaving = false;
  private video = new VideoOffer();

  clickHandlers(): ClickEntry[] {
    const { dict } = this;
    // Each layout has its own restart and next buttons, but all share two handlers. The stamina
    // layout has two next buttons, and showNext leaves one of them visible.
    const restarts = ['btn_restart', 'btn_restart_oppo', 'btnRestart_Page1'];
    const nexts = ['btn_next', 'btn_next_oppo', 'btnNext0_Page1', 'btnNext1_Page1'];
    return [
      ...restarts.map(name => [dict[name], this.onBtnRestart]),
      ...nexts.map(name => [dict[name], this.onBtnNext]),
      [dict.checkbox, this.onCheckBoxClick],
      [dict.btnShare_Page1, this.onBtnShareClick],
      [dict.btn_reward_oppo, this.onBtnOppoReward],
    ];
  }

  onLoadComplete() {
    if (isQuickGame()) this.emit('showFullAd');
  }

  onOpen() {
    // Comes first, since the steps below start timers that a later cancel would stop.
    this.cancel();
    this.isLeaving = false;
    // isTaken on the old offer would keep the next buttons blocked, so every opening needs a new
    // one.
    this.video = new VideoOffer();
    gatherCast(this.dict.dancers!);
    throwConfetti(this.winParticle);
    audio.effect(this.winSound);
    popIn(this.dict.title!, 0.3);
    this.updateView();
    this.initPlatformUI();
    const { dict } = this;
    // Hidden when the switch is exactly 1, shown for any other value; a hidden checkbox also rules
    // out the stamina video in goOnWithPower.
    dict.checkbox!.active = switchNumber('StoryNotTouchMistake') !== 1;
    dict.lblCheck!.get(Label)!.text = formatStr('观看视频，补充%d体力', switchNumber('staminaPerAds'));
    this.checkMistakeAd();
  }

  private updateView() {
    const { level, gameMode } = this.data.vo;
    const isLast = this.gameData.getLevelIsMaxByGameModeAndLevel(gameMode, level);
    // Both conditions are needed: being the last level is not enough in a mode that is no story.
    this.dict.lblTips!.active = isLast && this.gameData.getIsStoryGame(gameMode, level);
  }

  /** Hosts may want an advertisement beside some results. */
  private checkMistakeAd() {
    const type = nativeBannerType();
    if (!type) return;
    // The extra 0.2 seconds let the button row appear first: a switch value of 1 gives buttons at
    // 1 second and the advertisement at 1.2.
    this.after(switchNumber('excitationAd_nextLvShowTime') + 0.2, () => {
      const platform = Platform.instance;
      const { fullAdStrategy } = PlatformConfig.getAppConfig();
      if (fullAdStrategy === eFullAdStrategy.Tarvo) platform.showAdByBMSFiled('adType_endSceneTypeChange');
      // The Tarvo case ends here too, so its advertisement and the native banner never come
      // together.
      if (fullAdStrategy !== eFullAdStrategy.None) return;
      platform.showNativeAdvanceBannerType(type, platform.server.getIsOpenByWIPFiled('NativeAdClose'));
    });
  }

  // ---- the buttons

  private get hasPower() {
    return GameLaunch.instance.isOpenPowerSystem;
  }
  private get isOppo() {
    return PlatformConfig.getAppConfig().viewStyle === eViewStyle.Oppo;
  }

  /**
   * The stamina setting is tested before the host's style, so the three layouts exclude each
   * other. Only the shown layout's counter moves: the next button's count with stamina, the result
   * count on OPPO, none in the plain one.
   */
  private initPlatformUI() {
    const { dict, hasPower, isOppo } = this;
    dict.Currency!.active = !hasPower;
    dict.PowerSystem!.active = hasPower;
    dict.btnShare_Page1!.active = Platform.instance.sdk.canShare;
    dict.Normal!.active = !hasPower && !isOppo;
    dict.Oppo!.active = !hasPower && isOppo;
    if (hasPower) this.showNext(this.isOtherNextDue());
    else if (isOppo) this.gameData.addOppoResultNum(1);
    this.showLater(hasPower ? dict.ButtonIntervalShow! : isOppo ? dict.Bot_Buttons_oppo! : dict.Bot_Buttons!);
  }

  private showLater(row: Node) {
    // An earlier opening may have left the row visible, so it is hidden again before the wait.
    row.active = false;
    this.after(switchNumber('excitationAd_nextLvShowTime'), () => void (row.active = true));
  }

  /** Every so many results the next button looks different. */
  private isOtherNextDue() {
    this.gameData.addResultButtonClickCount(1);
    const interval = switchNumber('StoryNextButtonMistakeInterval');
    // Without the first test an interval of 0 would make the remainder NaN, which is falsy, and
    // the other button would show every time. With an interval of 5, four results return false and
    // the fifth resets the count and returns true.
    if (!interval || this.gameData.getResultButtonClickCount() % interval) return false;
    this.gameData.setResultButtonClickCount(0);
    return true;
  }

  private showNext(isOther: boolean) {
    this.dict.btnNext0_Page1!.active = !isOther;
    this.dict.btnNext1_Page1!.active = isOther;
  }

  private onCheckBoxClick() {
    // onOpen does not reset the tick; it changes the checkbox's visibility alone.
    this.dict.check!.active = !this.dict.check!.active;
  }

  private onBtnShareClick() {
    Platform.instance.shareAppMessage().catch(() => {});
  }

  private async onBtnRestart() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // The event waits until closing is done, unlike in goOn, where it goes out before the view
    // closes.
    await this.onClose();
    this.emit('onRestartBtn');
  }

  private onBtnNext() {
    // A taken offer goes on by itself once it is rewarded, so a tap on next in the meantime is
    // ignored.
    if (this.isLeaving || this.video.isTaken) return;
    if (this.hasPower) return this.goOnWithPower();
    // Reached without the stamina system only. The video is requested but not awaited, so goOn
    // follows at once.
    if (this.isOppo) this.playForcedVideo();
    this.goOn();
  }

  /** Emits "game-next" only once per opening, because each one loads and charges a level. */
  private goOn() {
    if (this.isLeaving) return;
    // Set before the emit, so that anything the event sets off that leads back here finds the way
    // closed.
    this.isLeaving = true;
    this.emit('game-next');
    this.onClose();
  }

  private goOnWithPower() {
    const { checkbox, check } = this.dict;
    if (checkbox!.active && check!.active) {
      this.showNext(true);
      // The stamina is added before goOn, so that the next level is started with the reward
      // already in the purse.
      return this.video.take(() => {
        givePower(switchNumber('staminaPerAds'));
        this.goOn();
      });
    }
    // An empty stamina store opens the popup and does not mark the view as leaving, so next can be
    // tapped again.
    if (this.gameData.getPowerNow() <= 0) return this.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Story);
    this.goOn();
  }

  private playForcedVideo() {
    const { server } = Platform.instance;
    // Each opening of the OPPO layout adds 1 to the count, so a switch value of 4 makes the fourth
    // result due.
    const isDue = this.gameData.getOppoResultNum() >= switchNumber('excitationAd_buttonNum');
    if (!isDue || !server.getIsOpenByWIPFiled('excitationAd_isClose')) return;
    Platform.instance.showRewardVideoAd();
    // Reset after a request only; when the server setting forbids the video, the count stays and
    // the next result is due as well.
    this.gameData.setOppoResultNum(0);
  }

  /** Watching the video for keys spares the player the forced one. */
  private onBtnOppoReward() {
    if (this.isLeaving) return;
    // Calls goOn directly, which bypasses the forced video in onBtnNext, and leaves the result
    // count untouched.
    this.video.take(() => {
      giveKeys();
      this.goOn();
    });
  }

  /**
   * Both ways out pass through here, so the banner does not stay behind after the result.
   */
  onClose() {
    Platform.instance.hideBannerAd();
    return super.onClose();
  }
}

/**
 * The confetti node is both the winParticle field and the last child, which puts it in front of
 * the party and the buttons.
 */
export default new Prefab(
  node(
    'UIStoryResultView',
    {},
    part(UIStoryResultView, { winParticle: win, winSound: sound('win') }),
    part(InputBlocker),
    ground(),
    party,
    // before the stamina counter, which names its nodes alike
    cornerCurrency(),
    buttonLayouts,
    win,
  ),
);
