import { shuffle } from '#engine';
import { GameData } from '../../data/GameData';
import { Data, VO } from '../../frame/view/MVCS';
import { GetWay } from '../rows';
import { officeCtrl } from '../screens';
import { rowsOf, tables } from '../tables';

export class UIGetFansVO extends VO {
  /** The fans whom a video has brought out of an egg in this run. */
  videoFansList: number[] = [];
  /** The level that was just won. */
  currentLevel = 0;
}

export class UIGetFansData extends Data<UIGetFansVO> {
  override NAME = 'UIGetFansData';
  override _vo = new UIGetFansVO();

  /** The fan whom a level brings. */
  getRoleRewardByLevel(level: number) {
    return rowsOf(tables.FansRole).find(row => row.getWay !== GetWay.Video && row.value === level);
  }

  /** Up to `count` different entries, drawn at random. */
  getArrItem<T>(list: readonly T[], count: number) {
    return shuffle(list).slice(0, count);
  }

  addNewVideoFans(id: number) {
    this.vo.videoFansList.push(id);
    this.saveAllData();
  }

  // ---- fixed names; the game itself never calls them

  /** Draws among the video fans that aren't in `videoFansList`. `GameData`'s draw knows earlier runs too. */
  getVideoRoleList(count = 2) {
    const left = rowsOf(tables.FansRole).filter(
      ({ id, getWay }) => getWay === GetWay.Video && !this.vo.videoFansList.includes(id),
    );
    return this.getArrItem(left, count).map(row => row.id);
  }
}

export class UIGetFansCtrl extends officeCtrl('UIGetFans', UIGetFansData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIGetFansView, this);
  }

  onOpenUIGetFansView(level: number) {
    UIGetFansCtrl.data.vo.currentLevel = level;
    GameData.instance.countEggVisit();
    this.open();
  }
}
