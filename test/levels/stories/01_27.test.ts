import { test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { expectRadius } from './storyChecks';

test('the box goes home from just outside its radius, and wins just inside', async () => {
  const level = await openLevel('-story01_27');
  await expectRadius(level, 'held box', 150, off => drag('held box', { to: [-115 + off, -200] }));
});
