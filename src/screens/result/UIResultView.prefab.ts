/*
 * Shows the popup after a level and leads on from it. `onOpen` resets the state of the last
 * result, chooses one of three button groups by host, level and keys, and starts the timers and
 * the celebration. Taps, the count-down and paid rewards then meet in `onLevelNext`, which goes to
 * the map, to the tips for a new mode or to the next level. The prefab at the end joins the view
 * to the nodes that the result card builds.
 */
import {
  audio,
  bounceOut,
  type Color,
  InputBlocker,
  Label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  RichText,
  type Sound,
  type Sprite,
  sound,
  tween,
} from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { clickLock } from '../../frame/Decorator';
import { getNumFromat } from '../../frame/game_utils';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { LevelGameCtrl } from '../game/LevelGameCtrl';
import { click } from '../parts/click';
import { inPlace } from '../parts/ground';
import { popIn } from '../parts/popIn';
import { giveKeys, KEYS_PER_RESULT_VIDEO } from '../parts/purse';
import { Offer } from '../parts/video';
import type { Celebration } from './Celebration';
import { nativeBannerType } from './nativeBanner';
import { card, paper, resultFields } from './resultCard';
import { UIResultCtrl } from './UIResultCtrl';

/** Seconds from the end of a typed win line to the next button. */
const AFTER_TYPING = 0.2;
/** Seconds for which the next button takes no taps: they were meant for the level. */
const NEXT_DELAY = 0.6;

/** The popup after a win: the level's win line, like and dislike, and the button to the next level. */
export class UIResultView extends View {
  celebration!: Celebration;
  winSound!: Sound;
  buttonSound!: Sound;
  lblText = needs(Label);
  /** Tells how far the next mode is. */
  lblAim = needs(RichText);
  btnClose!: Node;
  btnOppoMore!: Node;

  buttonLayout!: Node;
  btnGood!: Node;
  btnBad!: Node;
  /** The idle and the chosen sprite of the like button, and below of the dislike button. */
  spGoodArr!: Sprite[];
  spBadArr!: Sprite[];

  // one of these groups leads on
  normal!: Node;
  btnNext!: Node;
  lblNormalNextCount = needs(Label);
  video!: Node;
  btnVideo!: Node;
  btnVideoNext!: Node;
  lblVideoNextCount = needs(Label);
  share!: Node;
  btnShare!: Node;
  btnShareNext!: Node;
  sharePowerLabel = needs(Label);

  /** For a layout that types its win line out and then leads to the office's map. */
  lblText1?: Label;
  btnNormalNext?: Node;

  private level = 0;
  private data = UIResultCtrl.data;
  private gameData = GameData.instance;
  private isGood = false;
  private isBad = false;
  private autoNextCountDown = 0;
  /**
   * Gates taps on the next and video buttons; the count-down moves on without asking it.
   */
  private canTouchNext = false;
  private isLeaving = false;
  /**
   * Kept apart from `isLeaving` because the next level may be asked for later than the leaving
   * starts. The unlock tips get a callback and there is also a close event; both end in
   * `onGameNext`, and the second one must do nothing.
   */
  private hasAskedForNext = false;
  private offer = new Offer();

  /**
   * The next buttons of all three groups and the close button share one handler, so they obey the
   * same gate and the same lock. An absent `btnNormalNext` leaves an undefined entry in the list.
   */
  override clickHandlers(): ClickEntry[] {
    return [
      ...[this.btnClose, this.btnNext, this.btnVideoNext, this.btnShareNext].map(
        (next): ClickEntry => [next, this.onBtnNextClick],
      ),
      [this.btnVideo, this.onBtnVideoClick],
      [this.btnShare, this.onBtnShareClick],
      [this.btnGood, this.onBtnGoodClick],
      [this.btnBad, this.onBtnBadClick],
      [this.btnOppoMore, this.onBtnOppoMoreClick],
      this.btnNormalNext && [this.btnNormalNext, this.onBtnNormalNextClick],
    ];
  }

  override onLoadComplete() {
    this.on('text-end', this.onTextEnd, this);
    if (isQuickGame()) this.emit('showFullAd');
  }

  override registerEventListener() {
    this.on('gamemode-tipsclose', this.onGameModeTipsClose, this);
  }

  override onOpen() {
    this.cancel();
    this.level = this.data.getGameLevel();
    // Whatever belongs to a single result starts anew here. Without the new `Offer`, a reward paid
    // for an earlier result would block this one's.
    this.canTouchNext = this.isLeaving = this.hasAskedForNext = false;
    this.offer = new Offer();
    // On this host the like and dislike buttons are hidden while the switch "isAuditing" is 1.
    if (Platform.instance.getIsByteDance()) this.buttonLayout.active = switchNumber('isAuditing') !== 1;
    this.setBtnGoodState(false);
    this.setBtnBadState(false);
    this.updateNormalView();
    this.btnClose.active = this.btnOppoMore.active = false;
    this.checkMistakeAd();
    // Counted from opening, like the entrance of the buttons. With "NextButtonShowTime" at 2, the
    // group pops in after 2 s and its taps count from 2 + 0.6 = 2.6 s.
    this.after(switchNumber('NextButtonShowTime') + NEXT_DELAY, () => void (this.canTouchNext = true));
    this.celebration.begin(this.winSound, LevelGameCtrl.data.isSkipped);
  }

  override onOpenCallBack() {
    Platform.instance.showBannerAd();
  }

  private showWinLine(label?: Label | null) {
    // another mode's table may have been looked at while this screen loaded
    this.gameData.getMapNameByGameMode(this.gameData.getGameMode());
    // A level without a row leaves the label's text as it was.
    const row = this.data.getConfigByLevel(this.level);
    if (row && label) label.text = row.wintext;
  }

  private updateNormalView() {
    this.showWinLine(this.lblText);
    // `btnShare` lies inside `share` but is hidden by itself too, since `showShare` may bring it
    // in later than its group.
    for (const each of [this.normal, this.video, this.share, this.btnShare]) each.active = false;
    // This host leaves here, so it gets neither the video offer nor the count-down nor the aim
    // line.
    if (Platform.instance.getIsByteDance()) return this.showShare();
    // Both limits are strict. With "ResultVideoAfterLevel" at 3 and "ResultVideo" at 5, level 4
    // with 4 keys offers the video; level 3, or 5 keys, shows the normal group.
    const hasVideo =
      this.level > switchNumber('ResultVideoAfterLevel') && this.gameData.getKey() < switchNumber('ResultVideo');
    if (hasVideo) this.offerVideo();
    this.after(switchNumber('NextButtonShowTime'), () => popIn(hasVideo ? this.video : this.normal));
    this.countDown();
    this.updateLblAim();
  }

  /** Offers keys for a video. Every few results its button and the next button trade places. */
  private offerVideo() {
    const { btnVideo, btnVideoNext } = this;
    this.emit('gamelog', 'Token_appear');
    btnVideoNext.active = false;
    // This wait also runs from the opening of the screen, not from the moment the video group pops
    // in.
    this.after(switchNumber('ResultShowNextInterval'), () => void (btnVideoNext.active = true));
    const [count, every] = [this.gameData.getResultTimes(), switchNumber('ResultButtonSwitch')];
    // With `every` at 3, results 3, 6 and 9 give the video button the lower zIndex, and the others
    // give it to the next button. With 0 the remainder is NaN, which equals nothing, so the next
    // button keeps the lower one.
    const isVideoFirst = count % every === 0;
    btnVideo.zIndex = isVideoFirst ? 0 : 1;
    btnVideoNext.zIndex = isVideoFirst ? 1 : 0;
    console.log('交换位置', count, every);
  }

  /** Counts down to the next level when the switch "Autonextlv" is set. */
  private countDown() {
    this.autoNextCountDown = switchNumber('Autonextlv');
    const show = () => {
      this.updateLblNormalAutoNextCountDown();
      this.updateLblVideoAutoNextCountDown();
    };
    show();
    // From 3 the labels read (3), (2) and (1) at one second intervals; the third tick reaches 0,
    // which hides them and moves on. Both labels are kept up to date, so it doesn't matter which
    // group shows.
    const tick = () => {
      this.autoNextCountDown--;
      show();
      if (this.autoNextCountDown <= 0) this.onLevelNext();
    };
    this.every(1, tick, this.autoNextCountDown);
  }

  private updateLblNormalAutoNextCountDown() {
    showCountDown(this.lblNormalNextCount, this.autoNextCountDown);
  }

  private updateLblVideoAutoNextCountDown() {
    showCountDown(this.lblVideoNextCount, this.autoNextCountDown);
  }

  private showShare() {
    const { share, btnShare } = this;
    share.active = true;
    this.sharePowerLabel.text = switchNumber('staminaPerAds');
    const show = () => void (btnShare.active = true);
    if (switchNumber('isAuditing') === 1) show();
    else {
      // the next button is centred until the share button shows
      share.y = -50;
      this.after(1, () => {
        share.y = 0;
        show();
      });
    }
    Platform.instance.record(false);
  }

  private checkMistakeAd() {
    const type = nativeBannerType();
    if (!type) return;
    // The type is chosen on opening, while the banner itself waits until 0.2 s after the delay set
    // for the next button.
    this.after(switchNumber('NextButtonShowTime') + 0.2, () => {
      const isMistakeClose = Platform.instance.server.getIsOpenByWIPFiled('NativeAdClose');
      Platform.instance.showNativeAdvanceBannerType(type, isMistakeClose);
    });
  }

  /** Shows how many levels remain until the next mode unlocks. */
  private updateLblAim() {
    const { gameData } = this;
    const levels = gameData.getNextGameModeUnlockLevel();
    // The line shows only in mode 0, while levels remain and no new mode is waiting to be
    // announced.
    this.lblAim.node.active = levels > 0 && !gameData.getNewGameMode() && gameData.getGameMode() === 0;
    this.lblAim.text = formatStr(
      '<color=#493222>再过</color><color=#e75066>%d</color><color=#493222>关解锁新主题！</color>',
      levels,
    );
  }

  // ---- leaving

  @clickLock(1)
  onBtnNextClick() {
    if (this.canTouchNext) this.onLevelNext();
  }

  /** Moves on only once per result, whether a tap, the count-down or a reward calls it. */
  private onLevelNext() {
    // The last tick of the count-down and a tap or a reward can come close together; whichever is
    // second stops here.
    if (this.isLeaving) return;
    this.isLeaving = true;
    audio.effect(this.buttonSound);
    if (this.gameData.isAdventure()) return this.leaveForMap();
    const mode = this.gameData.getNewGameMode();
    if (!mode) {
      this.onGameNext();
      this.onClose();
      return;
    }
    // With a new mode the order matters: the tips load first, then this screen closes, and only
    // after that are they opened. They carry the callback that asks for the next level, so it
    // isn't asked for here.
    const { UIGameModeUnlockTips } = Manager.Res.resPath;
    const tell = () => this.emit(UIGameModeUnlockTips, mode, () => this.onGameNext());
    this.whenLoaded(UIGameModeUnlockTips, () => this.onClose().then(tell));
  }

  private leaveForMap() {
    this.emit(Manager.Res.resPath.UIHome, this.level, this.gameData.getCurLevel());
    this.onClose();
  }

  private onGameModeTipsClose() {
    this.onGameNext();
  }

  private onGameNext() {
    // The callback given to the tips and the event "gamemode-tipsclose" both arrive here; only the
    // first sends "game-next".
    if (this.hasAskedForNext) return;
    this.hasAskedForNext = true;
    this.emit('game-next');
  }

  @clickLock(1)
  onBtnVideoClick() {
    if (!this.canTouchNext) return;
    this.emit('gamelog', 'Token_click');
    // A video that fails leaves the offer unpaid and this screen as it is, so another tap can try
    // again.
    this.offer.take(() => {
      giveKeys(KEYS_PER_RESULT_VIDEO);
      this.emit('gamelog', 'Token_ads');
      this.onLevelNext();
    });
  }

  @clickLock(1)
  onBtnShareClick() {
    audio.effect(this.buttonSound);
    const reward = () => {
      this.gameData.addPower(switchNumber('staminaPerAds'));
      this.emit('power-change');
      this.onLevelNext();
    };
    // Uses the same `offer` as the video, but asks for a shared recording instead.
    this.offer.take(reward, () => Platform.instance.shareRecord());
  }

  onBtnOppoMoreClick() {}

  /**
   * The rating is reported here and not on the tap, so a player who changes their mind sends only
   * the last choice, and one who chose nothing sends none.
   */
  override onClose() {
    const level = getNumFromat(this.level, 3);
    if (this.isGood) this.emit('gamelog', `level_like_${level}`);
    if (this.isBad) this.emit('gamelog', `level_dislike_${level}`);
    Platform.instance.hideBannerAd();
    return super.onClose();
  }

  // ---- for a layout that types its win line out and then leads to the office's map

  updateNewResultView() {
    // Hidden until "text-end" tells that the line has been typed out; `onTextEnd` then shows it
    // after 0.2 s.
    if (this.btnNormalNext) this.btnNormalNext.active = false;
    this.showWinLine(this.lblText1);
  }

  private onTextEnd() {
    const { btnNormalNext } = this;
    if (btnNormalNext) this.after(AFTER_TYPING, () => void (btnNormalNext.active = true));
  }

  @clickLock(1)
  onBtnNormalNextClick() {
    if (!this.canTouchNext) return;
    click();
    this.leaveForMap();
  }

  // ---- like and dislike

  onBtnGoodClick() {
    audio.effect(this.buttonSound);
    this.setBtnGoodState(true);
    this.setBtnBadState(false);
  }

  onBtnBadClick() {
    audio.effect(this.buttonSound);
    this.setBtnGoodState(false);
    this.setBtnBadState(true);
  }

  /**
   * Sets the flag that `onClose` reports together with the looks. The click handlers call this and
   * its twin with opposite values, so at most one of the two is chosen.
   */
  private setBtnGoodState(isChosen: boolean) {
    this.isGood = isChosen;
    this.showChoice(this.spGoodArr, isChosen, '#f2c3ce');
  }

  private setBtnBadState(isChosen: boolean) {
    this.isBad = isChosen;
    this.showChoice(this.spBadArr, isChosen, '#bccde0');
  }

  /**
   * The order in the pair counts: idle first, chosen second, as `faces` builds them. The tint goes
   * to their parent, the button itself.
   */
  private showChoice([idle, chosen]: Sprite[], isChosen: boolean, tint: Color) {
    idle!.node.active = !isChosen;
    chosen!.node.active = isChosen;
    idle!.node.parent!.color = isChosen ? tint : '#efefef';
    if (isChosen) this.showBtnAction(chosen!.node);
  }

  /** Drops the chosen sprite onto its button. */
  private showBtnAction(node: Node) {
    // A second tap during the drop must stop the running tween, or two of them would move the same
    // `y`.
    node.stopTweens();
    node.y = 100;
    tween(node).to(0.5, { y: 0 }, bounceOut);
  }
}

/**
 * A counter at 0 or below is hidden, which also covers a count-down that is switched off.
 */
function showCountDown(counter: Label, seconds: number) {
  counter.text = `(${seconds})`;
  counter.node.active = seconds > 0;
}

/**
 * The fields point at the same specs that `card` and `paper` place in this tree, so a node left
 * out of the tree would leave its field without a target.
 */
export default new Prefab(
  node(
    'UIResultView',
    {},
    part(UIResultView, { ...resultFields, buttonSound: sound('click'), winSound: sound('win') }),
    part(InputBlocker),
    card,
    inPlace(paper),
  ),
);
