import { BigNum } from '../../frame/number/BigNum';
import { rowsOf, tables } from '../tables';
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
  private get offices() {
    return rowsOf(tables.Office).map(({ id }) => this.getOfficeInfoByID(id));
  }

  getOfficeConfigByID(id: number) {
    return tables.Office.get(id)!;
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

  /** The highest adviser level that gold can buy. */
  getProdLineLevelMax() {
    return tables.Office.get(this.vo.curOfficeID)?.LevelMax ?? 0;
  }

  setOfficeCanUnlock(id: number, canUnlock: boolean) {
    this.getOfficeInfoByID(id).canUnlock = canUnlock;
    if (canUnlock) this.emit('office-canUnlock', id);
  }

  /** Owning an office means owning all humbler ones. */
  setOfficeLevelByID(id: number, level: number) {
    this.getOfficeInfoByID(id).level = level;
    if (id > this.vo.curOfficeID) {
      for (const office of this.offices.slice(0, id)) office.level ||= 1;
      this.vo.curOfficeID = id;
    }
    if (level <= 0) return;
    this.emit('office-levelup', id, level);
    this.saveData();
  }

  getOfficeUnlockCost(id: number) {
    const { UnlockCost, CostUnit } = this.getOfficeConfigByID(id);
    return new BigNum(UnlockCost, CostUnit);
  }

  /** True when the gold would pay for an office that can be built. */
  getOfficeCanBuild() {
    return this.offices.some(
      ({ id }) => this.getOfficeStateByID(id) === OfficeState.Lock && this.canPay(this.getOfficeUnlockCost(id)),
    );
  }

  /** Takes no gold. */
  buildOffice(id: number) {
    const office = this.getOfficeInfoByID(id);
    if (office.level > 0 || office.buildTime > 0) return;
    office.buildTime = this.getOfficeConfigByID(id).BuildTime;
    this.emit('office-build', id);
  }

  countDownBuilding(seconds: number) {
    for (const { id } of this.offices.reverse()) this.advanceBuilding(id, seconds);
  }

  finishBuilding(id: number) {
    this.advanceBuilding(id, Number.POSITIVE_INFINITY);
  }

  private advanceBuilding(id: number, seconds: number) {
    if (this.getOfficeStateByID(id) !== OfficeState.Building) return;
    const office = this.getOfficeInfoByID(id);
    office.buildTime = Math.max(0, office.buildTime - seconds);
    if (office.buildTime === 0) this.setOfficeLevelByID(id, 1);
  }
}
