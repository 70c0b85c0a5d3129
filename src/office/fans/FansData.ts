import { shuffle } from '#engine';
import { ADVENTURE } from '../../data/adventure';
import { GameData } from '../../data/GameData';
import { Data, VO } from '../../frame/view/MVCS';
import { GetWay } from '../rows';
import { rowsOf, tables } from '../tables';

/** So many fans can stand in the company. */
export const FAN_PLACES = 15;

export class FansVO extends VO {
  /** By fan; above 0 means owned. */
  fansNum: Record<number, number> = {};
  /** Those who are won and wait to move in, the first one longest. */
  fansRecruit: number[] = [];
  /** Those who stand in the company, from the left. */
  fansPlace: number[] = [];
  enterEggTimes = 0;

  saveField() {
    return ['fansNum', 'fansRecruit', 'fansPlace', 'enterEggTimes'];
  }
}

/** Which fans the player has, and where they are. Every change is saved at once. */
export class FansData extends Data<FansVO> {
  static instance: FansData;
  NAME = 'FansData';
  _vo = new FansVO();

  constructor() {
    super();
    FansData.instance = this;
  }

  getFansNum(id: number) {
    return this.vo.fansNum[id] ?? 0;
  }

  setFansNum(id: number, count: number, notify = false) {
    this.vo.fansNum[id] = count;
    if (count > 0) this.vo.fansRecruit = this.vo.fansRecruit.filter(other => other !== id);
    this.placesChanged();
    if (notify) this.emit('fans-numChange', id, count);
  }

  /** Neither owned nor waiting. */
  isNew(id: number) {
    return this.getFansNum(id) <= 0 && !this.vo.fansRecruit.includes(id);
  }

  addFansRecruit(id: number) {
    if (!this.isNew(id)) return;
    this.vo.fansRecruit.push(id);
    this.placesChanged();
  }

  getFansRecruitLen() {
    return this.vo.fansRecruit.length;
  }

  /** Moves in the fan who has waited longest; false when nobody waits or there is no room. */
  recruitFans() {
    const [id] = this.vo.fansRecruit;
    if (id === undefined || this.isFull) return false;
    this.moveIn(id);
    return true;
  }

  moveIn(id: number) {
    this.addFansPlaceID(id);
    this.setFansNum(id, 1, true);
  }

  getFansPlaceLen() {
    return this.vo.fansPlace.length;
  }

  get isFull() {
    return this.getFansPlaceLen() >= FAN_PLACES;
  }

  getFansIsPlace(id: number) {
    return this.vo.fansPlace.includes(id);
  }

  addFansPlaceID(id: number) {
    if (this.isFull || this.getFansIsPlace(id)) return;
    this.vo.fansPlace.push(id);
    this.placesChanged();
  }

  subFansPlaceID(id: number) {
    this.vo.fansPlace = this.vo.fansPlace.filter(other => other !== id);
    this.placesChanged();
  }

  private placesChanged() {
    this.saveData();
    this.emit('fans-placeChange');
  }

  getEnterEggTimes() {
    return this.vo.enterEggTimes;
  }

  countEggVisit() {
    this.vo.enterEggTimes++;
    this.saveData();
  }

  // ---- who is still to be won

  getALlVideoRoleList() {
    return rowsOf(tables.FansRole).flatMap(({ id, getWay }) => (getWay === GetWay.Video && this.isNew(id) ? id : []));
  }

  getVideoRoleList(count = 2) {
    return shuffle(this.getALlVideoRoleList()).slice(0, count);
  }

  /** The fan whom a level brings. */
  getRoleRewardByLevel(level: number) {
    return rowsOf(tables.FansRole).find(row => row.getWay !== GetWay.Video && row.value === level);
  }

  /** The game mode whose levels bring fans. */
  getFirstMode() {
    return ADVENTURE;
  }

  /** The level that brings the next fan; 0 when none is left. */
  getNextUnlockFansRoleLevel() {
    const top = GameData.instance.getTopLevelByGameMode(this.getFirstMode());
    const ahead = rowsOf(tables.FansRole).filter(({ id, value }) => value > top && this.getFansNum(id) <= 0);
    return ahead.length ? Math.min(...ahead.map(row => row.value)) : 0;
  }
}
