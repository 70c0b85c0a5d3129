import { BigNum } from '../../frame/number/BigNum';
import { economy } from '../economy/IdleGameCtrl';
import { PanelData, PanelVO } from '../parts/PanelData';
import { officeCtrl } from '../screens';
import { rowsOf, tables } from '../tables';

export interface RankItemData {
  /** 0 is the player. */
  id: number;
  name: string;
  gold: BigNum;
  iconID: string;
  /** The place, from 1. */
  rankIndex: number;
  isSelf: boolean;
}

export class UIRankVO extends PanelVO {
  /** The player has looked since the place last changed. */
  isClickRank = false;
  currentRank = 0;
  rankList: RankItemData[] = [];
  /** The player's row. A run has none before its first gold. */
  myData?: RankItemData;

  override saveField() {
    return ['isClickRank', 'currentRank', ...super.saveField()];
  }
}

export class UIRankData extends PanelData<UIRankVO> {
  override NAME = 'UIRankData';
  override _vo = new UIRankVO();

  /** The table has the rivals from rich to poor; the player stands behind all who have as much or more. */
  updateRankList() {
    const gold = economy().getTotalGold();
    const list = rowsOf(tables.Rank).map(({ id, name, money, unit, iconID }) => {
      return { id, name, gold: new BigNum(money, unit), iconID };
    });
    const ahead = list.filter(rival => rival.gold.gte(gold)).length;
    list.splice(ahead, 0, { id: 0, name: '我', gold, iconID: 'richlist_000' });
    this.vo.rankList = list.map((row, i) => ({ ...row, rankIndex: i + 1, isSelf: i === ahead }));
    this.vo.myData = this.vo.rankList[ahead];
    this.setRank(ahead + 1);
  }

  getRankList() {
    return this.vo.rankList;
  }

  getMyData() {
    return this.vo.myData;
  }

  setRank(rank: number) {
    const hasMoved = rank !== this.vo.currentRank;
    this.vo.currentRank = rank;
    this.setIsClickRank(this.vo.isClickRank && !hasMoved);
  }

  getIsClickRank() {
    return this.vo.isClickRank;
  }

  setIsClickRank(isSeen: boolean) {
    this.vo.isClickRank = isSeen;
    this.saveAllData();
  }
}

export class UIRankCtrl extends officeCtrl('UIRankView', UIRankData) {
  override registerEventListener() {
    this.on(this.path, this.onOpenUIRankView, this);
    this.on('add-gold', () => UIRankCtrl.data.updateRankList(), this);
    this.on('rank-click', () => UIRankCtrl.data.setIsClickRank(true), this);
  }

  /** In a run that has brought no gold yet there is no list. */
  onOpenUIRankView() {
    if (!UIRankCtrl.data.getMyData()) UIRankCtrl.data.updateRankList();
    this.open();
  }
}
