/*
 * Registers share 7, by default every eighth level from the seventh on.
 */
import { testShare } from './testShare';

testShare(7);
