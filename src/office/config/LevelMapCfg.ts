import rows from '../../../assets/tables/office/LevelMap.json';
import type { LevelRow } from '../../data/rows';
import { TConfig } from '../../data/TConfig';

/** The levels of the map, with their places and rewards. */
export class LevelMapCfgReader extends TConfig<LevelRow> {
  constructor() {
    super('LevelMap');
    this.initByMap(rows);
  }
}
