import { audio, burst, ProgressBar, type Sound } from '#engine';
import { Global } from '../../frame/Global';
import { Manager } from '../../frame/Manager';
import type { BigNum } from '../../frame/number/BigNum';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { popIn } from '../../screens/parts/popIn';
import { adviserFigure, cheer, inspire } from '../art/figures';
import { room } from '../art/rooms';
import { UIIdleGameCommonView } from '../bar/UIIdleGameCommon';
import { BUFF_FACTOR } from '../economy/IdleAdvisers';
import { economy } from '../economy/IdleGameCtrl';
import { GuideButton } from '../guide/chains';
import { registerGuide } from '../guide/guided';
import { put, write } from '../parts/widgets';
import { flyCoins, flyPage } from './flights';
import { RoleDialog } from './RoleDialog';

/** Seconds between two lines of small talk. */
const CHATTER = 10;
/** Orders can be paid ten times a second; no more than one in so many seconds is celebrated. */
const CELEBRATION = 0.6;

/** The company: one adviser after the other works at the desk, and the player's taps help. */
export class IdleGameView extends View {
  paySound!: Sound;

  private sinceCelebration = CELEBRATION;
  private shownAdviser = 0;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnAdvice, this.onBtnAdviceClick],
      [this.dict.adviserPoke, this.onAdviserPoke],
    ];
  }

  registerEventListener() {
    this.on('idlegame-orderchange', this.onOrderChange, this);
    this.on('office-levelup', this.onOfficeLevelUp, this);
    registerGuide(GuideButton.Advice, this.dict.btnAdvice);
  }

  onOpen() {
    this.emit(Manager.Res.resPath.UIIdleGameCommon);
    this.updateBgScene();
    this.update(0);
  }

  onOpenCallBack() {
    this.emit('enter-idle');
  }

  start() {
    const chat = () => this.dict.ImgDialog!.get(RoleDialog)!._updateDialog();
    chat();
    this.every(CHATTER, chat);
  }

  update(seconds: number) {
    const { dict } = this;
    const company = economy();
    const id = company.getCurOrderID();
    const buff = company.getDoubleTime();
    this.sinceCelebration += seconds;
    if (id !== this.shownAdviser) this.seat(id);
    write(dict.lblProfit, company.getProductionByID(id).getNumStr());
    write(dict.lblNpcLevel, `LV.${company.getAdviserLevelByID(id)}`);
    dict.imgAdviceProgress!.get(ProgressBar)!.progress = company.getOrderProgress();
    // the adviser offers the coffee in the place of the small talk
    dict.smallTalk!.opacity = dict.order!.active ? 0 : 255;
    dict.Buff!.opacity = buff > 0 ? 255 : 0;
    if (buff > 0) write(dict.lblBuffTime, TimeUtils.instance.secondFormat1(buff, 2));
  }

  private seat(id: number) {
    const { NpcIcon, lblName, lblInfoText1 } = this.dict;
    const { ProductionName, CaseName } = economy().getCurOrderConfig();
    if (this.shownAdviser) popIn(NpcIcon!);
    this.shownAdviser = id;
    put(NpcIcon, adviserFigure(id));
    write(lblName, ProductionName);
    write(lblInfoText1, CaseName);
  }

  private updateBgScene() {
    put(this.dict.room, room(economy().getCurUseOfficeID()));
  }

  private onOfficeLevelUp() {
    this.updateBgScene();
    burst(this.node, 'confetti');
  }

  private onOrderChange(_nextAdviser: number, pay?: BigNum) {
    if (!pay || this.sinceCelebration < CELEBRATION) return;
    this.sinceCelebration = 0;
    audio.effect(this.paySound);
    cheer(this.dict.NpcIcon!);
    flyCoins(this.node, this.dict.desk!, UIIdleGameCommonView.getGoldIcon(), `+${pay.getNumStr()}`);
  }

  private onBtnAdviceClick() {
    const { btnAdvice, NpcIcon, imgAdviceProgress } = this.dict;
    click();
    economy().addAdviceTimes(Global.ButtonAdviceSubTime * (economy().getDoubleTime() > 0 ? BUFF_FACTOR : 1));
    inspire(NpcIcon!);
    flyPage(this.node, btnAdvice!, imgAdviceProgress!);
  }

  private onAdviserPoke() {
    cheer(this.dict.NpcIcon!);
  }
}
