import { EventSystem } from '../frame/EventSystem';
import { Manager } from '../frame/Manager';
import { TimeUtils } from '../frame/TimeUtils';
import { GameCounters } from './GameCounters';
import { maxPower, regrown, StaminaLog, secondsPerPoint } from './stamina';

/** A clock that differs less from the server's is right, and the answer was slow. In seconds. */
const TOLERANCE = 60;

/** Keys, which buy hints and skips, and stamina, which opens levels. */
export class GamePurse extends GameCounters {
  /** Kept from the moment that the server is asked for the time until it answers. */
  private powerLog?: StaminaLog;

  getKey() {
    return this._vo.key2;
  }

  setKey(balance?: number) {
    const before = this._vo.key2;
    if (balance === undefined || balance === before) return;
    this._vo.key2 = balance;
    EventSystem.emit('key-change', balance - before, balance, before);
  }

  /** A negative count spends. Saves. */
  addKey(count: number) {
    const before = this.getKey();
    this.setKey(before + count);
    this.saveData();
    if (count > 0) Manager.Effect.showKeyEffect(count, count, before);
  }

  getPower() {
    return this._vo.power;
  }

  /** The stamina including what has regenerated. Use this for every entry check. */
  getPowerNow() {
    this.restorePower();
    return this._vo.power;
  }

  /** Saves a change. Whoever changes stamina emits "power-change". */
  setPower(power?: number) {
    if (power === undefined || power === this._vo.power) return;
    this.logPower(power - this._vo.power);
    this.storePower(power);
  }

  /** Saves. */
  addPower(count: number) {
    this.logPower(count);
    this._vo.power += count;
    this.saveData();
  }

  private logPower(count: number) {
    this.powerLog?.add(TimeUtils.instance.getServerTime(), count);
  }

  private storePower(power: number) {
    if (power === this._vo.power) return;
    this._vo.power = power;
    this.saveData();
  }

  /** Saves when the value changes; null is a value. */
  setPowerRestoreTime(time?: number | null) {
    if (time === undefined || time === this._vo.powerRestore) return;
    this._vo.powerRestore = time;
    this.saveData();
    EventSystem.emit('powerRestore-change');
  }

  /**
   * Credits the stamina that has regenerated since the last call. Returns the seconds until the next point, or 0 at
   * the ceiling.
   */
  restorePower() {
    const { power, powerRestore } = this._vo;
    if (power >= maxPower()) return 0;
    const now = TimeUtils.instance.getServerTime();
    const grown = regrown({ power, since: powerRestore }, now);
    this.storePower(grown.power);
    this.setPowerRestoreTime(grown.since);
    return grown.since ? secondsPerPoint() - (now - grown.since) : 0;
  }

  /** Until the server tells the time, stamina comes back by the device's clock, which may be wrong. */
  awaitTime() {
    const { power, powerRestore } = this._vo;
    this.powerLog ??= new StaminaLog({ power, since: powerRestore });
  }

  /**
   * The server has told the time, and the clock was `ahead` seconds fast. Takes back what wasn't due; returns false
   * when the clock was right and nothing changes.
   */
  correctPower(ahead: number) {
    const log = this.powerLog;
    this.powerLog = undefined;
    if (!log || Math.abs(ahead) < TOLERANCE) return false;
    const { power, since } = log.recount(ahead, TimeUtils.instance.getServerTime());
    this.storePower(power);
    this.setPowerRestoreTime(since);
    return true;
  }

  // ---- fixed names; the game itself never calls them

  /** When the running regeneration interval began; null or 0 while none runs. */
  getPowerRestoreTime() {
    return this._vo.powerRestore;
  }

  getIsOpenPowerPanel() {
    return this._vo.isOpenPowerPanel;
  }
  setIsOpenPowerPanel(isOpen: boolean) {
    this._vo.isOpenPowerPanel = isOpen;
  }
}
