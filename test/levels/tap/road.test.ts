/*
 * Plays two road levels. One runs with the move lists its module exports, a good and a bad one,
 * through the outcome table; the other is steered here, with its events read between two plays.
 */
import { expect, test } from 'vitest';
import { wrong as runTheLight, solve as stopAtRed } from '../../../src/levels/tap/road/vantu_kel_level-195';
import { tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

testOutcomes([
  ['-195', 'a drive with a stop wins', stopAtRed, 'won'],
  ['-195', 'a drive without a stop crashes', runTheLight, 'wrong, restart'],
]);

test('-211: two flocks can be dodged, the third cannot', async () => {
  const level = await openLevel('-211');
  // The waits add up to 11.4 s, in which neither a win nor a restart may come.
  await level.play(wait(3), tap('left'), wait(4.4), tap('right'), wait(4));
  expect(level.events).toEqual([]);
  await level.play(tap('right'), wait(3.5));
  expect(level.events).toEqual(['onRestartBtn']);
});
