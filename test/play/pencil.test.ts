/*
 * Opens levels by id and step and checks that the pencil hint starts within five seconds, then
 * stops at a touch.
 */
import { expect, test } from 'vitest';
import { ClipPlayer } from '#engine';
import { press } from '#solving';
import { openLevel } from '../levels/openLevel';

test.each([
  ['a solid line', '-198', 1],
  ['a falling line', '-87', 1],
  ['a missing line', '781', 1],
  ['a link between cards', '108', 1],
  ['a story that traces a shape', '-story01_32', 3],
])('the pencil shows what to do for %s, until a touch', async (_case, id, step) => {
  const level = await openLevel(id, { step });
  const isDrawing = () =>
    level.root.getAll(ClipPlayer).some(({ node, isPlaying }) => isPlaying && node.name === 'pencil sign');
  expect(await level.within(5, isDrawing)).toBe(true);
  await level.wait(1);
  await level.play(press([0, 0]));
  expect(isDrawing()).toBe(false);
  // Stopping the clip is not enough: the stroke drawn so far must be gone too.
  expect(level.get('pencil sign').child('stroke')!.width).toBe(0);
});
