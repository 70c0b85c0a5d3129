import { BigNum } from '../../frame/number/BigNum';
import { VO } from '../../frame/view/MVCS';

/** How far one adviser has come. */
export class ProductionLineData {
  /** 0: not hired yet. */
  level = 0;
  /** Seconds of work on the adviser's order. */
  timer = 0;
  /** The income factor from milestones. */
  mult = new BigNum(1);
  /** The number of milestones reached, and so the index of the next one. */
  aimIndex = 0;
  /** The speed factor from milestones. */
  timeSpeed = 1;
}

export class OfficeLineData {
  /** 1: owned. */
  level = 0;
  canUnlock = false;
  /** Seconds of construction left. */
  buildTime = 0;

  constructor(readonly id: number) {}
}

export class IdleGameVO extends VO {
  idleGold = new BigNum();
  /** Multiplies all income while it is above 0. */
  idleGlobalMul = new BigNum();
  /** The adviser who is at work. */
  curOrderID = 1;
  /** The advisers whose turn is still to come, the next one last. */
  orderList: number[] = [];
  prodLine: Record<number, ProductionLineData> = {};
  officeLines: Record<number, OfficeLineData> = {};
  /** The grandest office owned. */
  curOfficeID = 0;
  /** Seconds of double income left. */
  doubleTime = 0;
  /** The time up to which the company has been paid, in seconds since 1970; 0 before its first day. */
  idleOfflineTime = 0;
  idleLoginTime = 0;
  /** All gold ever earned. */
  totalGold = new BigNum();

  /** The office before the last move. */
  preOfficeID = 0;
  /** The highest adviser level that gold can buy; it follows the office. */
  prodLineMaxLevel = 60;
  isGuideAllEnd = false;
  /** Orders, constructions and the buff stand still. */
  isOffline = true;
  /** Seconds for which the coffee is still on offer. */
  orderCount = 0;
  /** Orders advance without taps. */
  canProd = true;
  /** Seconds since the last offer of coffee. */
  buffShowCounter = 0;
  /** The company screen is open. */
  isIdleGame = false;

  override saveField() {
    return [
      ...['idleGold', 'idleGlobalMul', 'curOrderID', 'orderList', 'prodLine', 'officeLines', 'curOfficeID'],
      ...['doubleTime', 'idleOfflineTime', 'idleLoginTime', 'totalGold'],
    ];
  }
}
