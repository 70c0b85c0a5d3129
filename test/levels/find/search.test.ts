/*
 * Checks levels that are won by searching first and answering afterwards. A table of moves and
 * outcomes goes to `testOutcomes`; two more tests read labels and positions for what an outcome
 * alone does not tell.
 */
import { expect, test } from 'vitest';
import { Label } from '../../../src/engine';
import { drag, repeat, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * One tap for each digit, then the confirm key: code('95') makes three taps.
 */
const code = (digits: string) => [...[...digits].map(digit => tap(`keys/${digit}`)), tap('confirm')];
/**
 * The wait belongs to each round, so the taps come 0.3 s apart.
 */
const search = (pack: string, times: number) => repeat(times, tap(pack), wait(0.3));

testOutcomes([
  ['-175', 'a fourth digit is ignored', code('9531'), 'won'],
  ['-175', 'two digits are too few', code('95'), 'wrong'],
  ['-175', 'a wrong code is cleared', [...code('359'), wait(1), ...code('953')], 'wrong, won'],
  ['-179', 'the culprit before the sweets are found', [tap('bear option')], 'nothing'],
  ['-220', 'the culprit before the selfie', [tap('A')], 'nothing'],
  ['-220', 'a suspect counts as their button', [tap('phone'), wait(0.6), tap('ginger')], 'won'],
  ['-225', 'two searches of the right backpack', [search('pack 2', 2), tap('C')], 'nothing'],
  ['-225', 'three searches of the wrong one', [search('pack 0', 3), tap('C')], 'nothing'],
  ['-225', 'three searches of the right one', [search('pack 2', 3), tap('C')], 'won'],
  ['-377', 'eggs: one of them twice', ['1', '2', '3', '4', '4'].map(tap), 'nothing'],
]);

test('-179: two findings under the lens at once count two', async () => {
  const level = await openLevel('-179');
  // The area is made large enough to reach two findings from one place of the lens.
  Object.assign(level.get('check area'), { width: 300, height: 300 });
  await level.play(drag('lens', { to: [-180, -140] }), wait(0.4));
  // The badges are read in the order of the root's children, so the numbers must also come in that
  // order.
  const numbers = level.root.children
    .filter(each => each.name === 'badge')
    .map(badge => badge.child(0)!.get(Label)!.text);
  expect(level.get('amount').get(Label)!.text).toBe('2/2');
  expect(numbers).toEqual(['1', '2']);
  expect(level.get('lens').x).toBeCloseTo(-251.787);
});

test('-220: the phone is put down, too, when the answer comes before it is up', async () => {
  const level = await openLevel('-220');
  await level.jumpBy(level.get('phone'));
  // Too short for the phone to be up, so the answer falls into its rise.
  await level.wait(0.1);
  await level.jumpBy(level.get('A'));
  await level.wait(1);
  expect(level.get('phone').y).toBeLessThan(-300);
});
