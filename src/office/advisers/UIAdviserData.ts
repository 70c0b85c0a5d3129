import { BigNum } from '../../frame/number/BigNum';
import { economy } from '../economy/IdleGameCtrl';
import { PanelData, PanelVO } from '../parts/PanelData';

export class UIAdviserVO extends PanelVO {
  /** The chosen adviser. */
  adviserID = 0;
  /** Seconds until a video is on offer again. */
  upgradeX5Counter = 0;
  /** Levels bought with gold in this run, by the adviser's id minus 1. */
  upgradeNum: number[] = [];
}

/** The economy as the adviser panel sees it. What takes no id is about the chosen adviser. */
export class UIAdviserData extends PanelData<UIAdviserVO> {
  override NAME = 'UIAdviserData';
  override _vo = new UIAdviserVO();

  override init() {
    this.on('every-second', () => this.addUpgradeX5Counter(-1), this);
  }

  getAdviserID() {
    return this.vo.adviserID;
  }
  setAdviserID(id: number) {
    this.vo.adviserID = id;
  }

  getAdviserName(id: number) {
    return economy().getProductionName(id);
  }

  getCurOrderID() {
    return economy().getCurOrderID();
  }

  /** The adviser with the cheapest level that can be bought, or else the one at work. */
  getCostMinAdviserID() {
    return economy().getAdviserCanUpgradeMinList()[0]?.[0] ?? this.getCurOrderID();
  }

  // ---- levels

  getAdviserLevelByID(id: number) {
    return economy().getAdviserLevelByID(id);
  }
  getAdviserIsLock(id: number) {
    return this.getAdviserLevelByID(id) <= 0;
  }
  addAdviserLevel(id: number, levels: number) {
    economy().addAdviserLevelByID(id, levels);
  }

  getProdLineLevelMax() {
    return economy().getProdLineLevelMax();
  }
  getAdviserUpgradeCost(id: number) {
    return economy().getAdviserUpgradeCost(id);
  }
  getCanUpgrade(id: number) {
    return economy().getCanUpgrade(id);
  }
  getCurAdviserCanUpgrade() {
    return this.getCanUpgrade(this.getAdviserID());
  }

  // ---- one order, now and at the next level

  getAdviserMul(id: number) {
    return economy().getProdMultByCurLevel(id);
  }
  getAdviserMulNext(id: number) {
    return economy().getProductionAllMulNext(id);
  }

  /** Without the buff and the global multiplier. */
  getProd(id: number) {
    return this.getAdviserMul(id).mul(basePay(id));
  }
  getNextProd(id: number) {
    return this.getAdviserMulNext(id).mul(basePay(id));
  }

  getCurrProdTime() {
    return economy().getCurrProdTime(this.getAdviserID());
  }
  getNextProdTime() {
    return economy().getNextProdTime(this.getAdviserID());
  }

  // ---- milestones

  getNextAimLevelDt() {
    return economy().getNextAimLevelDt(this.getAdviserID());
  }
  getNextAimMul() {
    return economy().getNextAimMul(this.getAdviserID());
  }
  getCurrAndNextAimName() {
    return economy().getCurrAndNextAimName(this.getAdviserID());
  }

  // ---- counters

  getUpgradeX5Counter() {
    return this.vo.upgradeX5Counter;
  }
  setUpgradeX5Counter(seconds: number) {
    this.vo.upgradeX5Counter = seconds;
  }
  addUpgradeX5Counter(seconds: number) {
    this.setUpgradeX5Counter(this.getUpgradeX5Counter() + seconds);
  }

  getUpgradeNum(id: number) {
    return this.vo.upgradeNum[id - 1] ?? 0;
  }
  setUpgradeNum(id: number, count: number) {
    this.vo.upgradeNum[id - 1] = count;
  }
  addUpgradeNum(id: number, count: number) {
    this.setUpgradeNum(id, this.getUpgradeNum(id) + count);
  }
}

const basePay = (id: number) => new BigNum(economy().getConfig(id).Produce);
