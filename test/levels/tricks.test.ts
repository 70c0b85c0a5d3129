/*
 * Collects edge cases of levels with many kinds of gestures, plus three hints. A shared table
 * plays moves on a fresh level and counts the wrong marks announced on the bus as well as the
 * wins. The tests after it need more than that: they look at pages, slots or the plate, or change
 * the level between two plays. The hints get no moves and are only watched.
 */
import { expect, test } from 'vitest';
import { bus, type Node, overlap, type Prefab } from '../../src/engine';
import tips323 from '../../src/levels/answer/Tips323';
import tips714 from '../../src/levels/answer/Tips714';
import ducklings from '../../src/levels/answer/vantu_kel_level622';
import shredder from '../../src/levels/drag/vantu_kel_level1050';
import cookie from '../../src/levels/pinch/vantu_kel_level329';
import duck from '../../src/levels/scanner/vantu_kel_level-368';
import keys from '../../src/levels/scanner/vantu_kel_level-369';
import dog from '../../src/levels/slide/vantu_kel_level324';
import burger, { solve as catchAll, wrong as dropOne } from '../../src/levels/slide/vantu_kel_level413';
import tips313 from '../../src/levels/swipe/Tips313';
import cups from '../../src/levels/swipe/vantu_kel_level313';
import cat from '../../src/levels/swipe/vantu_kel_level897';
import parrots from '../../src/levels/swipe/vantu_kel_level1155';
import robot from '../../src/levels/tap/vantu_kel_level1240';
import { drag, lift, type Moves, multiTouch, press, repeat, shown, swipe, tap, wait } from '../../src/play/solving';
import { thrownIn } from '../monkey/findings';
import { openLevel } from './openLevel';

const feed = (paper: number) => drag(`paper ${paper}`, { to: [100, 60] });
/**
 * Two fingers on one vertical line move apart, from 120 to 240 px, so only the direction differs
 * from a pull to the sides.
 */
const upright = multiTouch(
  [
    [0, -160],
    [0, -100],
  ],
  [
    [0, -280],
    [0, -340],
  ],
);

// Rows in pairs close in on a limit: meat at x 280 stays and at 300 is gone, a cloth needs more
// than 99 px and 101 is enough. In the ducklings row a count that went below zero would end at 8
// after nine plus taps and not win.
test.each<[string, Prefab, Moves, wrongMarks: number, wins: boolean]>([
  ['a tap on a cup is judged once', cups, [tap('item2')], 1, false],
  ['digging out the small cup arms nothing', cups, [swipe('item1', { by: [0, -80] }), tap('item2')], 1, false],
  ['a sideways swipe on a cup is a tap', cups, [swipe('item2', { by: [60, 0] })], 1, false],
  ['meat that stays on the screen', dog, [drag('meat', { to: [280, -370] })], 1, false],
  ['meat over the right edge', dog, [drag('meat', { to: [300, -370] })], 0, true],
  ['two fingers above each other', cookie, [upright], 2, false],
  [
    'one finger rests, as Shift + click does, and one pulls',
    cookie,
    [press([-80, -220], 2), drag([60, -220], { by: [90, 0] })],
    0,
    true,
  ],
  ['the count stops at zero', ducklings, [tap('minus'), repeat(9, tap('plus')), tap('confirm')], 0, true],
  ['a cloth lifted by 99 px', parrots, [swipe('cover 1', { by: [0, 99] })], 1, false],
  ['a cloth lifted by 101 px', parrots, [swipe('cover 1', { by: [0, 101] })], 0, true],
  ['a second finger on the other prop', robot, [press('chalk', 2), tap('pointer')], 1, false],
  ['the power button while a prop is held', robot, [press('chalk', 2), tap('power button'), lift(2)], 0, true],
  ['a shredder that is off', shredder, [1, 2, 3, 4].map(feed), 4, false],
  ['switched off while it shreds', shredder, [tap('switch on'), [1, 2, 3, 4].map(feed), tap('switch off')], 0, true],
])('%s', async (_, prefab, moves, wrongMarks, wins) => {
  const level = await openLevel(prefab);
  const marks: string[] = [];
  // Listens from before the first move and notes the name of each copied mark, so that marks other
  // than the wrong one can be left out of the count.
  bus.on('mark-copied', ({ name }: Node) => void marks.push(name));
  await level.play(...moves, wait(5));
  expect(marks.filter(name => name === 'wrong mark')).toHaveLength(wrongMarks);
  // The exact list also fails when a level is won twice.
  expect(level.wins).toEqual(wins ? ['game_success1', 'game_success2'] : []);
});

// A swipe of 50 px is too short and one of 52 turns to the next page, 750 px on. To the right even
// 120 px leads nowhere, as this is the first page.
test.each([
  [-50, 0],
  [120, 0],
  [-52, -750],
])('a swipe of %i px leaves the living room at x %i', async (way, x) => {
  const level = await openLevel(cat);
  await level.play(swipe([100, 150], { by: [way, 0] }), wait(0.5));
  expect(level.get('first page').x).toBeCloseTo(x);
});

test('a second release on the duck gives no second win', async () => {
  const level = await openLevel(duck);
  // The drag ends with the release that wins; the tap lets go of the scanner over the duck once
  // more while the win is still playing.
  await level.play(drag('scanner', { to: 'duck' }), tap('scanner'), wait(4));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('a key is collected once, and two in the scanner take a slot each', async () => {
  const level = await openLevel(keys);
  // A slot has one child of its own from the start, so that one is taken off and an empty slot
  // reads 0.
  const filled = () => [1, 2, 3].map(slot => level.get(`slot ${slot}`).children.length - 1);
  await level.play(
    drag('scanner', { to: 'key 1' }),
    tap('scanner'),
    wait(1),
    drag('scanner', { to: 'slot 1' }),
    wait(1),
  );
  // The scanner was let go twice on the key and once on a slot, and still one slot is filled.
  expect(filled()).toEqual([1, 0, 0]);
  // Lays the third key on the second, so a single drag brings the scanner over both.
  level.get('key 3').position = level.get('key 2').position;
  await level.play(drag('scanner', { to: 'key 2' }), wait(3));
  expect([filled(), level.wins.length]).toEqual([[1, 1, 1], 2]);
});

test('a dropped layer empties the plate, also when the level before switched overlaps off late', async () => {
  const level = await openLevel(burger, { ready: false });
  await level.wait(0.1);
  // Plays the part of a level that cleans up after this one has opened. Nothing in the test
  // switches it on again, yet the catches further down have to win.
  overlap.on = false;
  await level.play(...dropOne, wait(0.8));
  // After the drop the plate is back in the middle, the patty is out of sight and nothing is won;
  // the same level is then played to its win.
  expect([level.get('plate').x, level.sees(shown('patty')), level.wins]).toEqual([0, false, []]);
  await level.play(...catchAll, wait(3));
  expect(level.wins).toHaveLength(2);
});

test.each([
  [313, tips313],
  [323, tips323],
  [714, tips714],
])('the hint of %i reaches its tick and starts over', async (_, hint) => {
  const level = await openLevel(hint);
  expect(await level.within(8, () => level.sees(shown('tick')))).toBe(true);
  // The tick has to go between the two sightings; otherwise one that simply stays would pass for a
  // second round.
  expect(await level.within(3, () => !level.sees(shown('tick')))).toBe(true);
  expect(await level.within(8, () => level.sees(shown('tick')))).toBe(true);
  // Errors thrown while the hint ran are gathered by the runner, so they have to be asked for.
  expect(thrownIn(level.run)).toEqual([]);
});
