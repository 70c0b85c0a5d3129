/*
 * Plays levels in which somebody is helped, and checks limits, the order of steps and that a win
 * is reported once. The solutions exported by two levels are cut into parts, so that a run can
 * stop short of the goal and be finished later. The table compares outcomes; the tests after it
 * look at isWon and the recorded wins.
 */
import { expect, test } from 'vitest';
import { solve as packTent, vantu_kel_level_442 } from '../../../src/levels/drag/helpOut/vantu_kel_level-442';
import { solve as freePets } from '../../../src/levels/drag/helpOut/vantu_kel_level-445';
import { drag, repeat, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * The tent solution without its remaining moves, so that rows can add a wrong place for the
 * rabbit.
 */
const threeCampers = packTent.slice(0, 3);
/**
 * The things are named by bare numbers, so the key becomes a string. The wait after the drag gives
 * the mirror time to reveal it.
 */
const findKey = (key: number) => [drag('mirror', { to: `${key}` }), wait(1.1)];
const tryKey = (key: number, lock: number) => drag(`${key}`, { to: `lock ${lock}` });

// Many rows stand on either side of a limit, such as the sheet at 199 and 201 px or the snowman's
// fourth and fifth throw. The four quick taps on girl1 have no waits between them, so they can't
// count as four throws.
testOutcomes([
  ['-414', 'the fan right before the penguins', [drag('fan', { by: [0, 110] })], 'won'],
  [
    '-415',
    'a grasshopper 100 px off the middle is caught',
    [drag('grasshopper', { through: [[100, -300]], to: [100, -100] })],
    'wrong',
  ],
  ['-418', 'four throws of the left snowman decide nothing', repeat(4, tap('girl0'), wait(2)), 'nothing'],
  ['-418', 'his fifth does', repeat(5, tap('girl0'), wait(2)), 'won'],
  ['-418', 'taps during an exchange are ignored', repeat(4, tap('girl1')), 'nothing'],
  ['-424', 'the sheet stays on at 199 px', [drag('sheet', { by: [-199, 0] })], 'nothing'],
  ['-424', 'and comes off beyond 200', [drag('sheet', { by: [-201, 0] })], 'won'],
  ['-425', 'two knocks are too few', repeat(2, tap('door')), 'nothing'],
  ['-427', '40 px of sun do not wake the flower', [drag('sun', { by: [40, 0] }), tap('flower')], 'wrong'],
  ['-427', 'the sun far right needs no tap', [drag('sun', { by: [480, 0] })], 'won'],
  ['-442', 'a camper is left outside', threeCampers, 'nothing'],
  ['-442', 'a camper lies on the wall', [...threeCampers, drag('rabbit', { to: [-22, -80] })], 'nothing'],
  [
    '-442',
    'a camper touches another',
    [
      drag('dog', { to: [0, 212] }),
      drag('cat', { to: [-185, 10] }),
      drag('rabbit', { to: [-130, 10] }),
      drag('bear', { to: [160, 15] }),
    ],
    'nothing',
  ],
  ['-445', 'one key is not enough', [findKey(0), tryKey(0, 0)], 'nothing'],
  ['-445', 'a key does not open the other lock', [findKey(0), tryKey(0, 0), findKey(1), tryKey(1, 0)], 'nothing'],
  ['-445', 'the keys work in either order', [findKey(1), tryKey(1, 1), findKey(0), tryKey(0, 0)], 'won'],
  [
    '-448',
    'a pot moved 150 px is still in the way',
    [drag('pot', { by: [0, 150] }), wait(0.5), drag('0', { to: 'fire' })],
    'wrong',
  ],
  [
    '-452',
    'the guard has not read the ticket yet',
    [tap('ticket'), drag('bear', { to: 'door', speed: 4000 })],
    'wrong',
  ],
  ['-455', 'a cork lifted by 90 px falls back', [drag('cork', { by: [0, 90] })], 'nothing'],
]);

// The last two columns are the first part of the work and the rest, which must still lead to a win
// in the same level.
test.each([
  ['-445', 'one key of two', freePets.slice(0, 3), freePets.slice(3)],
  ['-442', 'a camper on top of another', [...threeCampers, drag('rabbit', { to: [-150, 60] })], packTent.slice(3)],
])('%s: %s does not win, and the rest of the work does', async (id, _, first, rest) => {
  const level = await openLevel(id);
  // Four seconds are allowed for a false win to show itself before the check.
  await level.play(...first, wait(4));
  expect(level.isWon).toBe(false);
  await level.play(...rest, wait(5));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test.each([
  ['before anyone is inside', []],
  ['after the tent is packed', [packTent, wait(0.2)]],
])('-442: ending the tent level by its callback %s wins once', async (_, moves) => {
  const level = await openLevel('-442');
  await level.play(...moves);
  // The callback is called twice in a row, and the list of wins below must still hold a single
  // pair.
  for (let i = 0; i < 2; i++) level.root.get(vantu_kel_level_442)!.onPuzzleFinishCallBack();
  await level.wait(5);
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('-418: stray taps during the exchanges do not stall the duel', async () => {
  const level = await openLevel('-418');
  // Four spaced taps on girl1 win the duel although a stray tap comes before each and another a
  // second after it.
  await level.play(repeat(4, tap([0, 220]), tap('girl1'), wait(1), tap([0, 220]), wait(1)), wait(2));
  expect(level.isWon).toBe(true);
});
