/*
 * Drops the torch 181 px left of role3, which misses but leaves it lying there. A tap 10 px
 * further right then wins at 171 px, although the torch's own centre was still too far away.
 */
import { expect, test } from 'vitest';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { beside, isWon, skeletonOf } from './storyChecks';

test('the torch stays where it is let go, and is judged at the finger', async () => {
  const level = await openLevel('-story01_46');
  const beam = level.get('beam');
  await level.play(drag('beam', beside(level, 3, -181, 230)));
  expect(await isWon(level)).toBe(false);
  expect(beam.x).toBeCloseTo(level.get('role3').x - 181, 0);
  await level.play(tap([beam.x + 10, beam.y]));
  expect(await isWon(level)).toBe(true);
  expect(beam.active).toBe(false);
  expect(skeletonOf(level, 'role3').speed).toBe(1);
});
