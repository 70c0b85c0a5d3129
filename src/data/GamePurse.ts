import { EventSystem } from '../frame/EventSystem';
import { switched } from '../frame/host';
import { Manager } from '../frame/Manager';
import { TimeUtils } from '../frame/TimeUtils';
import { GameCounters } from './GameCounters';

/** A switch that must be a positive number; the game's own value takes the place of any other. */
function positive(key: string, own: number) {
  const value = switched(key);
  return value > 0 && value < Number.POSITIVE_INFINITY ? value : own;
}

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

  /** Ask for this before a player is let in or turned away: it counts what has come back meanwhile. */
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

  /** Since when the next point is on its way; null or 0 while none is. */
  getPowerRestoreTime() {
    return this._vo.powerRestore;
  }

  /** Saves a change; null counts as one. */
  setPowerRestoreTime(time?: number | null) {
    if (time === undefined || time === this._vo.powerRestore) return;
    this._vo.powerRestore = time;
    this.saveData();
    EventSystem.emit('powerRestore-change');
  }

  /** Up to here stamina comes back by itself. */
  getMaxPower() {
    return positive('staminaMax', 8);
  }

  /**
   * Credits the stamina that has come back since it was last looked at.
   * Returns the seconds until the next point, 0 when there is enough for none to come.
   */
  restorePower() {
    const most = this.getMaxPower();
    const interval = positive('staminaInterval', 180);
    if (this._vo.power >= most) return 0;
    const now = TimeUtils.instance.getServerTime();
    const passed = Math.max(0, now - (this._vo.powerRestore || now));
    const power = Math.min(most, this._vo.power + Math.floor(passed / interval));
    this.setPower(power);
    this.setPowerRestoreTime(power === most ? null : now - (passed % interval));
    return power === most ? 0 : interval - (passed % interval);
  }

  getIsOpenPowerPanel() {
    return this._vo.isOpenPowerPanel;
  }
  setIsOpenPowerPanel(isOpen: boolean) {
    this._vo.isOpenPowerPanel = isOpen;
  }
}
