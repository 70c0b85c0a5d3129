/*
 * Plays stages of the museum level: placing the light and the phone, shooting Cupid's arrow, and
 * bringing a magnet to a diamond. Rows lie close to the limits, on both sides. In the magnet stage
 * a failed try must leave the magnet where it can still be used, so several tests go on to win.
 */
import { expect, test } from 'vitest';
import { vantu_kel_level_story01_24 } from '../../../src/levels/stories/01_24/vantu_kel_level-story01_24';
import { drag, type Move, press, slide, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test.each([
  [1, 'light', 'seen/tail', 49, true],
  [1, 'light', 'seen/tail', 51, false],
  [2, 'phone', 'photo point', 149, true],
  [2, 'phone', 'photo point', 151, false],
])('museum stage %i: the %s, let go beside "%s" by %i px: won is %s', async (step, thing, target, off, wins) => {
  const level = await openLevel('-story01_24', { step });
  // The target may be nested in other nodes, so its place is turned into the root's coordinates,
  // in which drags are given.
  const { x, y } = level.root.fromWorld(level.get(target).toWorld());
  await level.play(drag(thing, { to: [x - off, y] }));
  expect(await isWon(level)).toBe(wins);
  // The dark belongs to stage 1 and goes with its win. In stage 2 it is off either way.
  expect(level.get('dark').active).toBe(step === 1 && !wins);
  if (!wins) expect(level.get(thing).x).toBeCloseTo(x - off);
});

test.each([
  [88.9, false],
  [89, true],
  [115, true],
  [115.1, false],
])("Cupid's arrow at %d degrees hits: %s, and a tap during its flight changes nothing", async (angle, hits) => {
  const level = await openLevel('-story01_24', { step: 3 });
  const aim = level.root.get(vantu_kel_level_story01_24)!.g3_arrowTargetNode;
  // The aim swings by a tween, which would overwrite the angle set here if it went on.
  aim.stopTweens();
  aim.angle = angle;
  await level.play(tap([0, -400]));
  // The second tap gets an angle with the opposite result: 70 would miss and 100 would hit. If it
  // counted, the outcome would turn around.
  aim.angle = hits ? 70 : 100;
  await level.play(tap([0, -400]));
  expect(await level.within(0.5, () => aim.active)).toBe(!hits);
  // The angle was just set to 100, so a value under 73 shows that the swing began anew.
  if (!hits) expect(aim.angle).toBeLessThan(73);
  expect(await isWon(level)).toBe(hits);
});

test.each([
  ['the left', -1, 0],
  ['the right', 1, 0],
  ['above', 0, 1],
  ['below', 0, -1],
])('the magnet catches the diamond from %s, only from nearby and without being let go', async (_side, x, y) => {
  const level = await openLevel('-story01_24', { step: 5 });
  const gem = level.get('diamond');
  const beside = (off: number): [number, number] => [gem.x + x * off, gem.y + y * off];
  // Puts the magnet on the side being tested, 100 px away, so that it doesn't cross the diamond on
  // its way.
  level.get('magnet').position = { x: gem.x + x * 100, y: gem.y + y * 100 };
  // At 51 px even letting go catches nothing. The next move stops at 49 px with the finger still
  // down, and that must be enough.
  await level.play(drag('magnet', { to: beside(51) }));
  expect(await isWon(level)).toBe(false);
  await level.play(press('magnet'), slide(1, beside(49)), wait(0.7));
  expect(level.get('magnet').opacity).toBe(0);
  expect(gem.children, 'the diamond comes home without it').toEqual([]);
  expect(await isWon(level)).toBe(true);
  expect(gem.position).toEqual(level.get('ring place').position);
});

test.each([
  ['empty ring', 0, 70],
  ['crown', 240, 270],
  ['rod', -118, -200],
])('a magnet that was let go over the %s can be taken again', async (_thing, x, y) => {
  const level = await openLevel('-story01_24', { step: 5 });
  const gem = level.get('diamond');
  // The second drag starts from the spot where the magnet was left, and must take the magnet and
  // not the thing it lies on.
  await level.play(drag('magnet', { to: [x, y] }), drag([x, y], { to: [gem.x, gem.y] }));
  expect(await isWon(level)).toBe(true);
});

// The magnet and the hook meet in two ways: the magnet is brought to the hook, or the rod is
// brought to the magnet.
test.each<[string, Move, [x: number, y: number]]>([
  ['it was put there', drag('magnet', { to: [-52, -315] }), [-52, -315]],
  ['the rod was let go there', drag([-53, -300], { to: [-240, 210] }), [-240, 210]],
])('a magnet at the hook stays where it is, and the rod catches nothing with it: %s', async (_how, meet, [x, y]) => {
  const level = await openLevel('-story01_24', { step: 5 });
  const magnet = level.get('magnet');
  const gem = level.get('diamond');
  // Brings the rod to the diamond. If the magnet hung on the hook it would come along and win, so
  // its unchanged position is checked next.
  await level.play(meet, wait(0.4), drag('rod', { by: [gem.x + 53, gem.y + 360] }));
  expect(await isWon(level)).toBe(false);
  expect(magnet.position).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
  await level.play(drag('magnet', { to: [gem.x, gem.y] }));
  expect(await isWon(level)).toBe(true);
});
