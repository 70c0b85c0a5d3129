/*
 * Pulls the street to and fro through one opened level, so the drags build on one another. From
 * 1451 a pull of 30 px brings it to 1421, near enough to snap to 1300 and win.
 */
import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test('the street slides between its two ends, stays where it is let go, and snaps to the end of the thread', async () => {
  const level = await openLevel('-story01_22');
  const street = level.get('bg');
  await level.play(drag([0, 0], { by: [200, 100] }));
  expect(street.position).toEqual({ x: 2100, y: 0 });
  await level.play(drag([330, 0], { by: [-649, 0] }));
  expect(await isWon(level)).toBe(false);
  expect(street.x).toBeCloseTo(1451);
  await level.play(drag([0, 0], { by: [-30, 0] }));
  expect(await isWon(level)).toBe(true);
  expect(street.x).toBe(1300);
});
