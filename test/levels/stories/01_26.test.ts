/*
 * Checks stages 1 to 5 by dropping things near their targets, tapping tools and sewing with the
 * needle. The dragging stages share one radius check, which gets a function that turns a distance
 * into a drag.
 */
import { expect, test } from 'vitest';
import { drag, pointOn, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { expectRadius, isWon, skinOf, winBy } from './storyChecks';

// Each function takes the distance from the target and shifts one coordinate of the drop by it, so
// the same check can let go on both sides of the radius.
test.each([
  ['peel', 1, 150, (off: number) => drag(pointOn('peel', 60, 0), { to: [270, -265 + off] })],
  ['role2', 2, 178.6, (off: number) => drag('role2', { by: [260 - off, 300] })],
  ['role1', 3, 100, (off: number) => drag('role1', { by: [450 - off, 0] })],
])('%s goes home from just outside its radius, and wins just inside', async (name, step, radius, letGo) => {
  await expectRadius(await openLevel('-story01_26', { step }), name, radius, letGo);
});

// Going 450 px to the right at the same height would hit the target exactly. Ending 200 px higher
// is outside the radius of 100.
test('the friend follows the finger up, and does not hide there', async () => {
  const level = await openLevel('-story01_26', { step: 3 });
  await level.play(drag('role1', { by: [450, 200] }));
  expect(await isWon(level)).toBe(false);
});

test('a wrong tool replays the stage, the right one comes too late for that try, and wins the next', async () => {
  const level = await openLevel('-story01_26', { step: 4 });
  expect(level.get('peel').active).toBe(false);
  expect(level.get('role2').zIndex).toBe(1);
  expect(level.get('roles').zIndex).toBe(2);
  // The right tool is tapped while the wrong one is already being judged, so it must not rescue
  // this try.
  await level.play(tap('knitting'), tap('threaded sword'));
  expect(await level.within(2, () => !level.get('GameUI01_26_04').active)).toBe(true);
  await level.wait(1.5);
  expect(await level.untilTurn()).toBe(true);
  expect(level.get('knitting').opacity).toBe(100);
  await winBy(level, [tap('threaded sword')]);
});

// The two drop points are 205 px apart in height, so a different part of the needle meets the
// button each time.
test.each([
  ['tip', [20, -10]],
  ['eye', [-30, -215]],
] as const)('the needle stays where it is let go, and sews with its %s on the button', async (_part, to) => {
  const level = await openLevel('-story01_26', { step: 5 });
  await level.play(drag('needle', { to: [200, -200] }));
  expect(await isWon(level)).toBe(false);
  expect(level.get('needle').x).toBeCloseTo(200);
  await level.play(drag('needle', { to }));
  expect(await isWon(level)).toBe(true);
  expect(skinOf(level, 'role2')).toBe('emperor');
});
