/*
 * Turns an item id and a value into a change of the economy. The item's row supplies the type, and
 * the type picks the function that applies the value, so the value's meaning depends on the row:
 * gold, levels, a flag or a multiplier.
 */
import type { Node } from '#engine';
import { ItemType } from '../../frame/ConstDefine';
import { LogUtils } from '../../frame/log/LogUtils';
import { BigNum } from '../../frame/number/BigNum';
import { itemIcon } from '../art/pictures';
import { put } from '../parts/widgets';
import { OFFICE_ITEMS } from '../rows';
import { tables } from '../tables';
import { economy } from './IdleGameCtrl';

export const CASH_ITEM = 10001;

const grants: Record<ItemType, (id: number, value: number) => void> = {
  [ItemType.Currency]: (_id, gold) => economy().addIdleGold(new BigNum(gold)),
  // Zero or fewer levels change nothing.
  [ItemType.Adviser]: (id, levels) => economy().addAdviserLevelByID(id, levels),
  // The office number is the id's distance from OFFICE_ITEMS; a value of 0 withdraws the
  // permission to build.
  [ItemType.Office]: (id, flag) => economy().setOfficeCanUnlock(id - OFFICE_ITEMS, flag !== 0),
  // Adds to the multiplier: 2 and then 3 give 5, not 6.
  [ItemType.SpecialCurrency]: (_id, factor) => economy().addGlobalMult(new BigNum(factor)),
};

export class Item {
  /** Shows the item's icon in the holder; an id without a row empties it. */
  static setSpriteByItemID(id: number, holder: Node, size = 70) {
    put(holder, itemIcon(id, size));
  }

  /** An id without a row grants nothing. */
  static addPlayerItem(id: number, value: number) {
    const row = tables.Item.get(id);
    if (!row) return;
    LogUtils.important(`获得物品 id: ${id} value: ${value} type: ${row.itemType}`);
    grants[row.itemType](id, value);
  }
}
