/*
 * Opens the map when its path is emitted, after noting the levels the player comes from and goes
 * to and granting rewards still due.
 */
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { officeCtrl } from '../screens';
import { UIHomeData } from './UIHomeData';

export class UIHomeCtrl extends officeCtrl('UIHome', UIHomeData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIHomeView, this);
    this.on('next-topLevel', this.onNextTopLevel, this);
    this.on(Manager.Res.resPath.IdleGame, this.onEnterIdleGame, this);
  }

  onOpenUIHomeView(oldLevel = 0, curLevel = 0) {
    const { data } = UIHomeCtrl;
    data.setOldLevel(oldLevel);
    data.setCurLevel(curLevel);
    // Has to run before the loop, which would grant the old level's reward first and leave
    // checkReward() false here.
    data.setHadReward(curLevel > 0 && oldLevel !== curLevel && data.checkReward(oldLevel));
    // a player may have left between a win and the map
    for (let level = 1; level <= GameData.instance.getTopLevel(); level++) data.checkReward(level);
    GameData.instance.addFansOfWonLevels();
    this.open();
  }

  private onNextTopLevel() {
    // Lets the marker walk again, now to the newer level.
    UIHomeCtrl.data.setIsEnterTopLevel(false);
  }

  private onEnterIdleGame() {
    UIHomeCtrl.data.setRewardItemID(0);
  }
}
