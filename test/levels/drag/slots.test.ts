/*
 * Checks how long something must be held in the slot levels, and when an unsolved one offers its
 * hint. Both -1087 wins share `deleteAlarm` or the same hold.
 */
import { expect, test } from 'vitest';
import { drag, hold, press, slide, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const slideRooster = (x: number) => drag('rooster', { by: [x, 0] });
const deleteAlarm = tap([-160, 15]);

// Times do not add up over several tries: twice 1.3 s at the ear exceed two seconds and still do
// nothing.
testOutcomes([
  ['-1082', 'two unbroken seconds at the ear', [slideRooster(-160), wait(2.1), slideRooster(160)], 'won'],
  ['-1082', 'two broken ones', [1, 2].flatMap(() => [slideRooster(-160), wait(1.3), slideRooster(160)]), 'nothing'],
  ['-1084', 'a crown held over her head', [press('crown'), slide(1, 'brow'), wait(2.1)], 'won'],
  ['-1087', 'one long hold of the alarm', [hold('clock', 1.1), deleteAlarm], 'won'],
  ['-1087', 'the cross on the alarm', [hold('clock', 1.1), tap('cross')], 'won'],
  ['-1087', 'two short holds', [hold('clock', 0.9), hold('clock', 0.9), deleteAlarm], 'wrong'],
  ['-1089', 'a swipe of 100 on the chart', [swipe('board', { by: [0, 100] })], 'nothing'],
]);

test('-1089: an unsolved level asks for the hint once', async () => {
  const level = await openLevel('-1089', { listen: ['game_tip3'] });
  // The hint has to come between 59 and 62 s, and once.
  await level.wait(59);
  expect(level.events).toEqual([]);
  await level.wait(3);
  expect(level.events).toEqual(['game_tip3']);
});
