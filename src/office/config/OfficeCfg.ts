import rows from '../../../assets/tables/office/Office.json';
import { TConfig } from '../../data/TConfig';
import type { OfficeRow } from '../rows';

/** The eight offices, the humblest first. */
export class OfficeCfgReader extends TConfig<OfficeRow> {
  constructor() {
    super('Office');
    this.initByMap(rows);
  }
}
