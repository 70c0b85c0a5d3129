import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { Item } from '../economy/Item';
import { officeCtrl } from '../screens';
import { tables } from '../tables';

export class UIHomeVO extends VO {
  /** The level that the player comes from, and the one that is next; 0 when the map is opened from elsewhere. */
  oldLevel = 0;
  curLevel = 0;
  /** The old level has just brought a reward. */
  hadReward = false;
  /** The levels whose rewards have been granted. */
  isRewardList: Record<number, boolean> = {};
  /** The marker has walked to the newest level. */
  isEnterTopLevel = false;
  /** The latest reward, until the player has been to the company. */
  rewardItemID = 0;

  saveField() {
    return ['isRewardList', 'isEnterTopLevel'];
  }
}

export class UIHomeData extends Data<UIHomeVO> {
  NAME = 'UIHomeData';
  _vo = new UIHomeVO();

  getIsReward(level: number) {
    return !!this.vo.isRewardList[level];
  }
  setIsReward(level: number) {
    this.vo.isRewardList[level] = true;
  }

  /** Item and value of a level's reward, while it is still to be had. */
  getOpenReward(level: number) {
    const [itemID, value = 0] = tables.LevelMap.get(level)?.reward ?? [];
    return itemID && !this.getIsReward(level) ? { itemID, value } : undefined;
  }

  /** Grants a level's reward once; true when it did so now. */
  checkReward(level: number) {
    const reward = this.getOpenReward(level);
    if (!reward) return false;
    const { itemID, value } = reward;
    // granting saves, and the mark has to be in that save
    this.setIsReward(level);
    Item.addPlayerItem(itemID, value);
    this.emit(Manager.Res.resPath.UIItemReward, { itemID });
    this.emit('reward-item', itemID, value);
    this.vo.rewardItemID = itemID;
    this.saveAllData();
    return true;
  }
}

export class UIHomeCtrl extends officeCtrl('UIHome', UIHomeData) {
  registerEventListener() {
    super.registerEventListener();
    this.on('next-topLevel', () => void (UIHomeCtrl.data.vo.isEnterTopLevel = false), this);
    this.on(Manager.Res.resPath.IdleGame, () => void (UIHomeCtrl.data.vo.rewardItemID = 0), this);
  }

  take(oldLevel = 0, curLevel = 0) {
    const { data } = UIHomeCtrl;
    Object.assign(data.vo, { oldLevel, curLevel });
    data.vo.hadReward = curLevel > 0 && oldLevel !== curLevel && data.checkReward(oldLevel);
    // a player may have left between a win and the map
    for (let level = 1; level <= GameData.instance.getTopLevel(); level++) data.checkReward(level);
  }
}
