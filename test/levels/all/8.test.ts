/*
 * Registers share 8, by default every eighth level from the eighth on.
 */
import { testShare } from './testShare';

testShare(8);
