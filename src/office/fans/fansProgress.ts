import { shuffle } from '#engine';
import { ADVENTURE } from '../../data/adventure';
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { GetWay } from '../rows';
import { rowsOf, tables } from '../tables';
import { FansData } from './FansData';

/** So many fans can stand in the company. */
export const FAN_PLACES = 15;

const record = () => FansData.instance.vo;

function savePlaces() {
  FansData.instance.saveData();
  EventSystem.emit('fans-placeChange');
}

/** The operations of `GameData` that concern the fans. Every change is saved at once. */
const fansProgress = {
  getFansNum(id: number) {
    return record().fansNum[id] ?? 0;
  },

  setFansNum(id: number, count: number, notify = false) {
    record().fansNum[id] = count;
    if (count > 0) record().fansRecruit = record().fansRecruit.filter(other => other !== id);
    savePlaces();
    if (notify) EventSystem.emit('fans-numChange', id, count);
  },

  // ---- those who wait to move in

  getFansIsRecruit(id: number) {
    return record().fansRecruit.includes(id);
  },

  /** Neither owned nor waiting. */
  getFansIsNew(id: number) {
    return this.getFansNum(id) <= 0 && !this.getFansIsRecruit(id);
  },

  addFansRecruit(id: number) {
    if (!this.getFansIsNew(id)) return;
    record().fansRecruit.push(id);
    savePlaces();
  },

  /** Whoever leaves during the ending of a level doesn't see its eggs, but has won its fan. */
  addFansOfWonLevels() {
    const top = GameData.instance.getTopLevelByGameMode(this.getFirstMode());
    for (const { id, getWay, value } of rowsOf(tables.FansRole)) {
      if (getWay === GetWay.Level && value <= top) this.addFansRecruit(id);
    }
  },

  getFansRecruitLen() {
    return record().fansRecruit.length;
  },

  /** Moves in the fan who has waited longest; false when nobody waits or there is no room. */
  recruitFans() {
    const [id] = record().fansRecruit;
    if (id === undefined || this.getFansPlaceIsFull()) return false;
    this.moveFansIn(id);
    return true;
  },

  /** The fan is owned from now on, and gets a place if one is free. */
  moveFansIn(id: number) {
    this.addFansPlaceID(id);
    this.setFansNum(id, 1, true);
  },

  // ---- those who stand in the company

  getFansPlaceList(): readonly number[] {
    return record().fansPlace;
  },

  getFansPlaceLen() {
    return record().fansPlace.length;
  },

  getFansPlaceIsFull() {
    return this.getFansPlaceLen() >= FAN_PLACES;
  },

  getFansIsPlace(id: number) {
    return record().fansPlace.includes(id);
  },

  addFansPlaceID(id: number) {
    if (this.getFansPlaceIsFull() || this.getFansIsPlace(id)) return;
    record().fansPlace.push(id);
    savePlaces();
  },

  subFansPlaceID(id: number) {
    record().fansPlace = record().fansPlace.filter(other => other !== id);
    savePlaces();
  },

  // ---- those who are still to be won

  getEnterEggTimes() {
    return record().enterEggTimes;
  },

  countEggVisit() {
    record().enterEggTimes++;
    FansData.instance.saveData();
  },

  getALlVideoRoleList() {
    const videoRoles = rowsOf(tables.FansRole).filter(row => row.getWay === GetWay.Video);
    return videoRoles.map(row => row.id).filter(id => this.getFansIsNew(id));
  },

  getVideoRoleList(count = 2) {
    return shuffle(this.getALlVideoRoleList()).slice(0, count);
  },

  /** The game mode whose levels bring fans. */
  getFirstMode() {
    return ADVENTURE;
  },

  /** The level that brings the next fan; 0 when none is left. */
  getNextUnlockFansRoleLevel(): number {
    const top = GameData.instance.getTopLevelByGameMode(this.getFirstMode());
    const ahead = rowsOf(tables.FansRole).filter(({ id, value }) => value > top && this.getFansNum(id) <= 0);
    return ahead.length ? Math.min(...ahead.map(row => row.value)) : 0;
  },
};

type FansProgress = typeof fansProgress;
declare module '../../data/GameData' {
  interface GameData extends FansProgress {}
}

/** `GameData` gets these operations when the office starts, so that the ordinary game needn't load them. */
export function addFansProgress() {
  new FansData();
  Object.assign(GameData.instance, fansProgress);
}
