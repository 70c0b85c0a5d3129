import { BigNum } from '../../frame/number/BigNum';
import type { OfficeRow } from '../rows';
import { tables } from '../tables';
import { OfficeLineData } from './IdleGameVO';
import { IdlePurse } from './IdlePurse';

export enum OfficeState {
  /** It can be built. */
  Lock = 1,
  IsUsing,
  IsGet,
  /** A level of the map has to make it buildable first. */
  Goto,
  Building,
}

/** Needs no reward from the map. */
const ALWAYS_BUILDABLE = 2;

/** The eight offices: which are owned, and which are being built. */
export class IdleOffices extends IdlePurse {
  private officeRows: Readonly<Record<string, OfficeRow>> = {};

  initOfficeConfig() {
    this.officeRows = tables.Office.getAll();
  }

  private get offices() {
    return Object.values(this.getOfficeConfig()).map(({ id }) => this.getOfficeInfoByID(id));
  }

  getOfficeConfig() {
    return this.officeRows;
  }

  getOfficeConfigByID(id: number) {
    return this.officeRows[id]!;
  }

  getOfficeInfoByID(id: number) {
    const office = (this.vo.officeLines[id] ??= new OfficeLineData(id));
    if (id === ALWAYS_BUILDABLE) office.canUnlock = true;
    return office;
  }

  getOfficeStateByID(id: number) {
    const { level, buildTime, canUnlock } = this.getOfficeInfoByID(id);
    if (level > 0) return id === this.vo.curOfficeID ? OfficeState.IsUsing : OfficeState.IsGet;
    if (buildTime > 0) return OfficeState.Building;
    return canUnlock ? OfficeState.Lock : OfficeState.Goto;
  }

  getCurUseOfficeID() {
    return this.vo.curOfficeID;
  }

  setCurUseOfficeID(id: number) {
    this.vo.preOfficeID = this.vo.curOfficeID;
    this.vo.curOfficeID = id;
  }

  getProdLineLevelMax() {
    return this.vo.prodLineMaxLevel;
  }

  updateProdLineLevelMax() {
    this.vo.prodLineMaxLevel = this.officeRows[this.vo.curOfficeID]?.LevelMax ?? 0;
  }

  setOfficeCanUnlock(id: number, canUnlock: boolean) {
    this.getOfficeInfoByID(id).canUnlock = canUnlock;
    if (canUnlock) this.emit('office-canUnlock', id);
  }

  getOfficeLevelByID(id: number) {
    return this.getOfficeInfoByID(id).level;
  }

  /** Owning an office means owning all humbler ones. */
  setOfficeLevelByID(id: number, level: number) {
    this.getOfficeInfoByID(id).level = level;
    if (id > this.vo.curOfficeID) {
      for (const office of this.offices.slice(0, id)) office.level ||= 1;
      this.setCurUseOfficeID(id);
      this.updateProdLineLevelMax();
    }
    if (level <= 0) return;
    this.emit('office-levelup', id, level);
    this.saveData();
  }

  addOfficeLevelByID(id: number, levels: number) {
    this.setOfficeLevelByID(id, this.getOfficeLevelByID(id) + levels);
  }

  getOfficeUnlockCost(id: number) {
    const { UnlockCost, CostUnit } = this.getOfficeConfigByID(id);
    return new BigNum(UnlockCost, CostUnit);
  }

  /** The offices that can be built and paid for now, with their prices; the cheapest first. */
  getOfficeCanBuildMin() {
    return this.offices
      .filter(({ id }) => this.getOfficeStateByID(id) === OfficeState.Lock)
      .map(({ id }) => [id, this.getOfficeUnlockCost(id)] as const)
      .filter(([, price]) => this.canPay(price));
  }

  getOfficeCanBuild() {
    return this.getOfficeCanBuildMin().length > 0;
  }

  /** Takes no gold. */
  buildOffice(id: number) {
    const office = this.getOfficeInfoByID(id);
    if (office.level > 0 || office.buildTime > 0) return;
    office.buildTime = this.getOfficeConfigByID(id).BuildTime;
    this.emit('office-build', id);
  }

  countDownBuilding(seconds: number) {
    for (const { id, buildTime } of this.offices.reverse()) this.setOfficeBuildTime(id, buildTime - seconds);
  }

  /** Changes the time that a running construction has left; 0 finishes it. */
  setOfficeBuildTime(id: number, seconds: number) {
    if (this.getOfficeStateByID(id) !== OfficeState.Building) return;
    this.getOfficeInfoByID(id).buildTime = Math.max(0, seconds);
    if (seconds <= 0) this.addOfficeLevelByID(id, 1);
  }

  // ---- fixed names; the game itself never calls them

  getPreUseOfficeID() {
    return this.vo.preOfficeID;
  }
}
