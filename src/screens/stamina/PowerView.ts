import { Label, type Node, needs, type Touch, tween } from '#engine';
import { GameData } from '../../data/GameData';
import { switchNumber } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import type { ClickEntry } from '../../frame/view/MVCS';
import { isQuickGame } from '../../hosts/isQuickGame';
import { LevelGameCtrl } from '../game/LevelGameCtrl';
import { HintPrice, SkipPrice } from '../game/prices';
import { popIn } from '../parts/popIn';
import { giveFirstPower } from '../parts/purse';
import { avoidCameraHole, hasTimedButtons } from '../parts/topBar';
import { PowerDisplay } from './PowerDisplay';

/** At this much stamina or less, the timed stamina button shows. */
const LOW = 3;
/** Seconds after which the timed buttons come. */
const OFFERS = { powerBtn: 2, tipBtn1: 6, skipBtn1: 12 };
/** Seconds between two shakes of the button that leads to the answer. */
const REMINDER = 3;
/** The width of the host's own menu in the top right corner of quick games. */
const MENU = 100;

/** Lies over the level screen and takes the place of its key counter. */
export class PowerView extends PowerDisplay {
  hintPrice = needs(HintPrice);
  skipPrice = needs(SkipPrice);
  /** What a video brings. It lies on the add button of the level screen. */
  reward!: Node;
  lblVideoNum = needs(Label);
  /** The timed buttons, and their lower row. */
  state2!: Node;
  bottom!: Node;
  powerBtn!: Node;
  tipBtn0!: Node;
  tipBtn1!: Node;
  skipBtn0!: Node;
  skipBtn1!: Node;
  returnBtn!: Node;
  restartBtn!: Node;
  /** Hears every touch of the level. */
  touchNode!: Node;

  /** After this many late touches the player counts as stuck. */
  private readonly operateAmountLimit = 5;
  private currentOperateAmount = 0;
  private currentTime = 0;

  override clickHandlers(): ClickEntry[] {
    return [
      ...super.clickHandlers(),
      [this.powerBtn, this.getPowerHandle],
      [this.tipBtn0, this.getTipsHandle],
      [this.tipBtn1, this.getTipsHandle],
      [this.skipBtn0, this.skipHandle],
      [this.skipBtn1, this.skipHandle],
      [this.returnBtn, this.returnHandle],
      [this.restartBtn, this.restartHandle],
    ];
  }

  override registerEventListener() {
    super.registerEventListener();
    this.on('hide-bottom', () => this.setBottomVisible(false), this);
    this.on('show-bottom', () => this.setBottomVisible(true), this);
    this.on('game-init', this.initState2BottomBtn, this);
    for (const event of ['key-change', 'game-init'] as const) this.on(event, this.showPrices, this);
  }

  override onLoadComplete() {
    this.makeRoom();
    this.init();
    this.initTouchTip();
  }

  private init() {
    giveFirstPower();
    this.setBottomVisible(LevelGameCtrl.data.isShowBot);
    this.state2.active = hasTimedButtons();
    this.showPrices();
    this.initState2BottomBtn();
    this.onShow();
  }

  /** Keeps clear of the host's menu and the camera. The small hint and skip buttons go: the bottom bar has both. */
  private makeRoom() {
    if (isQuickGame()) this.counter.node.x -= MENU;
    const isNarrow = avoidCameraHole(this.returnBtn, this.restartBtn) || isQuickGame();
    this.tipBtn0.active = this.skipBtn0.active = !isNarrow;
  }

  private showPrices() {
    this.hintPrice.show();
    this.skipPrice.show();
  }

  protected override showPower() {
    super.showPower();
    this.lblVideoNum.text = `+${this.adReceiveVal}`;
  }

  private get adReceiveVal() {
    return switchNumber('staminaPerAds');
  }

  private setBottomVisible(isVisible: boolean) {
    this.reward.active = this.bottom.active = isVisible;
  }

  // ---- buttons that come when a level takes long

  private initState2BottomBtn() {
    for (const button of [this.powerBtn, this.tipBtn1, this.skipBtn1]) button.active = false;
    for (const offer of [this.offerPower, this.offerTip, this.offerSkip, this.remind]) this.cancel(offer);
    if (GameData.instance.getPower() <= LOW) this.after(OFFERS.powerBtn, this.offerPower);
    this.after(OFFERS.tipBtn1, this.offerTip);
    this.after(OFFERS.skipBtn1, this.offerSkip);
  }

  private offerPower = () => popIn(this.powerBtn);

  private offerTip = () => {
    if (GameData.instance.getCurrentIsSuc()) return;
    popIn(this.tipBtn1);
    this.every(REMINDER, this.remind);
  };

  private offerSkip = () => {
    if (!GameData.instance.getCurrentIsSuc()) popIn(this.skipBtn1);
  };

  private remind = () => shake(this.tipBtn1);

  private getPowerHandle() {
    this.emit('video-key');
  }
  private getTipsHandle([touch]: [Touch]) {
    this.emit('onBtnTipsClick', touch);
  }
  private skipHandle([touch]: [Touch]) {
    GameData.instance.setCurrentIsSuc(true);
    this.emit('onBtnNextClick', touch);
  }
  private returnHandle() {
    this.emit('onBtnBackClick');
  }
  private restartHandle() {
    this.emit('onBtnRestartClick');
  }

  // ---- the tip for a player who keeps tapping without taking a hint

  private initTouchTip() {
    for (const phase of ['end', 'cancel'] as const) this.touchNode.on(phase, this.touchEnd, this);
    this.on('levelVideoTipClose2', this.onClose2, this);
    for (const event of ['levelVideoTipResetTimer', 'game_success1'] as const) this.on(event, this.resetTimer, this);
  }

  /** The hint has been paid for with a video. */
  private onClose2() {
    this.showPrices();
    this.resetTimer();
  }

  private touchEnd() {
    if (this.currentTime >= this.timeLimit) this.currentOperateAmount++;
  }

  private get timeLimit() {
    return switchNumber('Tipjumptime');
  }

  private resetTimer() {
    this.currentTime = this.currentOperateAmount = 0;
  }

  override update(seconds: number) {
    this.currentTime += seconds;
    if (this.currentOperateAmount < this.operateAmountLimit || GameData.instance.getTipNumber() >= 1) return;
    this.currentOperateAmount = 0;
    this.emit(Manager.Res.resPath.UILevelVideoTip);
  }
}

function shake(node: Node) {
  node.stopTweens();
  const shaking = tween(node);
  for (const angle of [6, -6, 4, -4, 0]) shaking.to(0.06, { angle });
}
