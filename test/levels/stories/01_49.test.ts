/*
 * Drives the squeegee past the edges of its box, then feeds wiping ratios straight to the callback
 * to test the limit. A ratio of 0.8 leaves the stage open and 0.81 wins it.
 */
import { expect, test } from 'vitest';
import { lift, press, slide } from '../../../src/play/solving';
import { Daub } from '../../../src/play/wipe';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('the squeegee keeps to its box, and exactly 80 % is not clean', async () => {
  const level = await openLevel('-story01_49');
  const tool = level.get('item0');
  // The finger goes beyond both edges while the tool stops at 250 and -420. The slide back,
  // without lifting, finds the opposite corner at -250 and 190.
  await level.play(press('item0'), slide(1, [360, -600]));
  expect(tool.position).toEqual({ x: 250, y: -420 });
  await level.play(slide(1, [-360, 500]), lift());
  expect(tool.position).toEqual({ x: -250, y: 190 });
  const daub = level.get('daub0').get(Daub)!;
  daub.onDaubCallBack!({ x: 0, y: 0 }, 0.8);
  expect(level.takesMoves()).toBe(true);
  expect(await isWon(level)).toBe(false);
  daub.onDaubCallBack!({ x: 0, y: 0 }, 0.81);
  expect(await isWon(level)).toBe(true);
});
