import rows from '../../../assets/tables/office/Rank.json';
import { TConfig } from '../../data/TConfig';
import type { RankRow } from '../rows';

/** The rivals on the rich list, the richest first. */
export class RankCfgReader extends TConfig<RankRow> {
  constructor() {
    super('Rank');
    this.initByMap(rows);
  }
}
