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
  override registerEventListener() {
    this.on(this.path, this.onOpenIdleGameView, this);
    this.on(Manager.Res.resPath.UIHome, this.onCloseView, this);
    this.on('save-data', this.onSaveData, this);
    this.on('onshow', this.onShow, this);
    this.on('onhide', this.onHide, this);
  }

  onOpenIdleGameView() {
    this.checkOffline();
    this.emit('gamelog', 'Idle_in');
    economy().setIsIdleGame(true);
    this.open();
  }

  private onCloseView() {
    // the bar lies over the fans' screens, so the way to the map is open from them too
    const { IdleGame, UIRole, UIItemInfoTips } = Manager.Res.resPath;
    for (const path of [IdleGame, UIRole, UIItemInfoTips]) closeScreen(path);
    economy().setIsIdleGame(false);
    this.offLine();
    this.emit('gamelog', 'Idle_out');
  }

  /** A run that is killed is settled from its last save. */
  private onSaveData() {
    if (!economy().getIdleIsOffline()) economy().setIdleOfflineTime(now());
  }

  private onShow() {
    if (economy().getIsIdleGame()) this.checkOffline();
  }

  private onHide() {
    this.offLine();
  }

  offLine() {
    const data = economy();
    if (data.getIdleIsOffline()) return;
    data.setIdleOfflineTime(now());
    data.setIdleIsOffline(true);
    data.saveData();
  }

  checkOffline() {
    const data = economy();
    // a company that is running has been paid by its ticks
    if (!data.getIdleIsOffline()) return;
    const last = data.getIdleOfflineTime();
    const away = Math.max(0, now() - last);
    data.setIdleLoginTime(now());
    data.setIdleOfflineTime(now());
    data.setIdleIsOffline(false);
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
