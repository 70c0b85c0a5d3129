import { TConfig } from '../../data/TConfig';
import type { FansRoleRow } from '../rows';

/** The fans, and how each is won. The reader starts empty. */
export class FansRoleCfgReader extends TConfig<FansRoleRow> {
  constructor() {
    super('FansRole');
  }
}
