/*
 * Plays the packing level with its own solution, changed near the end, and with jumps that skip
 * the points between start and target.
 */
import { expect, test } from 'vitest';
import { solve as packPicnic } from '../../../src/levels/drag/pack/vantu_kel_level-123';
import { drag, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

test('-123: things on top of each other keep the case open until they are parted', async () => {
  const level = await openLevel('-123');
  const moves = packPicnic.flat();
  // The last two moves of the solution are held back; played later, they part the pile and the lid
  // closes.
  await level.play(moves.slice(0, -2), drag('thing 4', { to: 'thing 3' }), wait(4));
  expect(level.get('gai').active).toBe(false);
  await level.play(moves.slice(-2), wait(1));
  expect(level.get('gai').active).toBe(true);
});

test('-123: a flick that jumps the rim counts, into the case and out of it', async () => {
  const level = await openLevel('-123');
  // Jumps in world coordinates from wherever the thing now lies, so the second flick starts where
  // the first ended.
  const flick = async (x: number, y: number) => {
    await level.jump(level.get('thing 3').toWorld(), level.root.toWorld({ x, y }));
    await level.wait(0.5);
    return level.get('v3').bs;
  };
  expect(await flick(0, -280)).toBe('n');
  expect(await flick(220, 250)).toBe('y');
});
