/*
 * Drags plates and figures onto slots in levels 1045 and 1046. The table hands its moves to
 * testOutcomes with the outcome each should have; the tests after it open a level themselves and
 * compare positions.
 */
import { expect, test } from 'vitest';
import { drag, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const put = (thing: string, slot: number) => [drag(thing, { to: `slot ${slot}` }), wait(0.2)];

// In the first row the slots fill up as 0, 2, 1, 3, which is wrong. Moving mark 0 on to slot 1
// exchanges it with mark 2, and 2, 0, 1, 3 wins.
testOutcomes([
  [
    '1045',
    'two plates exchanged on the tents',
    [put('mark 1', 2), put('mark 3', 3), put('mark 0', 0), put('mark 2', 1), put('mark 0', 1)],
    'wrong, won',
  ],
  ['1046', 'the photo from tall to short', [put('mark 1', 0)], 'nothing'],
  ['1045', 'three wrong plates', [put('mark 0', 0), put('mark 1', 1), put('mark 2', 2)], 'nothing'],
  ['1045', 'a tap on a plate', [tap('mark 0')], 'nothing'],
  ['1046', 'a figure dropped on its own place', [drag('mark 1', { by: [0, 60] })], 'wrong'],
]);

test('1045: a plate dropped on a taken tent sends the other one to its own home', async () => {
  const level = await openLevel('1045');
  const home = level.get('mark 1').position;
  await level.play(put('mark 0', 0), put('mark 1', 0));
  // The plate that is driven out goes where mark 1 waited, not back to where it began itself.
  expect(level.get('mark 0').position).toEqual(home);
});

// who takes a figure by its side lets it go beyond the last place
test.each([
  ['the bear right of the mouse', 'mark 1', 2, 320],
  ['the mouse left of the cat', 'mark 2', 0, -540],
])('1046: %s has changed places', async (_what, figure, last, by) => {
  const level = await openLevel('1046');
  const there = level.get(`mark ${last}`).position;
  await level.jumpBy(level.get(figure), [by, 0]);
  await level.wait(0.5);
  expect(level.get(figure).position).toEqual(there);
});
