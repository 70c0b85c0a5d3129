/*
 * Shows the result of a story stage with one of three button layouts: stamina, OPPO store or
 * plain. Each opening resets the state, stages the party, picks the layout from the launch and
 * host settings and brings in its button row after a delay. Restart and next share a flag that
 * lets one of them through per opening. Going on may involve a video, either taken for stamina or
 * keys or forced after enough results. The prefab at the end passes the nodes in as fields.
 */
import { audio, InputBlocker, Label, type Node, needs, node, Prefab, part, type Sound, sound } from '#engine';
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
import { inPlace, pageGround } from '../parts/ground';
import { popIn } from '../parts/popIn';
import { giveKeys, givePower } from '../parts/purse';
import { Offer } from '../parts/video';
import { nativeBannerType } from '../result/nativeBanner';
import { GameLaunch } from '../splash/GameLaunch';
import { Need } from '../stamina/UIPowerNoEnoughCtrl';
import { buttonFields, buttonLayouts } from './buttonLayouts';
import { gatherCast, party, partyFields, win } from './party';
import { UIStoryResultCtrl } from './UIStoryResultCtrl';

/** Seconds until the fanfare, so that the chime of the stage's end can be heard. */
const AFTER_CHIME = 0.5;

/** After a stage of a story: everybody dances, and the story goes on. */
export class UIStoryResultView extends View {
  winParticle!: Node;
  winSound!: Sound;
  title!: Node;
  dancers!: Node;
  /** Tells that there are no further stories yet. */
  lblTips!: Node;
  currency!: Node;

  restarts!: Node[];
  nexts!: Node[];
  // the plain layout and its buttons, which come a little later
  plain!: Node;
  plainRow!: Node;
  // that of the OPPO store
  oppo!: Node;
  oppoRow!: Node;
  btnReward!: Node;
  // that of the stamina system
  power!: Node;
  powerRow!: Node;
  checkbox!: Node;
  check!: Node;
  lblCheck = needs(Label);
  btnShare!: Node;
  powerNext!: Node;
  otherNext!: Node;

  private data = UIStoryResultCtrl.data;
  private gameData = GameData.instance;
  private isLeaving = false;
  private offer = new Offer();

  override clickHandlers(): ClickEntry[] {
    return [
      ...this.restarts.map((button): ClickEntry => [button, this.onBtnRestart]),
      ...this.nexts.map((button): ClickEntry => [button, this.onBtnNext]),
      [this.checkbox, this.onCheckBoxClick],
      [this.btnShare, this.onBtnShareClick],
      [this.btnReward, this.onBtnOppoReward],
    ];
  }

  override onLoadComplete() {
    if (isQuickGame()) this.emit('showFullAd');
  }

  override onOpen() {
    // Has to come before the after calls below, or it would cancel this opening's own timers too.
    this.cancel();
    this.isLeaving = false;
    // A new offer for each opening, so that one taken last time has no effect on this one.
    this.offer = new Offer();
    gatherCast(this.dancers);
    throwConfetti(this.winParticle);
    this.after(AFTER_CHIME, () => audio.effect(this.winSound));
    popIn(this.title, 0.3);
    this.updateView();
    this.initPlatformUI();
    // Any value but 1 shows the checkbox. goOnWithPower also looks at this, so a tick on a hidden
    // checkbox starts no video.
    this.checkbox.active = switchNumber('StoryNotTouchMistake') !== 1;
    this.lblCheck.text = formatStr('观看视频，补充%d体力', switchNumber('staminaPerAds'));
    this.checkMistakeAd();
  }

  private updateView() {
    const { level, gameMode } = this.data.vo;
    const isLast = this.gameData.getLevelIsMaxByGameModeAndLevel(gameMode, level);
    // The last level of a mode that is no story gets no tip.
    this.lblTips.active = isLast && this.gameData.getIsStoryGame(gameMode, level);
  }

  /** Hosts may want an advertisement beside some results. */
  private checkMistakeAd() {
    const type = nativeBannerType();
    if (!type) return;
    // Waits 0.2 seconds longer than the button row: with a switch value of 2 the buttons come at 2
    // seconds and the advertisement at 2.2.
    this.after(switchNumber('excitationAd_nextLvShowTime') + 0.2, () => {
      const platform = Platform.instance;
      const { fullAdStrategy } = PlatformConfig.getAppConfig();
      if (fullAdStrategy === eFullAdStrategy.Tarvo) platform.showAdByBMSFiled('adType_endSceneTypeChange');
      // Tarvo leaves here as well, after its own advertisement; just the strategy None goes on to
      // the native banner.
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
   * Exactly one of the three layouts becomes active, and stamina wins over OPPO. An OPPO host with
   * the stamina system therefore does not count results towards the forced video.
   */
  private initPlatformUI() {
    const { hasPower, isOppo } = this;
    this.currency.active = !hasPower;
    this.power.active = hasPower;
    this.btnShare.active = Platform.instance.sdk.canShare;
    this.plain.active = !hasPower && !isOppo;
    this.oppo.active = !hasPower && isOppo;
    if (hasPower) this.showNext(this.isOtherNextDue());
    else if (isOppo) this.gameData.addOppoResultNum(1);
    this.showLater(hasPower ? this.powerRow : isOppo ? this.oppoRow : this.plainRow);
  }

  /**
   * Hides the row at every opening, since the timer of an earlier one may have left it visible.
   */
  private showLater(row: Node) {
    row.active = false;
    this.after(switchNumber('excitationAd_nextLvShowTime'), () => void (row.active = true));
  }

  /** Every so many results the next button looks different. */
  private isOtherNextDue() {
    this.gameData.addResultButtonClickCount(1);
    const interval = switchNumber('StoryNextButtonMistakeInterval');
    // An interval of 0 must be caught first, because a count % 0 is NaN, which is falsy and would
    // pass as due. With an interval of 3, the counts 1 and 2 return false, and 3 resets the count
    // and returns true.
    if (!interval || this.gameData.getResultButtonClickCount() % interval) return false;
    this.gameData.setResultButtonClickCount(0);
    return true;
  }

  private showNext(isOther: boolean) {
    this.powerNext.active = !isOther;
    this.otherNext.active = isOther;
  }

  private onCheckBoxClick() {
    this.check.active = !this.check.active;
  }

  private onBtnShareClick() {
    Platform.instance.shareAppMessage().catch(() => {});
  }

  private async onBtnRestart() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // Closing is awaited, so the restart begins with the result out of the way; goOn emits first
    // and closes afterwards.
    await this.onClose();
    this.emit('onRestartBtn');
  }

  private onBtnNext() {
    if (this.isLeaving) return;
    // The stamina path returns before the OPPO check, so the forced video belongs to the OPPO
    // layout.
    if (this.hasPower) return this.goOnWithPower();
    if (this.isOppo) this.playForcedVideo();
    this.goOn();
  }

  /** Emits "game-next" only once per opening, because each one loads and charges a level. */
  private goOn() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.emit('game-next');
    this.onClose();
  }

  private goOnWithPower() {
    // With the box ticked the power left is not checked: the video's reward is added first and the
    // story then goes on.
    if (this.checkbox.active && this.check.active) {
      this.showNext(true);
      return this.offer.take(() => {
        givePower(switchNumber('staminaPerAds'));
        this.goOn();
      });
    }
    // With no power left the popup opens and isLeaving stays false, so the player can tap next
    // again afterwards.
    if (this.gameData.getPowerNow() <= 0) return this.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Story);
    this.goOn();
  }

  private playForcedVideo() {
    const { server } = Platform.instance;
    // With a switch value of 3 the video is due from the third result on. The count goes back to 0
    // only when the video is requested, so one held back by the server setting stays due.
    const isDue = this.gameData.getOppoResultNum() >= switchNumber('excitationAd_buttonNum');
    if (!isDue || !server.getIsOpenByWIPFiled('excitationAd_isClose')) return;
    Platform.instance.showRewardVideoAd();
    this.gameData.setOppoResultNum(0);
  }

  /** Watching the video for keys spares the player the forced one. */
  private onBtnOppoReward() {
    if (this.isLeaving) return;
    // Goes on directly instead of through onBtnNext, so playForcedVideo is not reached. The flag
    // is not set until the reward arrives, which leaves the buttons usable if the video yields
    // none.
    this.offer.take(() => {
      giveKeys();
      this.goOn();
    });
  }

  /**
   * Restart and next both close through here, so the banner is hidden whichever way the player
   * leaves.
   */
  override onClose() {
    Platform.instance.hideBannerAd();
    return super.onClose();
  }
}

/**
 * Created once, because the prefab needs the same node as a field, for initPlatformUI to hide, and
 * as a child.
 */
const currency = cornerCurrency();

export default new Prefab(
  node(
    'UIStoryResultView',
    {},
    part(UIStoryResultView, { ...partyFields, ...buttonFields, currency, winSound: sound('win') }),
    part(InputBlocker),
    pageGround(),
    party,
    buttonLayouts,
    inPlace(win),
    inPlace(currency),
  ),
);
