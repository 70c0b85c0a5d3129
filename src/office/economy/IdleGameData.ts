import { clock, pick, shuffle } from '#engine';
import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { Chain } from '../guide/chains';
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
  private lastTick = 0;
  private sinceSave = 0;

  init() {
    super.init();
    this.restartTick();
    this.every(TICK, () => this.tick());
    this.initDefaultData();
    this.regEvent();
  }

  private initDefaultData() {
    if (!isPositive(this.getIdleGold())) this.addIdleGold(new BigNum(START_GOLD));
    if (this.getOfficeLevelByID(1) > 0) return;
    this.addOfficeLevelByID(1, 1);
    this.setOfficeCanUnlock(2, true);
  }

  private regEvent() {
    this.on('guide-allEnd', () => void (this.vo.isGuideAllEnd = true), this);
    this.on('guide-begin', (chain: Chain) => chain === Chain.Company && this.setCanProd(false), this);
    this.on('guide-end', () => this.setCanProd(true), this);
  }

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
    this.getProdLineData(this.getCurOrderID()).timer += seconds;
  }

  countDownProd(seconds: number) {
    if (this.getAdviserLevelByID(this.getCurOrderID()) > 0) this.addAdviceTimes(seconds);
  }

  /** Pays one order at most; spare time stays on the adviser's timer. */
  checkProd() {
    const id = this.getCurOrderID();
    const line = this.getProdLineData(id);
    const needed = this.getCurrProdTime(id);
    if (line.level <= 0 || line.timer < needed) return;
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

  getIdleLoginTime() {
    return this.vo.idleLoginTime;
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

  /** A line of small talk. */
  getDialogText() {
    return pick(rowsOf(tables.IdleDialog)).dialog;
  }
}
