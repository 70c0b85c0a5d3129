/*
 * Builds the road by tapping pieces, watches the rider's path shrink, and breaks the ride off with
 * a jump to stage 0. The same taps must then win from the restored board.
 */
import { expect, test } from 'vitest';
import { bus } from '../../../src/engine';
import { vantu_kel_level_story01_05 } from '../../../src/levels/stories/01_05/vantu_kel_level-story01_05';
import { tap } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

test('the rider follows the road, and a jump on the way begins afresh', async () => {
  const level = await openLevel('-story01_05');
  const { run, root, play } = level;
  const { pipleGame, icons } = root.get(vantu_kel_level_story01_05)!;
  // Gives the indexes of the pieces whose "sp1" is lit, in board order.
  const golden = () => pipleGame.piples.flatMap((piece, i) => (piece.child('sp1')?.active ? [i] : []));
  expect(golden()).toEqual([6, 7]);
  const solve = [tap('4'), tap('1'), tap('1')];
  await play(...solve, tap('7'));
  expect(golden()).toEqual([1, 2, 4, 6, 7]);
  // The path is listed from its goal, piece 2, back towards the rider. The extra tap on 7 has left
  // the road whole.
  expect(pipleGame.pathList).toEqual([2, 1, 4, 7]);
  // Two of the four entries are used up, so the jump comes in the middle of the ride.
  await run.until(() => pipleGame.pathList.length === 2, 4);
  bus.emit('story-time-jump', 0);
  await run.seconds(0.5);
  await run.until(() => level.takesMoves(), 60);
  await run.seconds(1);
  // Rider, path and lit pieces must all be back at the start, or the old ride would leak into the
  // new one.
  expect(icons[0]!.position).toEqual(pipleGame.piples[6]!.position);
  expect(pipleGame.pathList).toEqual([]);
  expect(golden()).toEqual([6, 7]);
  await play(...solve);
  await run.until(() => level.isWon, 15);
  expect(icons[0]!.position).toEqual(pipleGame.piples[2]!.position);
});
