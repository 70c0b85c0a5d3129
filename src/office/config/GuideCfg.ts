/*
 * Hands the bundled tutorial rows to the base table on construction, without a later load.
 */
import rows from '../../../assets/tables/office/Guide.json';
import { TConfig } from '../../data/TConfig';
import type { GuideRow } from '../rows';

/** The steps of the tutorial. */
export class GuideCfgReader extends TConfig<GuideRow> {
  constructor() {
    super('Guide');
    this.initByMap(rows);
  }
}
