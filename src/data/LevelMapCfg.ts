import rows from '../../assets/tables/LevelMap.json';
import type { LevelRow } from './rows';
import { TConfig } from './TConfig';

/** The levels on the office's map; it has its rows from the start. */
export class LevelMapCfgReader extends TConfig<LevelRow> {
  constructor() {
    super('LevelMap');
    this.initByMap(rows);
  }
}
