/*
 * Checks the sorting levels where a piece is dropped badly, touched again too early or sorted
 * another way than in the solution. Some tests write their own moves, others take the level's
 * solution from `solutionOf` and alter it before playing.
 */
import { expect, test } from 'vitest';
import { restack } from '../../../src/levels/drag/sort/ClothesSorting';
import { drag, lift, type Moves, pointOn, press, slide, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';
import { outcomeOf } from '../testOutcomes';

test.each<[string, string, Moves]>([
  ['on a full pile', 'fen1', [drag('fen1', { to: 'box2' })]],
  [
    'twice on a full pile',
    'fen1',
    [drag('fen1', { to: 'box2', speed: 5000 }), wait(0.12), drag('fen1', { to: 'box2', speed: 5000 })],
  ],
  ['straight above its pile', 'fen1', [drag('fen1', { by: [0, 400] })]],
  ['from under another one', 'lan1', [drag(pointOn('lan1', 0, -50), { to: 'box3' })]],
])('-115: a shirt dragged %s ends where it was, unannounced', async (_, name, moves) => {
  const level = await openLevel('-115', { listen: ['gameRightAnim'] });
  const home = level.get(name).position;
  await level.play(...moves, wait(0.6));
  expect(level.get(name).position).toEqual(home);
  expect(level.events).toEqual([]);
});

test('-115: a shirt in the air goes back when a second finger lays another one on its pile', async () => {
  const level = await openLevel('-115');
  await level.play(restack('fen1', 3));
  // Finger 2 holds `fen1` up while `fen3` is laid on the pile it came from, and lifts only then.
  await level.play(press('fen1', 2), slide(2, [0, 300]), restack('fen3', 3), lift(2), wait(0.5));
  expect(level.get('fen1').position).toEqual(level.get('box3').position);
});

test.each(['-115', '-116'])('%s: the last piece counts also when it is touched again at once', async id => {
  const moves = await solutionOf(id);
  const last = moves.at(-2);
  if (last?.do !== 'drag') throw new Error('the solution no longer ends in a drag and a pause');
  const level = await openLevel(id);
  // Leaves out the final pause, so that the new touch follows the last drag directly. The check
  // above fails loudly if the solution changes its shape.
  await level.play(...moves.slice(0, -1), drag(last.from, { by: [0, 40], speed: 150 }));
  expect(await level.within(5, () => level.isWon)).toBe(true);
});

test('-116: two sorted colours do not win while the third lies on two shelves', async () => {
  const level = await openLevel('-116');
  await level.play(restack('lan3', 4), restack('lan1', 4), restack('fen3', 1), restack('lv1', 3), wait(3));
  expect(level.isWon).toBe(false);
});

test('-69: either kind may take either frame, but not both the same', async () => {
  const moves = await solutionOf('-69');
  const outcomeWith = (side: (x: number) => number) => {
    const sent = moves.map(move => {
      const { from, to } = move as unknown as { from: string; to: [number, number] };
      return drag(from, { to: [side(to[0]), to[1]] });
    });
    return outcomeOf('-69', sent);
  };
  // Mirroring x swaps the two frames. `Math.abs` sends both pieces to the right one instead.
  expect(await outcomeWith(x => -x)).toBe('won');
  expect(await outcomeWith(Math.abs)).toBe('nothing');
});
