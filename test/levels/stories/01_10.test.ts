import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test.each([
  ['cup', 'coaster', true],
  ['cup', 'other coaster', true],
  ['coffee', 'coaster', false],
  ['shake', 'other coaster', false],
])('the critic takes the %s from the %s: %s', async (drink, to, wins) => {
  const level = await openLevel('-story01_10');
  const home = level.get(drink).position;
  await level.play(drag(drink, { to }));
  expect(await isWon(level)).toBe(wins);
  if (!wins) expect(level.get(drink).position).toEqual(home);
});
