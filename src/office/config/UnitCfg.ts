import { TConfig } from '../../data/TConfig';
import { units } from '../../frame/number/units';
import type { UnitRow } from '../rows';

/** The suffixes of big numbers, each with the power of ten that it stands for. */
export class UnitCfgReader extends TConfig<UnitRow> {
  constructor() {
    super('Unit');
    this.initByMap(Object.fromEntries(units.map((Unit, id) => [id, { id, Unit, Pow: 3 * id }])));
  }
}
