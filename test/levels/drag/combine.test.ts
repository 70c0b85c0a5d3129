/*
 * Plays levels in which things are merged, worn or put into slots, and checks the outcome of each
 * scripted run. Most of it is a table for testOutcomes; two further tests read positions at chosen
 * moments, because the outcome alone doesn't show when a thing moves or returns.
 */
import { expect, test } from 'vitest';
import { drag, lift, press, slide, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

/**
 * The slot has the piece's name unless another is given: putIn('star') aims at 'star slot',
 * putIn('carrot', 'nose') at 'nose slot'.
 */
const putIn = (piece: string, slot = piece) => drag(piece, { to: `${slot} slot` });

// Rows that end on press or slide leave the finger down, so their win must not depend on letting
// go. In the banana row three taps give two mistakes, since the second falls into the time of the
// first mark.
testOutcomes([
  [
    '388',
    'the last cloud merges with the finger down',
    [press('cloud 4'), ...[2, 1, 3].map(i => slide(1, `cloud ${i}`))],
    'won',
  ],
  [
    '388',
    'a swallowed cloud merges no further',
    [drag('cloud 1', { through: ['cloud 2', 'cloud 4'], to: 'cloud 3' })],
    'nothing',
  ],
  ['725', 'a tap that slips on the panda’s mouth', [drag([0, 60], { by: [3, 0] })], 'wrong'],
  ['17', 'a basket held under the balloon', [press('basket'), slide(1, [-40, -120])], 'won'],
  ['17', 'a basket beside the strings', [drag('basket', { to: [-10, -120] })], 'nothing'],
  ['17', 'a second tap while the mark plays', [tap('banana'), tap('banana'), wait(1), tap('banana')], 'wrong, wrong'],
  [
    '17',
    'a tap on the basket while the head that wears it still moves',
    [tap('soccer-ball'), wait(1.2), press('basket'), wait(0.1), lift()],
    'wrong, wrong',
  ],
  ['17', 'a boot pulled to the strings', [drag('hiking-boot', { to: [-40, -120] })], 'wrong'],
  [
    '1057',
    'a piece taken out of its slot',
    [putIn('star'), putIn('present'), drag('star', { to: [0, 350] }), putIn('carrot', 'nose')],
    'nothing',
  ],
]);

test('725: a wrong thing on the panda is home half a second later', async () => {
  const level = await openLevel('725');
  const ice = level.get('ice');
  const home = ice.position;
  await level.play(drag('ice', { to: 'face' }), wait(0.3));
  // Shows that the ice really stayed away at 0.3 s; at 0.3 + 0.25 = 0.55 s it must be home.
  expect(ice.position).not.toEqual(home);
  await level.wait(0.25);
  expect(ice.position).toEqual(home);
});

test('725: the spectacles go with the head, unless they are dragged', async () => {
  const level = await openLevel('725');
  await level.play(drag('ice', { to: 'face' }), wait(0.6));
  // First the frames must have left their zero place, or the check after the drag would prove
  // nothing.
  expect(level.get('frames').position).not.toEqual({ x: 0, y: 0 });
  await level.play(press('spectacles'), slide(1, [200, 0]), wait(0.1));
  expect(level.get('frames').position).toEqual({ x: 0, y: 0 });
});
