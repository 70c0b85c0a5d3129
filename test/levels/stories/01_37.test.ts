/*
 * Checks the lens of stage 1 and the bookcase of stage 2, both of which keep their place between
 * drags, so that a short second drag can finish the first.
 */
import { expect, test } from 'vitest';
import { drag, pointOn } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('the lens stays where it is let go, over a picture that stands still', async () => {
  const level = await openLevel('-story01_37');
  const { x, y } = level.get('biscuit');
  await level.play(drag('lens', { to: [x - 151, y] }));
  expect(await isWon(level)).toBe(false);
  expect(level.get('lens').x).toBeCloseTo(x - 151);
  // World positions are compared because the picture must stay over the biscuit and not travel
  // along with the lens.
  expect(level.get('bitten book').toWorld().x).toBeCloseTo(level.get('biscuit').toWorld().x);
  // Ten pixels on from 151 leave the lens 141 px from the biscuit. This wins only if it stayed
  // where it was let go.
  await level.play(drag('lens', { by: [10, 0] }));
  expect(await isWon(level)).toBe(true);
});

test('the bookcase only goes right, and can still be reached just before it gives way', async () => {
  const level = await openLevel('-story01_37', { step: 2 });
  const shelves = level.get('bookcase');
  // The grip is near the left side of the bookcase, which is still within reach after a long push
  // to the right.
  const push = (by: number) => level.play(drag(pointOn('bookcase', -280, 0), { by: [by, 0] }));
  await push(-100);
  expect(shelves.x).toBe(270);
  await push(329);
  expect(await isWon(level)).toBe(false);
  // From 270 the first push leads to 599, which is not enough. These 20 px make 619, and the
  // bookcase then moves on by itself to 720.
  await push(20);
  await level.wait(0.5);
  expect(shelves.x).toBe(720);
  expect(await isWon(level)).toBe(true);
});
