import { needs } from '#engine';
import { GameData } from '../../data/GameData';
import { maxPower } from '../../data/stamina';
import { Manager } from '../../frame/Manager';
import { TimeUtils } from '../../frame/TimeUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { PowerCounter } from './powerCounter';
import { Need } from './UIPowerNoEnoughCtrl';

/** Seconds between updates of the count-down; under a second, so that it never skips a number. */
const TICK = 0.25;

/** Shows the stamina and the time to the next point. All displays read the same record, so they agree. */
export abstract class PowerDisplay extends View {
  counter = needs(PowerCounter);

  override clickHandlers(): ClickEntry[] {
    return [[this.counter.btnAdd, this.onAddPower]];
  }

  override registerEventListener() {
    this.on('power-change', this.refresh, this);
    this.on('onshow', this.onShow, this);
  }

  /** Runs on load and on return to the foreground, and credits the stamina that regenerated meanwhile. */
  protected onShow() {
    this.refresh();
    this.refreshPowerStatus();
  }

  private refresh() {
    const { instance: data } = GameData;
    if (data.getPower() < maxPower()) return this.refreshPowerStatus();
    this.showPower();
    // the next point spent regenerates from this moment
    data.setPowerRestoreTime(TimeUtils.instance.getServerTime());
    this.stopCountDown();
  }

  private refreshPowerStatus() {
    const { instance: data } = GameData;
    const seconds = data.restorePower();
    this.showPower();
    if (seconds) return this.runPowerCountDown(seconds);
    data.setPowerRestoreTime(null);
    this.stopCountDown();
  }

  protected showPower() {
    this.counter.powerLabel.text = GameData.instance.getPower();
  }

  private runPowerCountDown(seconds: number) {
    const { timeLabel } = this.counter;
    timeLabel.node.active = true;
    timeLabel.text = TimeUtils.instance.secondFormat1(seconds, 2);
    if (!this.isWaiting(this.checkPowerCountDown)) this.every(TICK, this.checkPowerCountDown);
  }

  private checkPowerCountDown = () => {
    GameData.instance.restorePower();
    this.refresh();
  };

  private stopCountDown() {
    this.counter.timeLabel.node.active = false;
    this.cancel(this.checkPowerCountDown);
  }

  onAddPower() {
    this.emit(Manager.Res.resPath.UIPowerNoEnough, Need.Asked);
  }
}
