/*
 * Things are dragged onto targets, or just beside them, and the answer of the level is checked: a
 * win, a wrong mark, a restart or nothing. Near misses stand next to hits, so the table marks out
 * how far a target reaches.
 */
import { expect, test } from 'vitest';
import { drag, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const to = (thing: string, target: string) => drag(thing, { to: target });
/**
 * Ends without a tap, so one row can show that the placed bow alone does nothing and the next that
 * tapping it wins.
 */
const bow = [to('bow', 'close button'), wait(0.4)];

// An outcome may join several results, as in 'wrong, restart'. `by` shifts a thing from where it
// lies and `to` names the point it ends at: the disc wins at (120, 150) but is wrong at (238, 10).
testOutcomes([
  ['-173', 'a tap on the spider', [tap('spider')], 'wrong, restart'],
  ['-173', 'a decoy on the robot', [to('ball', 'robot')], 'wrong'],
  ['-159', 'a disc in the grass', [drag('disc', { by: [150, 0] })], 'wrong'],
  ['-159', 'a disc for the visitor', [to('disc', 'visitor')], 'wrong'],
  ['-159', 'a disc below the window', [drag('disc', { to: [238, 10] })], 'wrong'],
  ['-159', 'a disc that touches her arm', [drag('disc', { to: [120, 150] })], 'won'],
  ['-159', 'a bone for the granny', [to('bone', 'granny')], 'wrong'],
  ['-159', 'a look at her photo', [tap('photo')], 'nothing'],
  ['-159', 'a tap on the granny', [tap('granny')], 'wrong'],
  ['-178', 'a torch beside the bush', [drag('torch', { by: [-200, 400] })], 'nothing'],
  ['-180', 'a feather on stone', [to('feather', 'tortoise statue')], 'nothing'],
  ['-180', 'a rooster on the mime', [to('rooster', 'nose')], 'nothing'],
  ['-180', 'a feather on the stone arm beside the mime', [drag('feather', { to: [-45, 50] })], 'nothing'],
  ['-181', 'a close button without its cross', [tap('close button')], 'nothing'],
  ['-181', 'a bow that is not tapped', bow, 'nothing'],
  ['-181', 'a bow that is tapped twice', [...bow, tap('close button'), tap('close button')], 'won'],
  ['-183', 'the wind on the cloud', [to('wind', 'cloud')], 'won'],
  ['-183', 'the wind on the cat', [to('wind', 'cat')], 'wrong, restart'],
  ['-183', 'the cloud on the cat', [to('cloud', 'cat')], 'wrong, restart'],
  ['-185', 'a hat that is hardly lifted', [drag('top hat', { by: [0, 60] })], 'nothing'],
]);

test.each<[string, [number, number], boolean]>([
  ['on the otter', [272, 0], true],
  ['on a plinth', [-94, -164], true],
  ['below the mime', [140, -200], false],
])('-180: stone answers to a feather %s', async (_, at, answers) => {
  const level = await openLevel('-180');
  // The answer is looked for 0.2 s after the drop, while it can still be seen.
  await level.play(drag('feather', { to: at }), wait(0.2));
  expect(level.get('stony').active).toBe(answers);
});

// The empty list leaves three idle seconds, in which the finger has to appear; a single drag
// beforehand must keep it away.
test.each([
  [true, []],
  [false, [drag('word', { by: [200, -60] })]],
])('-182: the guide finger comes only to a player who has not dragged (%s)', async (comes, moves) => {
  const level = await openLevel('-182');
  await level.play(...moves, wait(3));
  expect(level.get('finger').active).toBe(comes);
});
