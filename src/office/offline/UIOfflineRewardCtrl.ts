import { Manager } from '../../frame/Manager';
import { BigNum } from '../../frame/number/BigNum';
import { Data, VO } from '../../frame/view/MVCS';
import { watchVideo } from '../../screens/parts/video';
import { economy } from '../economy/IdleGameCtrl';
import { officeCtrl } from '../screens';
import { Owed, OwedData } from './OwedData';

/** What one popup offers. */
export class UIOfflineRewardVO extends VO {
  /** Seconds of work in this run. They pay the income of the moment in which they are collected. */
  offlineDelta = 0;
  /** What earlier runs left uncollected. It pays the gold that it was. */
  leftOver?: Owed;
  /** Both together, as they are stored until the player has decided. */
  readonly owed = new Owed();
}

export class UIOfflineRewardData extends Data<UIOfflineRewardVO> {
  override NAME = 'UIOfflineRewardData';
  override _vo = new UIOfflineRewardVO();

  getOfflineTime() {
    return this.vo.offlineDelta;
  }
  setOfflineTime(seconds: number) {
    this.vo.offlineDelta = seconds;
  }

  getOfflineTimeGold({ offlineDelta } = this.vo) {
    return economy().getProdByEverySecond().mul(new BigNum(offlineDelta));
  }

  /** With what earlier runs left. */
  getOffered(offer = this.vo) {
    const { seconds, gold } = offer.leftOver ?? new Owed();
    return { seconds: seconds + offer.offlineDelta, gold: this.getOfflineTimeGold(offer).add(gold) };
  }

  /** The player has decided. What comes now is another offer, though a video may still pay the old one. */
  endOffer() {
    this._vo = new UIOfflineRewardVO();
  }
}

export class UIOfflineRewardCtrl extends officeCtrl('UIOfflineReward', UIOfflineRewardData) {
  declare static instance: UIOfflineRewardCtrl;
  private readonly owed = new OwedData();

  override registerEventListener() {
    this.on(this.path, this.onOpenUIOfflineRewardView, this);
    this.on(Manager.Res.resPath.IdleGame, this.onEnterCompany, this);
  }

  /** After a short absence, for which the economy has opened no popup, what earlier runs left comes alone. */
  private onEnterCompany() {
    if (this.owed.hasLeftOver) this.emit(this.path, 0);
  }

  /** The seconds add up, so that a player who leaves again with the popup open loses nothing. */
  onOpenUIOfflineRewardView(seconds: number) {
    const { data } = UIOfflineRewardCtrl;
    this.emit('gamelog', 'Offline_appear');
    data.setOfflineTime(data.getOfflineTime() + seconds);
    data.vo.leftOver ??= this.owed.takeLeftOver();
    this.owed.keep(Object.assign(data.vo.owed, data.getOffered()));
    this.open();
  }

  /** An absence that ended while the popup was closing is offered now. */
  onClosed() {
    if (UIOfflineRewardCtrl.data.getOfflineTime() > 0) this.open();
    else this.emit('offline-close');
  }

  reward(multiplier = 1, offer = UIOfflineRewardCtrl.data.vo) {
    economy().addIdleGold(UIOfflineRewardCtrl.data.getOffered(offer).gold.mul(new BigNum(multiplier)));
    this.owed.remove(offer.owed);
    Data.saveAllData();
    Manager.Effect.showIdleGoldEffect();
  }

  /** A player who closes the video early gets nothing, and isn't offered this again. */
  rewardForVideo(multiplier: number) {
    const offer = UIOfflineRewardCtrl.data.vo;
    this.emit('gamelog', 'Offline_X3collect_click');
    const pay = () => {
      this.reward(multiplier, offer);
      this.emit('gamelog', 'Offline_X3collect_end');
    };
    watchVideo(pay, () => {
      this.owed.remove(offer.owed);
      this.owed.saveData();
    });
  }
}
