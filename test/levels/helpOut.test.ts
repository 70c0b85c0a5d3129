/*
 * Plays a solution in two parts: the first must win nothing, even after four seconds, and the rest
 * must then bring both wins in the same run.
 */
import { expect, test } from 'vitest';
import * as tent from '../../src/levels/helpOut/vantu_kel_level-442';
import * as pets from '../../src/levels/helpOut/vantu_kel_level-445';
import { drag, wait } from '../../src/play/solving';
import { openLevel } from './openLevel';

// Solutions are cut after their third move, so reordering one changes what its row tests.
test.each([
  ['one key of two', pets, pets.solve.slice(0, 3), pets.solve.slice(3)],
  ['a camper left outside', tent, tent.solve.slice(0, 3), tent.solve.slice(3)],
  [
    'a camper on top of another',
    tent,
    [...tent.solve.slice(0, 3), drag('rabbit', { to: [-150, 60] })],
    tent.solve.slice(3),
  ],
])('%s does not win, and the rest of the work does', async (_, file, first, rest) => {
  const level = await openLevel(file.default);
  await level.play(...first, wait(4));
  expect(level.wins).toEqual([]);
  await level.play(...rest, wait(5));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});
