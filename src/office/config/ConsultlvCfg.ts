import rows from '../../../assets/tables/office/Consultlv.json';
import { TConfig } from '../../data/TConfig';
import type { ConsultlvRow } from '../rows';

/** The milestones, adviser by adviser and in the order in which they are reached. */
export class ConsultlvCfgReader extends TConfig<ConsultlvRow> {
  constructor() {
    super('Consultlv');
    this.initByMap(rows);
  }
}
