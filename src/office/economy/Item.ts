import { ItemType } from '../../frame/ConstDefine';
import { LogUtils } from '../../frame/log/LogUtils';
import { BigNum } from '../../frame/number/BigNum';
import { tables } from '../tables';
import { economy } from './IdleGameCtrl';

/** An office's item has the office's id plus this. */
export const OFFICE_ITEMS = 1000;
export const CASH_ITEM = 10001;

const grants: Record<ItemType, (id: number, value: number) => void> = {
  [ItemType.Currency]: (_id, gold) => economy().addIdleGold(new BigNum(gold)),
  [ItemType.Adviser]: (id, levels) => economy().addAdviserLevelByID(id, levels),
  [ItemType.Office]: (id, flag) => economy().setOfficeCanUnlock(id - OFFICE_ITEMS, flag !== 0),
  [ItemType.SpecialCurrency]: (_id, factor) => economy().addGlobalMult(new BigNum(factor)),
};

export class Item {
  /** An id without a row grants nothing. */
  static addPlayerItem(id: number, value: number) {
    const row = tables.Item.get(id);
    if (!row) return;
    LogUtils.important(`获得物品 id: ${id} value: ${value} type: ${row.itemType}`);
    grants[row.itemType](id, value);
  }
}
