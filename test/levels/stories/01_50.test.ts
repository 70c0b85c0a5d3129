/*
 * Plays the three stages of the coats, the leaf and the bench. In the first and the last, two
 * characters must both be dealt with before the stage is won, so the tests check for no win after
 * the first one.
 */
import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon, skinOf } from './storyChecks';

test('a coat comes off beyond 100 px, stays off, and both are needed', async () => {
  const level = await openLevel('-story01_50');
  const pull = (role: string, up: number) => {
    const { x, y } = level.get(role);
    // Grips the role 200 px above its origin and pulls straight up, so the pull length alone
    // decides.
    return level.play(drag([x, y + 200], { by: [0, up] }));
  };
  await pull('role1', 99);
  await pull('role2', 99);
  expect(skinOf(level, 'role1')).toBe('moren');
  expect(skinOf(level, 'role2')).toBe('a');
  // The first pull takes the coat off. The other two, one long and one short, show that a further
  // pull neither puts it back nor counts for the other role.
  for (const up of [101, 101, 10]) await pull('role1', up);
  expect(skinOf(level, 'role1')).toBe('neiyi');
  expect(await isWon(level)).toBe(false);
  await pull('role2', 101);
  expect(await isWon(level)).toBe(true);
});

test.each([
  [199, true],
  [201, false],
])('the leaf, let go %i px from the flowers: won is %s', async (off, wins) => {
  const level = await openLevel('-story01_50', { step: 2 });
  const [leaf, bed] = [level.get('leaf on the bench'), level.get('bed')];
  await level.play(drag('leaf on the bench', { by: [bed.x + off - leaf.x, bed.y - leaf.y] }));
  expect(level.get('carried leaf').active).toBe(wins);
  // The leaf on the bench is made invisible, not moved, and a second node takes its place in the
  // carrying.
  expect(leaf.opacity).toBe(wins ? 0 : 255);
  expect(await isWon(level)).toBe(wins);
});

test('the bench is free in the last stage; who misses it goes back, and both must sit', async () => {
  const level = await openLevel('-story01_50', { step: 3 });
  const shown = () => ['role1', 'role2', 'role3', 'role4'].filter(role => level.get(role).active);
  const stood = level.get('role2').position;
  expect(level.get('leaf on the bench').active).toBe(false);
  await level.play(drag('role2', { by: [-40, 0] }), drag('role1', { by: [200, 0] }));
  expect(level.get('role2').position).toEqual(stood);
  expect(await isWon(level)).toBe(false);
  // Sitting down swaps nodes: role1 gives way to role3 and later role2 to role4. The list
  // therefore tells who sits and who still stands.
  expect(shown()).toEqual(['role2', 'role3']);
  await level.play(drag('role2', { by: [-200, 0] }));
  expect(await isWon(level)).toBe(true);
  expect(shown()).toEqual(['role3', 'role4']);
});
