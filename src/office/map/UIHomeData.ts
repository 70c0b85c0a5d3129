import type { Point } from '#engine';
import { GameData } from '../../data/GameData';
import type { LevelRow } from '../../data/rows';
import type { TConfig } from '../../data/TConfig';
import { Manager } from '../../frame/Manager';
import { Data, VO } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { Item } from '../economy/Item';
import { rowsOf } from '../tables';

export const PAGE_HEIGHT = 1334;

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

  override saveField() {
    return ['isRewardList', 'isEnterTopLevel'];
  }
}

/** The pages of the map and the rewards of its levels. */
export class UIHomeData extends Data<UIHomeVO> {
  override NAME = 'UIHomeData';
  override _vo = new UIHomeVO();
  /** The level table of the current game mode. */
  private _config!: TConfig<LevelRow>;
  /** The levels of each page; page 1 is at the bottom. */
  private readonly _configByMapID = new Map<number, LevelRow[]>();

  override init() {
    this.on('mapcount-update', this.onMapCountUpdate, this);
    this.updateConfig();
  }

  // ---- the pages

  private onMapCountUpdate() {
    this.updateConfig();
  }

  /** The tables of the ordinary modes have no pages. */
  updateConfig() {
    this._config = GameData.instance.getLevelMapCfg();
    this._configByMapID.clear();
    for (const row of rowsOf(this._config)) {
      if (row.mapID) this._configByMapID.set(row.mapID, [...(this.getMapOneByMapID(row.mapID) ?? []), row]);
    }
  }

  getConfigInfo(level: number) {
    return this._config.get(level);
  }
  getMapAllByMapID(): ReadonlyMap<number, LevelRow[]> {
    return this._configByMapID;
  }
  getMapOneByMapID(mapID: number) {
    return this._configByMapID.get(mapID);
  }
  getAllMapLen() {
    return this.getMapAllByMapID().size;
  }

  /** Turns a point of a page into one of the whole map, which counts from the middle of its upper edge. */
  convertCfgRolePosToMapPos(mapID: number, x: number, y: number): Point {
    return { x, y: y + PAGE_HEIGHT * (mapID - this.getAllMapLen() - 0.5) };
  }

  /** Undefined for a level that isn't on the map. */
  getMapPos(level: number) {
    const { mapID, levelPoint: [x = 0, y = 0] = [] } = this.getConfigInfo(level) ?? {};
    return mapID ? this.convertCfgRolePosToMapPos(mapID, x, y) : undefined;
  }

  // ---- the marker

  getOldLevel() {
    return this.vo.oldLevel;
  }
  setOldLevel(level: number) {
    this.vo.oldLevel = level;
  }
  getCurLevel() {
    return this.vo.curLevel || GameData.instance.getCurLevel();
  }
  setCurLevel(level: number) {
    this.vo.curLevel = level;
  }
  getIsEnterTopLevel() {
    return this.vo.isEnterTopLevel;
  }
  setIsEnterTopLevel(hasWalked: boolean) {
    this.vo.isEnterTopLevel = hasWalked;
  }

  // ---- rewards

  getHadReward() {
    return this.vo.hadReward;
  }
  setHadReward(hadReward: boolean) {
    this.vo.hadReward = hadReward;
  }
  getRewardItemID() {
    return this.vo.rewardItemID;
  }
  setRewardItemID(itemID: number) {
    this.vo.rewardItemID = itemID;
  }
  getIsReward(level: number) {
    return !!this.vo.isRewardList[level];
  }
  setIsReward(level: number) {
    this.vo.isRewardList[level] = true;
  }

  getHaveAdviser() {
    return economy().getHaveAdviser();
  }

  addItem(itemID: number, value: number) {
    Item.addPlayerItem(itemID, value);
  }

  /** Item and value of a level's reward, while it is still to be had. */
  getOpenReward(level: number) {
    const [itemID, value = 0] = this.getConfigInfo(level)?.reward ?? [];
    return itemID && !this.getIsReward(level) ? { itemID, value } : undefined;
  }

  /** Grants a level's reward once; true when it did so now. */
  checkReward(level: number) {
    const reward = this.getOpenReward(level);
    if (!reward) return false;
    const { itemID, value } = reward;
    // granting saves, and the mark has to be in that save
    this.setIsReward(level);
    this.addItem(itemID, value);
    this.emit(Manager.Res.resPath.UIItemReward, { itemID });
    this.emit('reward-item', itemID, value);
    this.setRewardItemID(itemID);
    this.saveAllData();
    return true;
  }
}
