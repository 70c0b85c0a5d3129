/*
 * Checks that five taps on only four things win nothing.
 */
import { tap } from '../../../src/play/solving';
import { testOutcomes } from '../testOutcomes';

testOutcomes([
  ['-66', 'a thing counts once, however often it is tapped', ['1', '1', '2', '3', '4'].map(tap), 'nothing'],
]);
