import { audio, burst, Label, type Node, needs, type Point, ProgressBar, type Sound, tween } from '#engine';
import { typewriterDialogue } from '#talk';
import { clickLock } from '../../frame/Decorator';
import { Global } from '../../frame/Global';
import { Manager } from '../../frame/Manager';
import type { BigNum } from '../../frame/number/BigNum';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { popIn } from '../../screens/parts/popIn';
import { Offer } from '../../screens/parts/video';
import { adviserFigure, cheer, inspire } from '../art/figures';
import { room } from '../art/rooms';
import { UIIdleGameCommonView } from '../bar/UIIdleGameCommon.prefab';
import { BUFF_FACTOR } from '../economy/IdleAdvisers';
import { economy } from '../economy/IdleGameCtrl';
import { GuideButton } from '../guide/chains';
import { registerGuide } from '../guide/guided';
import { forVideo } from '../parts/video';
import { put } from '../parts/widgets';
import { flyCoins, flyPage } from './flights';
import { RoleDialog } from './RoleDialog';

/** Seconds between two lines of small talk. */
const CHATTER = 10;
/** Orders can be paid ten times a second; no more than one in so many seconds is celebrated. */
const CELEBRATION = 0.6;
/** Seconds for which a coffee is on offer, and for which one works. */
const ON_OFFER = 30;
const COFFEE_WORKS = 300;
/** How far the offer slides out to the left, and in how many seconds. */
const OFFER_AWAY = 520;
const OFFER_SLIDES = 0.5;

/** The company: one adviser after the other works at the desk, and the player's taps help. */
export class IdleGameView extends View {
  btnClose?: Node;

  /** The running order: what it is, what it pays and how far it has come. */
  lblInfoText1 = needs(Label);
  lblProfit = needs(Label);
  imgAdviceProgress = needs(ProgressBar);
  btnAdvice!: Node;

  room!: Node;
  desk!: Node;
  /** The adviser at the desk, and what a tap on them hits. */
  npcIcon!: Node;
  adviserPoke!: Node;
  lblName = needs(Label);
  lblNpcLevel = needs(Label);
  smallTalk!: Node;
  imgDialog = needs(RoleDialog);

  /** The coffee: its time, and the bubble that offers it. */
  buff!: Node;
  lblBuffTime = needs(Label);
  order!: Node;
  imgBubble = needs(typewriterDialogue);
  btnGameEvent!: Node;
  btnGameEventProg = needs(ProgressBar);
  paySound!: Sound;

  private readonly data = economy();
  private orderPos!: Point;
  /** The coffee is on offer. */
  private isShowEventDialog = false;
  private coffee = new Offer();
  private sinceCelebration = CELEBRATION;
  private shownAdviser = 0;

  override clickHandlers(): ClickEntry[] {
    return [
      this.btnClose && [this.btnClose, this.onClose],
      [this.btnAdvice, this.onBtnAdviceClick],
      [this.btnGameEvent, this.onBtnGameEventClick],
      [this.adviserPoke, this.onAdviserPoke],
    ];
  }

  override registerEventListener() {
    this.on('idlegame-orderchange', this.onOrderChange, this);
    this.on('adviser-levelup', this.onAdviserLevelUp, this);
    this.on('office-levelup', this.onOfficeLevelUp, this);
    this.on('idlegame-globalMulChange', this._updateLblProd, this);
    this.on('idlegame-doubleend', this.onDoubleEnd, this);
    this.on('order-end', this.onOrderEnd, this);
    this.on('show-buff', this.onShowBuff, this);
    registerGuide(GuideButton.Advice, this.btnAdvice);
  }

  override onLoadComplete() {
    this.orderPos = this.order.position;
  }

  override onOpen() {
    this.emit(Manager.Res.resPath.UIIdleGameCommon);
    this.updateView();
  }

  override onOpenCallBack() {
    this.emit('enter-idle');
  }

  override start() {
    this._updateDialog();
    this.every(CHATTER, () => this._updateDialog());
  }

  override update(seconds: number) {
    this.sinceCelebration += seconds;
    this._updateAdviceProgress();
    this._updateLblDoubleTime();
    this._updateBuff();
    if (this.data.getOrderCount() > 0) this._updateOrderTimeProg();
  }

  // ---- orders

  private onOrderChange(_nextAdviser: number, pay?: BigNum) {
    if (pay && this.sinceCelebration >= CELEBRATION) this.celebrate(pay);
    this.updateView();
  }

  private celebrate(pay: BigNum) {
    this.sinceCelebration = 0;
    audio.effect(this.paySound);
    cheer(this.npcIcon);
    flyCoins(this.node, this.desk, UIIdleGameCommonView.getGoldIcon(), `+${pay.getNumStr()}`);
  }

  private onAdviserLevelUp() {
    this._updateLblProd();
    this._updateLblAdviserLevel();
  }

  private onOfficeLevelUp() {
    this._updateBgScene();
    burst(this.node, 'confetti');
  }

  onBtnAdviceClick() {
    click();
    this.data.addAdviceTimes(Global.ButtonAdviceSubTime * (this.data.getDoubleTime() > 0 ? BUFF_FACTOR : 1));
    this._updateAdviceProgress();
    inspire(this.npcIcon);
    flyPage(this.node, this.btnAdvice, this.imgAdviceProgress.node);
  }

  private onAdviserPoke() {
    cheer(this.npcIcon);
  }

  // ---- the coffee

  private onShowBuff() {
    this.showDialog();
  }

  private onOrderEnd() {
    this.hideOrderDialog();
  }

  private onDoubleEnd() {
    this._updateLblProd();
  }

  /** Slides an offer in. The coffee, kind 0, is the only one. */
  showDialog(kind = 0) {
    if (kind !== 0) return;
    const { order, smallTalk } = this;
    this.coffee = new Offer();
    this.data.setOrderCount(ON_OFFER);
    this.isShowEventDialog = order.active = true;
    order.stopTweens();
    order.x = this.orderPos.x - OFFER_AWAY;
    tween(order).to(OFFER_SLIDES, this.orderPos);
    tween(smallTalk).to(0.2, { opacity: 0 });
    this.imgBubble.setText('老板，咖啡能加快工作速度，需要么？');
    this.emit('gamelog', 'Buffreward1_appear');
  }

  hideOrderDialog() {
    const { order } = this;
    this.isShowEventDialog = false;
    order.stopTweens();
    tween(order)
      .to(OFFER_SLIDES, { x: this.orderPos.x - OFFER_AWAY })
      .hide();
  }

  @clickLock(1)
  onBtnGameEventClick() {
    click();
    if (!this.isShowEventDialog) return;
    const serve = () => {
      this.data.addDoubleTime(COFFEE_WORKS);
      if (!this.isValid) return;
      this.hideOrderDialog();
      this.updateView();
    };
    forVideo('Buffreward1_%s', serve, this.coffee);
  }

  // ---- what is shown

  updateView() {
    this._updateLblProd();
    this._updateAdviceProgress();
    this._updateLblAdviserLevel();
    this._updateLblAdviserName();
    this._updateImgAdviserIcon();
    this._updateLblTitle();
    this._updateBgScene();
  }

  private _updateLblProd() {
    this.lblProfit.text = this.data.getProductionByID(this.data.getCurOrderID()).getNumStr();
  }

  private _updateAdviceProgress() {
    this.imgAdviceProgress.progress = this.data.getOrderProgress();
  }

  private _updateLblAdviserLevel() {
    this.lblNpcLevel.text = `LV.${this.data.getAdviserLevelByID(this.data.getCurOrderID())}`;
  }

  private _updateLblAdviserName() {
    this.lblName.text = this.data.getCurOrderConfig().ProductionName;
  }

  private _updateImgAdviserIcon() {
    const id = this.data.getCurOrderID();
    if (id === this.shownAdviser) return;
    if (this.shownAdviser) popIn(this.npcIcon);
    this.shownAdviser = id;
    put(this.npcIcon, adviserFigure(id));
  }

  private _updateLblTitle() {
    this.lblInfoText1.text = this.data.getCurOrderConfig().CaseName;
  }

  private _updateBgScene() {
    const office = this.data.getCurUseOfficeID();
    // orders change up to ten times a second, and a room is made of many things
    if (!this.room.child(`s${office}`)) put(this.room, room(office));
  }

  private _updateLblDoubleTime() {
    const seconds = this.data.getDoubleTime();
    if (seconds > 0) this.lblBuffTime.text = TimeUtils.instance.secondFormat1(seconds, 2);
  }

  private _updateBuff() {
    this.buff.opacity = this.data.getDoubleTime() > 0 ? 255 : 0;
  }

  private _updateOrderTimeProg() {
    this.btnGameEventProg.progress = this.data.getOrderCount() / ON_OFFER;
  }

  /** While the adviser offers the coffee there is no small talk. It comes back with a new line. */
  private _updateDialog() {
    if (!this.order.active) this.smallTalk.opacity = 255;
    this.imgDialog._updateDialog();
  }
}
