/*
 * Checks the three stages of the chase by dropping one thing near its target, first too far away
 * and then near enough. Two more tests cover the sideways track of the lid and the second place
 * where the peel may lie.
 */
import { expect, test } from 'vitest';
import { drag } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { isWon } from './storyChecks';

test.each([
  [1, 'peel', 'peel spot', 0, 150],
  [2, 'lid', 'lid end', 0, 180],
  [3, 'disguise', 'role1', 150, 180],
])(
  'ring chase %i: the %s goes home from outside its reach, and wins from inside',
  async (step, name, to, up, reach) => {
    const level = await openLevel('-story01_35', { step });
    const [thing, target] = [level.get(name), level.get(to)];
    const home = thing.position;
    // The drop point lies the given distance to the left of the target, raised by the height from
    // the table. The drag is measured from home, so the second drop is only right because the miss
    // has put the thing back there.
    const dropAt = (off: number) => level.play(drag(name, { by: [target.x - off - home.x, target.y + up - home.y] }));
    expect(level.get('peel').active).toBe(step === 1);
    await dropAt(reach + 0.5);
    expect(await isWon(level)).toBe(false);
    expect(thing.position).toEqual(home);
    await dropAt(reach - 1);
    expect(await isWon(level)).toBe(true);
  },
);

test('the drain cover only slides sideways, and a long push wins too', async () => {
  const level = await openLevel('-story01_35', { step: 2 });
  // Followed freely, the finger would carry the lid 400 px up and out of its reach of 180. It wins
  // because only the sideways part counts.
  await level.play(drag('lid', { by: [390, 400] }));
  expect(await isWon(level)).toBe(true);
});

test('the peel may also lie right under his feet, but not under hers', async () => {
  const level = await openLevel('-story01_35');
  const [minnow, swipe] = [level.get('role1').position, level.get('role2').position];
  await level.play(drag('peel', { to: [minnow.x, minnow.y] }));
  expect(await isWon(level)).toBe(false);
  await level.play(drag('peel', { to: [swipe.x, swipe.y] }));
  expect(await isWon(level)).toBe(true);
});
