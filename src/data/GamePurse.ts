import { EventSystem } from '../frame/EventSystem';
import { switchNumber } from '../frame/host';
import { Manager } from '../frame/Manager';
import { TimeUtils } from '../frame/TimeUtils';
import { GameCounters } from './GameCounters';

/** Seconds per regenerated point of stamina, until the switches are there. */
const INTERVAL = 180;

/** Keys, which buy hints and skips, and stamina, which opens levels. */
export class GamePurse extends GameCounters {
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
    this._vo.power = power;
    this.saveData();
  }

  /** Saves. */
  addPower(count: number) {
    this._vo.power += count;
    this.saveData();
  }

  /** Saves when the value changes; null is a value. */
  setPowerRestoreTime(time?: number | null) {
    if (time === undefined || time === this._vo.powerRestore) return;
    this._vo.powerRestore = time;
    this.saveData();
    EventSystem.emit('powerRestore-change');
  }

  /** The ceiling of stamina regeneration; 0 switches it off. */
  getMaxPower() {
    return switchNumber('staminaMax');
  }

  /**
   * Credits the stamina that has regenerated since the last call, but nothing while the time isn't known.
   * Returns the seconds until the next point, or 0 at the ceiling.
   */
  restorePower() {
    const ceiling = this.getMaxPower();
    const interval = switchNumber('staminaInterval') || INTERVAL;
    if (this._vo.power >= ceiling) return 0;
    const { instance: time } = TimeUtils;
    const now = time.getServerTime();
    const passed = Math.max(0, now - (this._vo.powerRestore || now));
    if (time.isAwaited) return interval - (passed % interval);
    const power = Math.min(ceiling, this._vo.power + Math.floor(passed / interval));
    this.setPower(power);
    this.setPowerRestoreTime(power === ceiling ? null : now - (passed % interval));
    return power === ceiling ? 0 : interval - (passed % interval);
  }

  // ---- fixed names for hosts, tables and servers; the game itself never calls them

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
