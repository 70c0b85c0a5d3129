import type { TConfig } from '../../data/TConfig';
import { BigNum } from '../../frame/number/BigNum';
import { AimType, type ConsultlvRow, type ConsultRow } from '../rows';
import { rowsOf, tables } from '../tables';
import { ProductionLineData } from './IdleGameVO';
import { IdleOffices } from './IdleOffices';
import { isPositive } from './IdlePurse';

/** What the coffee does to pay and taps. */
export const BUFF_FACTOR = 2;

const aimName = (aim?: ConsultlvRow) => (!aim ? '' : aim.AddType === AimType.Speed ? '咨询速度' : '收益');

/** The ten advisers: their levels and milestones, and what they earn. Every BigNum given out is a new one. */
export class IdleAdvisers extends IdleOffices {
  private adviserTable!: TConfig<ConsultRow>;
  /** By adviser. */
  private readonly milestones: Record<number, ConsultlvRow[]> = {};

  initProdConfig() {
    this.adviserTable = tables.Consult;
  }

  initAimConfig() {
    for (const id of this.advisers) this.milestones[id] = rowsOf(tables.Consultlv).filter(row => row.ConsultID === id);
  }

  private get advisers() {
    return rowsOf(this.adviserTable).map(row => row.id);
  }

  getConfig(id: number) {
    return this.adviserTable.get(id)!;
  }

  getProductionName(id: number) {
    return this.getConfig(id).ProductionName;
  }
  getProductionUpBase(id: number) {
    return this.getConfig(id).Upgradebase;
  }
  getProductionSpend(id: number) {
    return this.getConfig(id).SpendUp;
  }
  getProductionConfigTimeByID(id: number) {
    return this.getConfig(id).ProductionTime;
  }

  getProdLineData(id: number) {
    return id > 0 ? this.lineOf(id) : undefined;
  }

  protected lineOf(id: number) {
    return (this.vo.prodLine[id] ??= new ProductionLineData());
  }

  getHiredAdvisers() {
    return this.advisers.filter(id => this.getAdviserLevelByID(id) > 0);
  }

  getHaveAdviser() {
    return this.getAdviserLevelByID(1) > 0;
  }

  // ---- levels

  getAdviserLevelByID(id: number) {
    return this.lineOf(id).level;
  }

  /** Neither the price nor the office's limit is looked at. */
  setAdviserLevelByID(id: number, level: number) {
    this.lineOf(id).level = level;
    this.checkAimUp(id);
    if (level <= 0) return;
    this.emit('adviser-levelup', id, level);
    this.saveAllData();
  }

  addAdviserLevelByID(id: number, levels: number) {
    if (levels > 0) this.setAdviserLevelByID(id, this.getAdviserLevelByID(id) + levels);
  }

  /** The price of the step from this level to the next. */
  getAdviserUpgradeCost(id: number, level = this.getAdviserLevelByID(id)) {
    return new BigNum(this.getProductionSpend(id)).pow(level).mul(new BigNum(this.getProductionUpBase(id)));
  }

  getCanUpgrade(id: number) {
    if (id <= 0) return false;
    const level = this.getAdviserLevelByID(id);
    return level > 0 && level < this.getProdLineLevelMax() && this.canPay(this.getAdviserUpgradeCost(id));
  }

  /** Those whose next level can be bought now, with its price; the cheapest first. */
  getAdviserCanUpgradeMinList() {
    return this.advisers
      .filter(id => this.getCanUpgrade(id))
      .map(id => [id, this.getAdviserUpgradeCost(id)] as const)
      .sort(([, a], [, b]) => (a.lt(b) ? -1 : 1));
  }

  getAdviserCanUpgrade() {
    return this.advisers.some(id => this.getCanUpgrade(id));
  }

  // ---- milestones

  getAimConfigList(id: number) {
    return this.milestones[id]!;
  }

  /** How many milestones the adviser has reached. */
  getCurAimIndex(id: number) {
    return this.lineOf(id).aimIndex;
  }
  getCurrAimIndex(id: number) {
    return this.getCurAimIndex(id);
  }

  /** Nothing once the last one is reached. */
  private getNextAim(id: number): ConsultlvRow | undefined {
    return this.getAimConfigList(id)[this.getCurAimIndex(id)];
  }

  /** Levels to the next milestone; 0 when none is left. */
  getNextAimLevelDt(id: number) {
    const aim = this.getNextAim(id);
    return aim ? aim.TargetUm - this.getAdviserLevelByID(id) : 0;
  }
  getNextAimType(id: number) {
    return this.getNextAim(id)?.AddType;
  }
  getNextAimMul(id: number) {
    return this.getNextAim(id)?.Add;
  }

  /** The words for what the last and the next milestone multiply; empty where there is none. */
  getCurrAndNextAimName(id: number) {
    return [aimName(this.getAimConfigList(id)[this.getCurAimIndex(id) - 1]), aimName(this.getNextAim(id))] as const;
  }

  checkAimUp(id: number) {
    const line = this.lineOf(id);
    for (let aim = this.getNextAim(id); aim && aim.TargetUm <= line.level; aim = this.getNextAim(id)) {
      if (aim.AddType === AimType.Speed) line.timeSpeed *= aim.Add;
      else line.mult.mul(new BigNum(aim.Add));
      line.aimIndex++;
    }
  }

  /** The factor that the very next level brings; 1 when it is no milestone of that type. */
  private factorOfNextLevel(id: number, type: AimType) {
    return this.getNextAimType(id) === type && this.getNextAimLevelDt(id) === 1 ? this.getNextAimMul(id)! : 1;
  }

  // ---- pay and time

  /** The level times the income factor of the milestones reached. */
  getProdMulByLevel(id: number, level: number) {
    return new BigNum(level).mul(this.lineOf(id).mult);
  }
  getProdMultByCurLevel(id: number) {
    return this.getProdMulByLevel(id, this.getAdviserLevelByID(id));
  }
  /** The same after one more level, with the milestone that this level may reach. */
  getProductionAllMulNext(id: number) {
    const factor = this.factorOfNextLevel(id, AimType.Income);
    return this.getProdMulByLevel(id, this.getAdviserLevelByID(id) + 1).mul(new BigNum(factor));
  }

  /** The pay for one order, without the buff and the global multiplier. */
  private getProd(id: number) {
    return this.getProdMultByCurLevel(id).mul(new BigNum(this.getConfig(id).Produce));
  }

  /** Seconds for one order. */
  getCurrProdTime(id: number) {
    return this.getProductionConfigTimeByID(id) / this.lineOf(id).timeSpeed;
  }
  /** The same after one more level, with the milestone that this level may reach. */
  getProdAllTimeNextLevel(id: number) {
    return this.getCurrProdTime(id) / this.factorOfNextLevel(id, AimType.Speed);
  }
  getNextProdTime(id: number) {
    return this.getProdAllTimeNextLevel(id);
  }

  /** Seconds of work that the adviser has put into an order. */
  getProductionTimer(id: number) {
    return this.lineOf(id).timer;
  }

  /** What one order really pays now. */
  getProductionByID(id: number) {
    return this.withGlobalMult(this.getProd(id).mul(new BigNum(this.getDoubleTime() > 0 ? BUFF_FACTOR : 1)));
  }

  /** What all advisers earn in a second of the player's absence. */
  getProdByEverySecond() {
    const sum = new BigNum();
    for (const id of this.getHiredAdvisers()) sum.add(this.getProd(id).div(new BigNum(this.getCurrProdTime(id))));
    return this.withGlobalMult(sum);
  }

  private withGlobalMult(gold: BigNum) {
    return isPositive(this.getGlobalMult()) ? gold.mul(this.getGlobalMult()) : gold;
  }

  // ---- fixed names; the game itself never calls them

  getCurProductionLineData(id: number) {
    return this.getProdLineData(id);
  }
}
