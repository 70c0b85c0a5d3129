/*
 * Plays the first story level at two points: the doormat at its opening, and the clues of stage 2.
 * The component found on the root gives the tests its nodes, while named targets are dragged and
 * tapped through the level. Whether the level still takes moves tells if a stage is over.
 */
import { expect, test } from 'vitest';
import { vantu_kel_level_story01_01 } from '../../../src/levels/stories/01_01/vantu_kel_level-story01_01';
import { drag, tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

test('the doormat may lie a little aside, but not the key under it', async () => {
  const level = await openLevel('-story01_01');
  const { run, root, play } = level;
  const { carpet } = root.get(vantu_kel_level_story01_01)!;
  const home = carpet.position;
  await play(drag('carpet', { by: [120, 110] }));
  await run.seconds(0.3);
  expect(carpet.position).toEqual(home);
  expect(level.takesMoves()).toBe(true);
});

test('a clue counts once, and a later stage has no locked door', async () => {
  const level = await openLevel('-story01_01', { step: 2 });
  const { run, root, play } = level;
  const { door, carpet, key } = root.get(vantu_kel_level_story01_01)!;
  expect(door.active).toBe(false);
  expect(carpet.opacity).toBe(0);
  expect(key.node.opacity).toBe(0);
  // Both taps find the same clue. Were they counted as two, the level would stop taking moves here
  // and not after the next clue.
  await play(tap('lipPrint'), tap('lipPrint'));
  await run.seconds(2);
  expect(level.takesMoves()).toBe(true);
  await play(tap('panties'));
  await run.seconds(2);
  expect(level.takesMoves()).toBe(false);
});
