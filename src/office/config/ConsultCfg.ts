/*
 * Fills the Consult table from its bundled JSON as soon as a reader is constructed.
 */
import rows from '../../../assets/tables/office/Consult.json';
import { TConfig } from '../../data/TConfig';
import type { ConsultRow } from '../rows';

/** The ten advisers. */
export class ConsultCfgReader extends TConfig<ConsultRow> {
  constructor() {
    super('Consult');
    this.initByMap(rows);
  }
}
