import { clock, pick, shuffle } from '#engine';
import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { Data } from '../../frame/view/MVCS';
import { Chain } from '../guide/chains';
import type { UIRankData } from '../rank/UIRankCtrl';
import { rowsOf, tables } from '../tables';
import { IdleAdvisers } from './IdleAdvisers';
import { isPositive } from './IdlePurse';

/** Seconds. */
const TICK = 0.1;
const AUTOSAVE = 30;
const BETWEEN_OFFERS = 120;
/** Given at every start without gold. */
const START_GOLD = 300;

/** The company's whole economy. This last layer runs its clock: one adviser after the other works on an order. */
export class IdleGameData extends IdleAdvisers {
  private smallTalk: string[] = [];
  private lastTick = 0;
  private sinceSave = 0;

  override init() {
    super.init();
    this.initConfig();
    this.initIdleGameTimer();
    this.initDefaultData();
    this.updateProdLineLevelMax();
    this.regEvent();
  }

  initConfig() {
    this.initProdConfig();
    this.initAimConfig();
    this.initOfficeConfig();
    this.initDialogConfig();
  }

  initDialogConfig() {
    this.smallTalk = rowsOf(tables.IdleDialog).map(row => row.dialog);
  }

  initIdleGameTimer() {
    this.restartTick();
    this.every(TICK, () => this.tick());
  }

  initDefaultData() {
    if (!isPositive(this.getIdleGold())) this.addIdleGold(new BigNum(START_GOLD));
    if (this.getOfficeLevelByID(1) > 0) return;
    this.addOfficeLevelByID(1, 1);
    this.setOfficeCanUnlock(2, true);
  }

  // ---- the tutorial

  regEvent() {
    this.on('guide-allEnd', this.onGuideAllEnd, this);
    this.on('guide-begin', this.onGuideBegin, this);
    this.on('guide-end', this.onGuideEnd, this);
  }

  /** While the player learns to tap, only taps advance the order. */
  onGuideBegin(chain: Chain) {
    if (chain === Chain.Company) this.setCanProd(false);
  }

  onGuideEnd() {
    this.setCanProd(true);
  }

  onGuideAllEnd() {
    this.vo.isGuideAllEnd = true;
  }

  // ---- the clock

  /** The next tick counts from now, so that time which was settled otherwise isn't credited again. */
  restartTick() {
    this.lastTick = clock.now();
  }

  private tick() {
    const { vo } = this;
    const seconds = Math.max(0, clock.now() - this.lastTick) / 1000;
    this.restartTick();
    if (!vo.isOffline) {
      if (this.getCanProd()) this.countDownProd(seconds);
      this.checkProd();
      this.countDownBuilding(seconds);
      this.countDownBuff(seconds);
      this.countOrder(seconds);
    }
    this.sinceSave += seconds;
    if (this.sinceSave > AUTOSAVE) {
      this.sinceSave = 0;
      this.saveAllData();
    }
    vo.buffShowCounter += seconds;
    if (vo.buffShowCounter > BETWEEN_OFFERS) {
      vo.buffShowCounter = 0;
      if (this.getGuideIsAllEnd()) this.emit('show-buff');
    }
  }

  // ---- orders

  getCurOrderID() {
    return this.vo.curOrderID;
  }

  /** `pay` is what the order before it has brought. */
  setCurOrderID(id: number, pay?: BigNum) {
    this.vo.curOrderID = id;
    this.emit('idlegame-orderchange', id, pay);
  }

  getCurOrderConfig() {
    return this.getConfig(this.getCurOrderID());
  }

  getCanProd() {
    return this.vo.canProd;
  }
  setCanProd(canProd: boolean) {
    this.vo.canProd = canProd;
  }

  /** How much of the running order is done, 0 to 1. */
  getOrderProgress() {
    const id = this.getCurOrderID();
    return Math.min(1, this.getProductionTimer(id) / this.getCurrProdTime(id));
  }

  addAdviceTimes(seconds: number) {
    this.lineOf(this.getCurOrderID()).timer += seconds;
  }

  countDownProd(seconds: number) {
    if (this.lineAtWork()) this.addAdviceTimes(seconds);
  }

  /** Draws an order if none is running. Gives nothing while the order's adviser isn't hired. */
  private lineAtWork() {
    if (this.getCurOrderID() <= 0 && this.getHiredAdvisers().length) this.setCurOrderID(this.getOneOrder());
    const line = this.getProdLineData(this.getCurOrderID());
    return line?.level ? line : undefined;
  }

  /** Pays one order at most; spare time stays on the adviser's timer. */
  checkProd() {
    const line = this.lineAtWork();
    if (!line) return;
    const id = this.getCurOrderID();
    const needed = this.getCurrProdTime(id);
    if (line.timer < needed) return;
    line.timer -= needed;
    const pay = this.getProductionByID(id);
    this.addIdleGold(pay);
    Manager.Effect.showIdleGoldEffect(10);
    this.setCurOrderID(this.getOneOrder(), pay);
    this.saveData();
  }

  /** Every hired adviser has one turn before anybody has the next. */
  getOneOrder() {
    if (!this.vo.orderList.length) this.vo.orderList = shuffle(this.getHiredAdvisers());
    return this.vo.orderList.pop()!;
  }

  // ---- the coffee on offer

  getOrderCount() {
    return this.vo.orderCount;
  }
  setOrderCount(seconds: number) {
    this.vo.orderCount = seconds;
  }

  countOrder(seconds: number) {
    const { vo } = this;
    if (vo.orderCount === 0) return;
    vo.orderCount = Math.max(0, vo.orderCount - seconds);
    if (vo.orderCount === 0) this.emit('order-end');
  }

  // ---- the player

  getIdleOfflineTime() {
    return this.vo.idleOfflineTime;
  }
  setIdleOfflineTime(time: number) {
    this.vo.idleOfflineTime = time;
  }

  setIdleLoginTime(time: number) {
    this.vo.idleLoginTime = time;
  }

  getIdleIsOffline() {
    return this.vo.isOffline;
  }
  setIdleIsOffline(isOffline: boolean) {
    this.vo.isOffline = isOffline;
  }

  getIsIdleGame() {
    return this.vo.isIdleGame;
  }
  setIsIdleGame(isOpen: boolean) {
    this.vo.isIdleGame = isOpen;
  }

  getGuideIsAllEnd() {
    return this.vo.isGuideAllEnd;
  }

  /** True until the player has seen the latest place on the rich list. */
  getRankCanRemind() {
    // found by name, because the rich list imports the economy
    return !(Data.allData.get('UIRankData') as UIRankData).getIsClickRank();
  }

  /** A line of small talk. */
  getDialogText() {
    return pick(this.smallTalk);
  }

  // ---- fixed names; the game itself never calls them

  getIdleLoginTime() {
    return this.vo.idleLoginTime;
  }
}
