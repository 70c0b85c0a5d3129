/*
 * Keeps gold, lifetime earnings, the income multiplier and the buff's seconds in one value object
 * that the layers above share. The callbacks set in init turn changes of gold and multiplier into
 * events, so init has to run before any change that listeners must hear of.
 */
import type { BigNum } from '../../frame/number/BigNum';
import { Data } from '../../frame/view/MVCS';
import { IdleGameVO } from './IdleGameVO';

export const isPositive = (value: BigNum) => value.num > 0;

/** The company's gold, and what multiplies its income. The getters hand out the live values. */
export class IdlePurse extends Data<IdleGameVO> {
  override NAME = 'IdleGameData';
  override _vo = new IdleGameVO();

  override init() {
    this.vo.idleGold.changeCallBack = (old, now) => this.onIdleGoldChangeCallBack(old, now);
    this.vo.idleGlobalMul.changeCallBack = (old, now) => this.onIdleGolbalMulChangeCallBack(old, now);
  }

  onIdleGolbalMulChangeCallBack(old: BigNum, now: BigNum) {
    this.emit('idlegame-globalMulChange', { old, new: now });
  }

  onIdleGoldChangeCallBack(old: BigNum, now: BigNum) {
    this.emit('idlegame-goldchange', { old, new: now });
    // Spending ends here: a fall from 500 to 300 is announced but leaves the lifetime total alone.
    if (now.lte(old)) return;
    this.vo.totalGold.add(now.sub(old));
    this.emit('add-gold');
  }

  getIdleGold() {
    return this.vo.idleGold;
  }
  addIdleGold(value: BigNum) {
    this.vo.idleGold.add(value);
  }
  canPay(price: BigNum) {
    return this.vo.idleGold.gte(price);
  }
  /**
   * Doesn't check the balance; canPay is the separate test.
   */
  pay(price: BigNum) {
    this.vo.idleGold.sub(price);
  }
  getTotalGold() {
    return this.vo.totalGold;
  }

  getGlobalMult() {
    return this.vo.idleGlobalMul;
  }
  addGlobalMult(value: BigNum) {
    this.vo.idleGlobalMul.add(value);
  }

  getDoubleTime() {
    return this.vo.doubleTime;
  }
  setDoubleTime(seconds: number) {
    this.vo.doubleTime = seconds;
  }
  addDoubleTime(seconds: number) {
    this.setDoubleTime(Math.max(0, this.vo.doubleTime + seconds));
    if (this.vo.doubleTime === 0) this.emit('idlegame-doubleend');
  }
  /** Gives how many of these seconds the buff covered. */
  countDownBuff(seconds: number) {
    // Taken before the countdown: 30 seconds with 20 left give 20.
    const covered = Math.min(seconds, this.vo.doubleTime);
    // Without this test a buff already at 0 would announce its end on every tick.
    if (this.vo.doubleTime > 0) this.addDoubleTime(-seconds);
    return covered;
  }
}
