/*
 * Plays the museum and the baker stories at the exact edges of their rules. Where a gesture could
 * not hit a number precisely, the tests set the angle, water height or wiped ratio themselves and
 * let the level judge it. Several tests add a second input during an animation, chosen so that it
 * would change the outcome if it counted.
 */
import { expect, test } from 'vitest';
import diamond, { vantu_kel_level_story01_24 } from '../../../src/levels/stories/01_24/vantu_kel_level-story01_24';
import baker, { vantu_kel_level_story01_25 } from '../../../src/levels/stories/01_25/vantu_kel_level-story01_25';
import { drag, hold, lift, press, slide, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, wasCrossed } from './storyChecks';

test.each([
  [1, 'light', 'seen/tail', 49, true],
  [1, 'light', 'seen/tail', 51, false],
  [2, 'phone', 'photo point', 149, true],
  [2, 'phone', 'photo point', 151, false],
])('museum stage %i: the %s, let go beside "%s" by %i px: won is %s', async (step, thing, target, off, wins) => {
  const level = await openLevel(diamond, { step });
  // The target may be nested in other nodes, so its place is converted from world to root
  // coordinates before it is used for the drag.
  const { x, y } = level.root.fromWorld(level.get(target).toWorld());
  await level.play(drag(thing, { to: [x - off, y] }));
  expect(await isWon(level)).toBe(wins);
  expect(level.get('dark').active).toBe(step === 1 && !wins);
  // Unlike things that return home, a missed light or phone stays where it was let go.
  if (!wins) expect(level.get(thing).x).toBeCloseTo(x - off);
});

test.each([
  [88.9, false],
  [89, true],
  [115, true],
  [115.1, false],
])("Cupid's arrow at %d degrees hits: %s, and a tap during its flight changes nothing", async (angle, hits) => {
  const level = await openLevel(diamond, { step: 3 });
  const aim = level.root.get(vantu_kel_level_story01_24)!.g3_arrowTargetNode;
  // Without this the aim would go on swinging and leave the angle set on the next line.
  aim.stopTweens();
  aim.angle = angle;
  await level.play(tap([0, -400]));
  // During the flight the aim is set to the opposite result: 70 would miss after a hit, 100 would
  // hit after a miss. A second tap that counted would therefore turn the outcome around.
  aim.angle = hits ? 70 : 100;
  await level.play(tap([0, -400]));
  expect(await level.within(0.5, () => aim.active)).toBe(!hits);
  // The aim has to start again from its low end. The 100 set above would still be there if the
  // angle were not reset.
  if (!hits) expect(aim.angle).toBeLessThan(73);
  expect(await isWon(level)).toBe(hits);
});

test('the magnet catches the diamond without being let go, and the diamond ends on its ring', async () => {
  const level = await openLevel(diamond, { step: 5 });
  const gem = level.get('diamond');
  // There is no lift here or below: the catch has to happen during the slide. Measured from a
  // point 45 px above the gem, 52 px is too far and 48 is close enough.
  await level.play(press('magnet'), slide(1, [gem.x, gem.y + 45 + 52]));
  expect(await isWon(level)).toBe(false);
  await level.play(slide(1, [gem.x, gem.y + 45 + 48]));
  expect(await isWon(level)).toBe(true);
  expect(gem.position).toEqual(level.get('ring place').position);
});

test.each([
  [85, false],
  [85.1, true],
  [129, true],
])('a release with %d px of water wins: %s', async (height, wins) => {
  const level = await openLevel(baker, { step: 2 });
  level.get('water level').height = height;
  // Pressed and let go at once, so no water is added and the height set above is what gets judged.
  // Exactly 85 is still too little.
  await level.play(press('switch'), lift());
  expect(await isWon(level)).toBe(wins);
  expect(level.get('water level').height).toBe(height);
});

test('an overflow is lost until the glass has emptied, and then short presses add up', async () => {
  const level = await openLevel(baker, { step: 2 });
  await level.play(hold('switch', 2.5));
  expect(wasCrossed(level)).toBe(true);
  expect(level.get('overflow').active).toBe(true);
  // Pressed while the glass is emptying, so these two seconds must add nothing.
  await level.play(hold('switch', 2));
  expect(level.get('water level').height).toBe(0);
  expect(level.get('overflow').active).toBe(false);
  // One second is too little by itself. The second one wins because the water of the first stays
  // in the glass.
  await level.play(hold('switch', 1));
  expect(await isWon(level)).toBe(false);
  await level.play(hold('switch', 1));
  expect(await isWon(level)).toBe(true);
});

test('the two wrong heaps count together, and are forgotten once the snow is back', async () => {
  const level = await openLevel(baker, { step: 3 });
  const heaps = level.root.get(vantu_kel_level_story01_25)!.g3_daubs;
  const report = (heap: number, ratio: number) => heaps[heap]!.onDaubCallBack({ x: 0, y: 0 }, ratio);
  report(0, 0.65);
  report(1, 0.64);
  expect(heaps.every(heap => heap.canDraw)).toBe(true);
  // The sum is what counts: 0.65 + 0.64 = 1.29 is still allowed, 0.65 + 0.65 = 1.30 locks all the
  // heaps.
  report(1, 0.65);
  expect(heaps.some(heap => heap.canDraw)).toBe(false);
  expect(await level.within(0.2, () => wasCrossed(level))).toBe(true);
  await level.wait(1.3);
  // With the 0.65 of heap 1 still remembered this would make 1.55 and fail again. It passes only
  // because both ratios were cleared with the snow.
  report(0, 0.9);
  report(2, 0.7);
  expect(await isWon(level)).toBe(false);
  report(2, 0.71);
  expect(await isWon(level)).toBe(true);
});

test('only the third knock wakes the baker', async () => {
  const level = await openLevel(baker, { step: 4 });
  await level.play(tap('front door'), tap([150, -250]));
  // The knock appears at the finger, which shows that the second tap was accepted too. Two knocks
  // are still not enough.
  expect(level.get('knock').position).toEqual({ x: 150, y: -250 });
  expect(await isWon(level)).toBe(false);
  await level.play(tap('front door'));
  expect(await isWon(level)).toBe(true);
});
