/*
 * Plays stages 2, 3 and 4 of the level with scripted touches and reads the result from the scene.
 * Where a limit has to be met to a fraction, the tests bypass the gesture: they set the water
 * height or report a rubbed ratio directly. Each test opens its own level at the stage it needs,
 * so no state passes between them.
 */
import { expect, test } from 'vitest';
import { Label } from '../../../src/engine';
import { vantu_kel_level_story01_25, wrong } from '../../../src/levels/stories/01_25/vantu_kel_level-story01_25';
import { hold, lift, press, rub, tap, wait } from '../../../src/play/solving';
import { LevelDialogue } from '../../../src/play/story/LevelDialogue';
import { openLevel } from '../openLevel';
import { isWon, wasCrossed } from './storyChecks';

// The limit lies just above 85 px, since 85 itself still loses. The press is lifted at once, and
// the last check makes sure the height has not moved, so it is the given height that is judged and
// not water added by the press.
test.each([
  [85, false],
  [85.1, true],
  [129, true],
])('a release with %d px of water wins: %s', async (height, wins) => {
  const level = await openLevel('-story01_25', { step: 2 });
  level.get('water level').height = height;
  await level.play(press('switch'), lift());
  expect(await isWon(level)).toBe(wins);
  expect(level.get('water level').height).toBe(height);
});

test('an overflow is lost until the glass has emptied, and then short presses add up', async () => {
  const level = await openLevel('-story01_25', { step: 2 });
  // Holding for 2.5 s runs the glass over. The 2 s hold that follows must add nothing, which is
  // why the height is exactly 0 after it.
  await level.play(hold('switch', 2.5));
  expect(wasCrossed(level)).toBe(true);
  expect(level.get('overflow').active).toBe(true);
  await level.play(hold('switch', 2));
  expect(level.get('water level').height).toBe(0);
  expect(level.get('overflow').active).toBe(false);
  // One second alone is too little. The second one wins only because the water from the first is
  // still in the glass.
  await level.play(hold('switch', 1));
  expect(await isWon(level)).toBe(false);
  await level.play(hold('switch', 1));
  const sign = level.get('GameUI01_25_02');
  expect(sign.find('t3/lbl1')!.get(Label)!.source, 'it has been let go').toBe('点击开关');
  expect(sign.opacity, 'it stays until the story goes on').toBe(255);
  expect(await isWon(level)).toBe(true);
});

test('after an overflow nothing cuts off what Minnow says about the next try', async () => {
  const level = await openLevel('-story01_25', { step: 2 });
  const bubble = level.get('TextRoot').parent!.get(LevelDialogue)!;
  // The next try starts 1.2 s after the overflow, and the last wait leaves time for anything still
  // pending from the overflow to replace the new line.
  await level.play(hold('switch', 2.5), wait(1.2), hold('switch', 1), wait(1.5));
  expect(bubble.textLabel.text).toBe('加到绿线！');
});

test('the two wrong heaps count together, and are forgotten once the snow is back', async () => {
  const level = await openLevel('-story01_25', { step: 3 });
  const heaps = level.root.get(vantu_kel_level_story01_25)!.g3_daubs;
  const report = (heap: number, ratio: number) => heaps[heap]!.onDaubCallBack({ x: 0, y: 0 }, ratio);
  // Heaps 0 and 1 at 0.65 and 0.64 make 1.29, and every heap stays open. With heap 1 at 0.65 the
  // sum is 1.3, and all heaps close, the right one included.
  report(0, 0.65);
  report(1, 0.64);
  expect(heaps.every(heap => heap.canDraw)).toBe(true);
  report(1, 0.65);
  expect(heaps.some(heap => heap.canDraw)).toBe(false);
  expect(await level.within(0.2, () => wasCrossed(level))).toBe(true);
  await level.wait(1.3);
  // Added to the old 0.65 of heap 1, this 0.9 would make 1.55 and end the try again. Heap 2 can
  // only win afterwards because the old ratios are gone; its own limit lies between 0.7 and 0.71.
  report(0, 0.9);
  report(2, 0.7);
  expect(await isWon(level)).toBe(false);
  report(2, 0.71);
  expect(await isWon(level)).toBe(true);
});

test('who looks out of the snow after a wrong try stands on the road once it is rubbed off', async () => {
  const level = await openLevel('-story01_25', { step: 3 });
  const [snail, bathtub] = level.root.get(vantu_kel_level_story01_25)!.vehicles;
  // Read before the wrong try, while the snail still stands at road height.
  const road = snail!.y;
  await level.play(...wrong[3], wait(0.5));
  expect(snail!.y).toBeGreaterThan(road);
  await level.play(rub('heap 0'));
  expect(snail!.y).toBe(road);
  await level.play(rub('heap 2'), wait(1));
  expect(snail!.y).toBe(road);
  expect(bathtub!.y).toBeGreaterThan(road);
});

test('only the third knock wakes the baker', async () => {
  const level = await openLevel('-story01_25', { step: 4 });
  // The second knock goes to a bare point on the screen, so the mark can be checked against the
  // exact place of the touch.
  await level.play(tap('front door'), tap([150, -250]));
  expect(level.get('knock').position).toEqual({ x: 150, y: -250 });
  expect(await isWon(level)).toBe(false);
  await level.play(tap('front door'));
  expect(await isWon(level)).toBe(true);
});
