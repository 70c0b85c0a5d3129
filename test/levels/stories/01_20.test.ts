/*
 * Drags Bun up and down to find the edges of the pavement, then sideways to find the distance at
 * which the two change places. One opened level serves both parts, so Bun must return home after
 * the failed try.
 */
import { expect, test } from 'vitest';
import { drag, lift, press, slide, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('Bun keeps to the pavement, and swaps with Minnow only from less than 130 px', async () => {
  const level = await openLevel('-story01_20');
  const [minnow, bun] = [level.get('role1'), level.get('role3')];
  const [last, first] = [minnow.position, bun.position];
  // Both slides aim far beyond the pavement, so the heights read are its limits, -166 above and
  // -370 below.
  await level.play(press('role3'), slide(1, [0, 400]));
  expect(bun.y).toBe(-166);
  await level.play(slide(1, [0, -600]));
  expect(bun.y).toBe(-370);
  // Lets go 131 px beyond Minnow, one pixel too far, and the drag after it stops at 129.
  await level.play(lift(), wait(0.5), drag('role3', { by: [last.x - first.x + 131, 0] }), wait(0.5));
  expect(bun.position).toEqual(first);
  await level.play(drag('role3', { by: [last.x - first.x + 129, 0] }));
  expect(await isWon(level)).toBe(true);
  expect(minnow.position).toEqual(first);
  expect(bun.position).toEqual(last);
});
