/*
 * Checks how precisely a window, lens or beam must be placed before a level accepts it. Rows that
 * need just a result go to `testOutcomes`, the others read nodes after the drop.
 */
import { expect, test } from 'vitest';
import { drag, lift, pointOn, press, slide, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const beside = drag('lens', { to: [200, -265] });

testOutcomes([
  ['1051', 'the rabbit on the bush', [drag('window', { to: 'bush shadow' })], 'nothing'],
  [
    '1051',
    'from the bush to its place',
    [drag('window', { to: 'bush shadow' }), drag('window', { to: 'shadow' })],
    'won',
  ],
  ['1012', 'the lens a little off the kitten says nothing', [beside], 'nothing'],
  ['1012', 'a tap on it there wins', [beside, tap('lens')], 'won'],
  [
    '1012',
    'a tap elsewhere undoes that',
    [beside, tap('gift 2'), wait(1), tap('lens'), wait(1), tap('lens')],
    'wrong, wrong, won',
  ],
  ['1012', 'a tap on the whiskers on the box of the mouse', [tap(pointOn('gift 0', -90, 0))], 'wrong'],
  ['-237', 'the frame just beside the flower', [drag('frame', { to: [62, 155] })], 'nothing'],
  ['-1102', 'lens: half on the fish', [drag('lens', { to: [190, -230] })], 'nothing'],
]);

// The tolerance is 15 px on each axis, not a radius: (15, -15) is about 21 px away and fits, (16,
// 0) does not.
test.each([
  [15, -15, true],
  [16, 0, false],
  [0, 16, false],
])('-23: a silhouette dropped %i, %i off fits: %s', async (x, y, fits) => {
  const level = await openLevel('-23');
  await level.play(drag('teapot', { to: [-160 + x, 205 + y] }));
  expect(level.get('finished teapot').active).toBe(fits);
  expect(level.get('sunflower').active).toBe(fits);
});

test.each([
  ['-30', 15, -15, true],
  ['-30', 16, -15, false],
  ['-9', 15, 15, true],
  ['-9', 16, 0, false],
  ['-9', 0, -16, false],
])('%s: a window let go %i, %i px off its part fits: %s', async (id, x, y, fits) => {
  const level = await openLevel(id);
  // Its place is the target, so the offsets hold for levels of different layout.
  const finished = level.get('finished 0');
  await level.play(drag('window 0', { to: [finished.x + x, finished.y + y] }));
  expect(finished.active).toBe(fits);
});

test('1012: who thinks for a minute is noticed once', async () => {
  const level = await openLevel('1012', { listen: ['game_tip3'] });
  // More than two minutes, so that a notice repeated every minute would be heard twice.
  await level.wait(130);
  expect(level.events).toEqual(['game_tip3']);
});

test.each([
  [30, false],
  [20, true],
])('1012: held by the end of its grip %i px above the kitten, the lens finds it: %s', async (above, finds) => {
  const level = await openLevel('1012');
  // The grip is taken at (-65, 135), 150 px off on both axes. With `above` 30 the finger ends at
  // (335, -420), with 20 at (335, -430), and these 10 px decide.
  const [x, y] = [-215 + 150, 285 - 150];
  await level.play(press([x, y]), slide(1, [x + 400, y - 585 + above]), lift(1), wait(0.5));
  expect(level.isWon).toBe(finds);
});

// The pizza's anchor is at (-190, 0).
test.each([
  [-51, -99, 49.5],
  [-49, -50, 0],
  [-190, -101, 0],
  [-190, 1, 0],
])('-8: the beam is sent to where the finger lifts, (%i, %i)', async (x, y, bar) => {
  const level = await openLevel('-8');
  // The press is far from the pizza, so the result hangs on the end of the slide. Only (-51, -99)
  // fills the bar, to 49.5; two px further right, 101 px down or 1 px up all leave it empty.
  await level.play(press([300, -300]), slide(1, [x, y]), lift(1), wait(6));
  expect(level.get('cargo').width).toBeCloseTo(bar);
});
