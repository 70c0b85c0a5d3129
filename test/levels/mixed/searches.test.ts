/*
 * Checks levels in which something is searched, uncovered, stroked or held, mostly with moves that
 * come close to the solution: too few, too short, too early or in the wrong place. The helpers
 * build lists of moves, and testWins plays the table of them against an expected win or none. The
 * tests after it open a level and read its nodes between moves, for rules that the outcome alone
 * doesn't show, such as badge numbers, stops and the state of the moles. There the order of the
 * moves matters, since fingers that were put down stay down until a lift.
 */
import { describe, expect, test } from 'vitest';
import { Label } from '../../../src/engine';
import plate, { wrong as catchBoot, solve as serve } from '../../../src/levels/drag/slide/vantu_kel_level-228';
import frame from '../../../src/levels/drag/window/vantu_kel_level-237';
import safe from '../../../src/levels/find/search/vantu_kel_level-175';
import lunchBoxes from '../../../src/levels/find/search/vantu_kel_level-179';
import selfie from '../../../src/levels/find/search/vantu_kel_level-220';
import backpacks from '../../../src/levels/find/search/vantu_kel_level-225';
import cloth from '../../../src/levels/find/uncover/vantu_kel_level-222';
import tent from '../../../src/levels/swipe/flick/vantu_kel_level-223';
import peacock from '../../../src/levels/swipe/flick/vantu_kel_level-239';
import robot from '../../../src/levels/swipe/turn/vantu_kel_level-224';
import loaf from '../../../src/levels/tap/hold/vantu_kel_level-191';
import burrows from '../../../src/levels/tap/hold/vantu_kel_level-226';
import fountain from '../../../src/levels/tap/hold/vantu_kel_level-233';
import {
  drag,
  field,
  hold,
  lift,
  press,
  repeat,
  showsWrongMark,
  slide,
  swipe,
  tap,
  wait,
} from '../../../src/play/solving';
import { WhackAMole } from '../../../src/play/targets';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

/**
 * The string is spread into its characters, one tap for each, and the confirm button comes last.
 * code('95') makes three taps: 9, 5 and confirm.
 */
const code = (digits: string) => [...[...digits].map(digit => tap(`keys/${digit}`)), tap('confirm')];
const pull = (name: string, x: number, y = 0) => drag(name, { by: [x, y] });
const search = (pack: string, times: number) => repeat(times, tap(pack), wait(0.3));
/**
 * This is a press without a lift: the finger has to stay for the hole to remain shut. Each hole
 * needs a finger of its own, hence the parameter.
 */
const shutHole = (finger: number) => press(field('openHole'), finger);

// The strokes on the peacock are added up: 7 x 90 = 630 px win, 6 x 95 = 570 px don't reach the
// 600. Pats on the puppy aren't: two of 1.4 s fail, although one of 1.6 s is enough in the row
// below.
testWins([
  ['a fourth digit is ignored', safe, code('9531'), true],
  ['two digits are too few', safe, code('95'), false],
  ['a wrong code is cleared', safe, [...code('359'), wait(1), ...code('953')], true],
  ['the culprit before the sweets are found', lunchBoxes, [tap('bear option')], false],
  ['the culprit before the selfie', selfie, [tap('A')], false],
  ['a suspect counts as their button', selfie, [tap('phone'), wait(0.6), tap('ginger')], true],
  ['two searches of the right backpack', backpacks, [search('pack 2', 2), tap('C')], false],
  ['three searches of the wrong one', backpacks, [search('pack 0', 3), tap('C')], false],
  ['three searches of the right one', backpacks, [search('pack 2', 3), tap('C')], true],
  ['two short pats', loaf, [hold('puppy', 1.4), hold('puppy', 1.4)], false],
  ['a pat after the loaf was eaten', loaf, [repeat(4, tap('baker')), wait(1.1), hold('puppy', 1.6)], true],
  ['the frame just beside the flower', frame, [drag('frame', { to: [62, 155] })], false],
  ['short strokes add up', peacock, repeat(7, pull('peacock', 90)), true],
  ['strokes of less than 600 px', peacock, repeat(6, pull('peacock', 95)), false],
  ['the cloth 99 px away', cloth, [pull('cloth', 99)], false],
  ['the cloth 101 px away', cloth, [pull('cloth', 101)], true],
  ['the zip while they talk', tent, [swipe('swipe area', { by: [140, 0] })], false],
  ['the zip to the left', tent, [wait(5), swipe('swipe area', { by: [-140, 0] })], false],
  ['one hole shut', burrows, [shutHole(2), wait(0.2), tap('rabbit')], false],
  ['one pump after the other', fountain, [hold('left pump', 0.5), hold('right pump', 0.5)], false],
]);

test('two findings under the lens at once count two', async () => {
  const level = await openLevel(lunchBoxes);
  // The check area is enlarged so that both findings lie in it at the same moment, which is the
  // case under test.
  Object.assign(level.get('check area'), { width: 300, height: 300 });
  await level.play(drag('lens', { to: [-180, -140] }), wait(0.4));
  const numbers = level.root.children
    .filter(each => each.name === 'badge')
    .map(badge => badge.child(0)!.get(Label)!.text);
  expect(level.get('amount').get(Label)!.text).toBe('2/2');
  // Comparing the numbers as a list shows that the two findings were counted one after the other.
  // If both had read the amount first, the badges could carry the same number.
  expect(numbers).toEqual(['1', '2']);
  // The drag lets go at x -180, yet the lens comes to rest elsewhere.
  expect(level.get('lens').x).toBeCloseTo(-251.787);
});

test("the robot's plates go outwards only, and its arms stop at 115 degrees", async () => {
  const level = await openLevel(robot);
  // Plate 0 opens to the left, so this slide to x 60 pushes it inwards, and it has to stay where
  // it is.
  await level.play(press('plates/0'), slide(1, [60, 50]));
  expect(level.get('plates/0').x).toBeCloseTo(-65.005);
  // The lift must come first, as finger 1 still holds the plate from the press above. Then both
  // plates are pulled outwards, 120 px each, before the arm is tried.
  await level.play(lift(), wait(0.4), pull('plates/0', -120), pull('plates/1', 120), wait(0.5));
  // 300 px are far more than the arm can follow, so its angle ends exactly at the stop.
  await level.play(pull('leftHand', 300), wait(4));
  expect(level.get('leftHand').angle).toBe(-115);
  expect(level.isWon).toBe(false);
});

describe('the burrows', () => {
  test('the second plain tap is wrong, and sets the rabbit hopping', async () => {
    const level = await openLevel(burrows);
    const mole = level.get('burrows').get(WhackAMole)!;
    // One flag serves both checks: after the first tap there is neither a wrong mark nor hopping,
    // after the second there are both.
    for (const isWrong of [false, true]) {
      await level.play(tap('rabbit'), wait(0.3));
      expect(showsWrongMark(level.root)).toBe(isWrong);
      expect(mole.isAutoChange).toBe(isWrong);
    }
  });

  test('a finger that shut no hole opens none, and two fingers on one hole shut one', async () => {
    const level = await openLevel(burrows);
    const mole = level.get('burrows').get(WhackAMole)!;
    // The place of the hole is read before any move, so the presses below go to the same spot even
    // if holeIndex changes.
    const { x } = mole.holes[mole.holeIndex]!;
    await level.play(press([x, -400], 4), tap('rabbit'), wait(0.3), lift(4));
    // Fingers 2 and 3 land 20 px apart on one hole. Finger 3 is lifted afterwards while finger 2
    // stays, so one hole is still shut when the next step begins.
    await level.play(press([x, -400], 2), press([x + 20, -400], 3), tap('rabbit'), wait(0.3), lift(3));
    expect(level.isWon).toBe(false);
    // Finger 3 now takes another hole. Together with the one under finger 2 that is enough, and
    // the tap on the rabbit wins.
    await level.play(shutHole(3), wait(0.2), tap('rabbit'), wait(3));
    expect(level.wins).toHaveLength(2);
  });
});

// openLevel uses seed 1 by default; these seeds vary the random course of the level, so that the
// result doesn't hang on one lucky run.
test.each([2, 3, 4, 5, 6])('breakfast can be served after the boot was caught, seed %i', async seed => {
  const level = await openLevel(plate, { seed });
  await level.play(...catchBoot);
  expect(showsWrongMark(level.root)).toBe(true);
  await level.play(...serve, wait(3));
  // The win shows up as two recorded events. Counting them, instead of asking for isWon, also
  // rules out a second win.
  expect(level.wins).toHaveLength(2);
});
