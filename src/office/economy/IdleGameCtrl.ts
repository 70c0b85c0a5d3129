import { Global } from '../../frame/Global';
import { LogUtils } from '../../frame/log/LogUtils';
import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { TimeUtils } from '../../frame/TimeUtils';
import { closeScreen, officeCtrl } from '../screens';
import { IdleGameData } from './IdleGameData';

const now = () => TimeUtils.instance.getServerTime();

/** Owns the economy, which runs while the company screen is in front, and pays for the time in between. */
export class IdleGameCtrl extends officeCtrl('IdleGame', IdleGameData) {
  registerEventListener() {
    super.registerEventListener();
    this.on(Manager.Res.resPath.UIHome, this.onCloseView, this);
    this.on('save-data', this.onSaveData, this);
    this.on('onshow', this.onShow, this);
    this.on('onhide', this.offLine, this);
  }

  take() {
    this.checkOffline();
    this.emit('gamelog', 'Idle_in');
    economy().vo.isIdleGame = true;
  }

  private onCloseView() {
    // the bar lies over the fans' screens, so the way to the map is open from them too
    const { IdleGame, UIRole, UIItemInfoTips } = Manager.Res.resPath;
    for (const path of [IdleGame, UIRole, UIItemInfoTips]) closeScreen(path);
    economy().vo.isIdleGame = false;
    this.offLine();
    this.emit('gamelog', 'Idle_out');
  }

  /** A run that is killed is settled from its last save. */
  private onSaveData() {
    const { vo } = economy();
    if (!vo.isOffline) vo.idleOfflineTime = now();
  }

  private onShow() {
    if (economy().vo.isIdleGame) this.checkOffline();
  }

  private offLine() {
    const data = economy();
    if (data.vo.isOffline) return;
    data.vo.idleOfflineTime = now();
    data.vo.isOffline = true;
    data.saveData();
  }

  private checkOffline() {
    const data = economy();
    const { vo } = data;
    // a company that is running has been paid by its ticks
    if (!vo.isOffline) return;
    const last = vo.idleOfflineTime;
    const away = Math.max(0, now() - last);
    vo.idleLoginTime = vo.idleOfflineTime = now();
    vo.isOffline = false;
    data.restartTick();
    LogUtils.log(`[IdleGameCtrl] --> 检查离线收益, 上次离线时间：${last}, 离线时间：${away}`, Global.OfflineViewTime);
    if (last === 0) return;
    data.countDownBuilding(away);
    const credited = away + data.countDownBuff(away);
    if (away >= Global.OfflineViewTime) this.emit(Manager.Res.resPath.UIOfflineReward, credited);
    else data.addIdleGold(data.getProdByEverySecond().mul(new BigNum(credited)));
  }
}

export const economy = () => IdleGameCtrl.data;
