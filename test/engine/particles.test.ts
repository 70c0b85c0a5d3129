/*
 * Counts sparks after exact numbers of frames, for a burst that ends itself and for an endless
 * source that is moved and hidden.
 */
import { expect, test } from 'vitest';
import { burst, node, Particles, particles, random, seed } from '../../src/engine';
import { Run } from '../run';

test('a burst takes its node along at its exact end, and leaves the game’s chances alone', async () => {
  const run = new Run();
  seed(5);
  const next = random();
  // Seeding again puts next ahead once more, so the last line fails if the burst draws from the
  // game's sequence.
  seed(5);
  const root = run.show(node('scene'));
  const stars = burst(root, 'stars', { x: 10, y: 20 });
  await run.frames(1);
  expect(stars.get(Particles)!.sparks).toHaveLength(16);
  await run.frames(52);
  expect(stars.isValid).toBe(true);
  await run.frames(1);
  expect(stars.isValid).toBe(false);
  expect(random()).toBe(next);
});

test('an endless one keeps about its amount in the air, from wherever its node is; hidden it is empty', async () => {
  const run = new Run();
  const smoke = run.show(particles('smoke', 'smoke', {}, { endless: true, amount: 16, lasts: 1.6 }));
  const { sparks } = smoke.get(Particles)!;
  // Past the lifetime of 1.6 seconds, births at 10 a second balance the deaths.
  await run.seconds(3);
  smoke.x = 500;
  expect(sparks.length).toBeGreaterThanOrEqual(15);
  expect(sparks.length).toBeLessThanOrEqual(17);
  await run.frames(12);
  expect(sparks[0]!.x).toBe(0);
  expect(sparks.at(-1)!.x).toBe(500);
  smoke.active = false;
  await run.frames(3);
  expect(smoke.get(Particles)!.sparks).toHaveLength(0);
  smoke.active = true;
  // Half a second gives about 5 sparks, so it starts from empty.
  await run.frames(30);
  expect(smoke.get(Particles)!.sparks.length).toBeLessThan(8);
});
