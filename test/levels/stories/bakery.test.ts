/*
 * Plays the first story, the dressing scene and the delivery puzzle, reaching into the level
 * components where a node alone does not show the state. Time is advanced by hand after the moves,
 * and whether the level still takes moves tells whether the stage is over.
 */
import { expect, test } from 'vitest';
import { bus } from '../../../src/engine';
import firstStory, { vantu_kel_level_story01_01 } from '../../../src/levels/stories/01_01/vantu_kel_level-story01_01';
import dressing, { vantu_kel_level_story01_04 } from '../../../src/levels/stories/01_04/vantu_kel_level-story01_04';
import delivery, { vantu_kel_level_story01_05 } from '../../../src/levels/stories/01_05/vantu_kel_level-story01_05';
import { drag, type Move, tap } from '../../../src/play/solving/moves';
import { openLevel } from '../openLevel';

test('the doormat may lie a little aside, but not the key under it', async () => {
  const level = await openLevel(firstStory);
  const { run, root, play } = level;
  const { carpet } = root.get(vantu_kel_level_story01_01)!;
  const home = carpet.position;
  // A carpet dragged this far is not far enough to uncover the key. It has to slide home and leave
  // the stage playable.
  await play(drag('carpet', { by: [120, 110] }));
  await run.seconds(0.3);
  expect(carpet.position).toEqual(home);
  expect(level.takesMoves()).toBe(true);
});

test('a clue counts once, and a later stage has no locked door', async () => {
  const level = await openLevel(firstStory, { step: 2 });
  const { run, root, play } = level;
  const { door, carpet, key } = root.get(vantu_kel_level_story01_01)!;
  expect(door.active).toBe(false);
  expect(carpet.opacity).toBe(0);
  expect(key.node.opacity).toBe(0);
  // The same clue twice must count as one. Otherwise the stage would close here, before the second
  // clue is found.
  await play(tap('lipPrint'), tap('lipPrint'));
  await run.seconds(2);
  expect(level.takesMoves()).toBe(true);
  await play(tap('panties'));
  await run.seconds(2);
  expect(level.takesMoves()).toBe(false);
});

test('garments fly one at a time, and only the whites make her ready', async () => {
  const level = await openLevel(dressing);
  const { run, root, play } = level;
  const { progBar, items } = root.get(vantu_kel_level_story01_04)!;
  // Plays the moves, lets a flying garment arrive, and returns how far the bar has risen.
  const ready = async (...moves: Move[]) => {
    await play(...moves);
    await run.seconds(1);
    return progBar.height;
  };
  // The skirt is tapped while the coat is in the air and is ignored, so the bar shows the coat's
  // 48 alone. Tapped again later, the skirt adds 72, and the whites add the last 120.
  expect(await ready(tap('coat'), tap('skirt'))).toBeCloseTo(48);
  expect(items.filter(item => !item.active)).toEqual([items[0]]);
  expect(await ready(tap('skirt'))).toBeCloseTo(120);
  expect(level.takesMoves()).toBe(true);
  expect(await ready(tap('whites'))).toBeCloseTo(240);
  await run.until(() => !level.takesMoves(), 3);
});

test('the rider follows the road, and a jump on the way begins afresh', async () => {
  const level = await openLevel(delivery);
  const { run, root, play } = level;
  const { pipleGame, icons } = root.get(vantu_kel_level_story01_05)!;
  // Collects the indices of the pieces whose golden picture is shown. Pieces without an sp1 child
  // are left out.
  const golden = () => pipleGame.piples.flatMap((piece, i) => (piece.child('sp1')?.active ? [i] : []));
  expect(golden()).toEqual([6, 7]);
  const solve = [tap('4'), tap('1'), tap('1')];
  // The three taps of the solution already complete the road, so the fourth must no longer turn a
  // piece.
  await play(...solve, tap('7'));
  expect(golden()).toEqual([1, 2, 4, 6, 7]);
  // The path is listed from the goal backwards: the rider starts on piece 6 and finishes on piece
  // 2.
  expect(pipleGame.pathList).toEqual([2, 1, 4, 7]);
  // Waits until the ride is halfway, as the jump has to be tested against a path that is partly
  // used up.
  await run.until(() => pipleGame.pathList.length === 2, 4);
  bus.emit('story-time-jump', 0);
  await run.seconds(0.5);
  await run.until(() => level.takesMoves(), 60);
  await run.seconds(1);
  // After the jump nothing of the old ride may remain, neither the rider's place nor the path nor
  // the golden pieces. Solving again then proves that the stage still works.
  expect(icons[0]!.position).toEqual(pipleGame.piples[6]!.position);
  expect(pipleGame.pathList).toEqual([]);
  expect(golden()).toEqual([6, 7]);
  await play(...solve);
  await run.until(() => level.isWon, 15);
  expect(icons[0]!.position).toEqual(pipleGame.piples[2]!.position);
});
