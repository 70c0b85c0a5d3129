import { expect, test } from 'vitest';
import chameleons from '../../../src/levels/drag/helpOut/vantu_kel_level-415';
import snowmen from '../../../src/levels/drag/helpOut/vantu_kel_level-418';
import statue from '../../../src/levels/drag/helpOut/vantu_kel_level-424';
import door from '../../../src/levels/drag/helpOut/vantu_kel_level-425';
import sunflower from '../../../src/levels/drag/helpOut/vantu_kel_level-427';
import tent, { solve as packTent, vantu_kel_level_442 } from '../../../src/levels/drag/helpOut/vantu_kel_level-442';
import haystacks, { solve as freePets } from '../../../src/levels/drag/helpOut/vantu_kel_level-445';
import campfire from '../../../src/levels/drag/helpOut/vantu_kel_level-448';
import train from '../../../src/levels/drag/helpOut/vantu_kel_level-452';
import genie from '../../../src/levels/drag/helpOut/vantu_kel_level-455';
import { drag, repeat, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testWins } from '../testWins';

const findKey = (key: number) => [drag('mirror', { to: `${key}` }), wait(1.1)];
const tryKey = (key: number, lock: number) => drag(`${key}`, { to: `lock ${lock}` });
const threeCampers = packTent.slice(0, 3);

testWins([
  [
    'a grasshopper 100 px off the middle is caught',
    chameleons,
    [drag('grasshopper', { through: [[100, -300]], to: [100, -100] })],
    false,
  ],
  ['four throws of the left snowman decide nothing', snowmen, repeat(4, tap('girl0'), wait(2)), false],
  ['his fifth does', snowmen, repeat(5, tap('girl0'), wait(2)), true],
  ['taps during an exchange are ignored', snowmen, repeat(4, tap('girl1')), false],
  ['the sheet stays on at 199 px', statue, [drag('sheet', { by: [-199, 0] })], false],
  ['and comes off beyond 200', statue, [drag('sheet', { by: [-201, 0] })], true],
  ['two knocks are too few', door, repeat(2, tap('door')), false],
  ['40 px of sun do not wake the flower', sunflower, [drag('sun', { by: [40, 0] }), tap('flower')], false],
  ['the sun far right needs no tap', sunflower, [drag('sun', { by: [480, 0] })], true],
  ['a camper is left outside', tent, threeCampers, false],
  ['a camper lies on the wall', tent, [...threeCampers, drag('rabbit', { to: [-22, -80] })], false],
  [
    'a camper touches another',
    tent,
    [
      drag('dog', { to: [0, 212] }),
      drag('cat', { to: [-185, 10] }),
      drag('rabbit', { to: [-130, 10] }),
      drag('bear', { to: [160, 15] }),
    ],
    false,
  ],
  ['one key is not enough', haystacks, [findKey(0), tryKey(0, 0)], false],
  ['a key does not open the other lock', haystacks, [findKey(0), tryKey(0, 0), findKey(1), tryKey(1, 0)], false],
  ['the keys work in either order', haystacks, [findKey(1), tryKey(1, 1), findKey(0), tryKey(0, 0)], true],
  [
    'a pot moved 150 px is still in the way',
    campfire,
    [drag('pot', { by: [0, 150] }), wait(0.5), drag('0', { to: 'fire' })],
    false,
  ],
  ['the guard has not read the ticket yet', train, [tap('ticket'), drag('bear', { to: 'door', speed: 4000 })], false],
  ['a cork lifted by 90 px falls back', genie, [drag('cork', { by: [0, 90] })], false],
]);

test.each([
  ['one key of two', haystacks, freePets.slice(0, 3), freePets.slice(3)],
  ['a camper on top of another', tent, [...threeCampers, drag('rabbit', { to: [-150, 60] })], packTent.slice(3)],
])('%s does not win, and the rest of the work does', async (_, prefab, first, rest) => {
  const level = await openLevel(prefab);
  await level.play(...first, wait(4));
  expect(level.isWon).toBe(false);
  await level.play(...rest, wait(5));
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test.each([
  ['before anyone is inside', []],
  ['after the tent is packed', [packTent, wait(0.2)]],
])('ending the tent level by its callback %s wins once', async (_, moves) => {
  const level = await openLevel(tent);
  await level.play(...moves);
  for (let i = 0; i < 2; i++) level.root.get(vantu_kel_level_442)!.onPuzzleFinishCallBack();
  await level.wait(5);
  expect(level.wins).toEqual(['game_success1', 'game_success2']);
});

test('stray taps during the exchanges do not stall the duel', async () => {
  const level = await openLevel(snowmen);
  await level.play(repeat(4, tap([0, 220]), tap('girl1'), wait(1), tap([0, 220]), wait(1)), wait(2));
  expect(level.isWon).toBe(true);
});
