import rows from '../../../assets/tables/office/Item.json';
import { TConfig } from '../../data/TConfig';
import type { ItemRow } from '../rows';

/** All that the map can give as a reward. */
export class ItemCfgReader extends TConfig<ItemRow> {
  constructor() {
    super('Item');
    this.initByMap(rows);
  }
}
