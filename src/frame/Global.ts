import { clock } from '../engine';
import { EventSystem } from './EventSystem';

/** The one-second ticker of the run. It also counts the seconds since the last advertisements. */
export class Global {
  static instance?: Global;

  static RewardAdContactFullAdTimer = 15;
  static FullAdCD = 40;

  // seconds, for the office
  static readonly OfflineViewTime = 120;
  static readonly AdviserUpgradeX5Time = 180;
  static readonly ButtonAdviceSubTime = 4;
  static readonly MapRemindTime = 180;

  constructor() {
    Global.instance = this;
    clock.every(1000, () => {
      this.everySecond();
      EventSystem.emit('every-second');
    });
  }

  everySecond() {
    Global.RewardAdContactFullAdTimer++;
    Global.FullAdCD++;
  }
}
