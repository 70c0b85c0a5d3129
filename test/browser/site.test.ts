import { expect, test } from 'vitest';
import { LIMITS, weigh } from '../../tools/weight';

test('the finished site plays, and sends no more than a phone should wait for', async () => {
  const { title, heaviest, faults } = await weigh();
  expect(faults).toEqual([]);
  expect(title).toBeLessThan(LIMITS.title);
  expect(heaviest.size, heaviest.name).toBeLessThan(LIMITS.level);
}, 180_000);
