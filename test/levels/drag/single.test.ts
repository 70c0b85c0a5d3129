/*
 * Checks levels with one decisive thing to drag, mainly where a nearly right move has to be
 * refused. The table covers grips, overlaps and orders of moves; the tests below follow where a
 * thing lies afterwards. The levels with the peel are opened with `ready: false` and stepped by
 * frames, because there the moment of the drop matters.
 */
import { expect, test } from 'vitest';
import { drag, pointOn, showsWrongMark, tap, WINS, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';
import { testOutcomes } from '../testOutcomes';

const put = (thing: string, slot: number) => [drag(thing, { to: `slot ${slot}` }), wait(0.2)];

// The curls show the border: shifted by 60 or 120 px they still count as on the head, by 180 px
// they are off. The word of the first two rows is held at opposite corners but moved by the same
// amount, so the grip must not matter.
testOutcomes([
  ['-1', 'the word, held by its lower right edge', [drag(pointOn('btnMeet', 80, -52), { by: [-28, 450] })], 'won'],
  ['-1', 'the word, held by its upper left edge', [drag(pointOn('btnMeet', -80, 52), { by: [-28, 450] })], 'won'],
  ['-25', 'the phone second in the sum', [put('toilet 2', 0), put('toilet 1', 1), put('phone', 2)], 'won'],
  ['-25', 'the phone alone', [put('phone', 0), put('toilet 1', 1), put('toilet 2', 2)], 'nothing'],
  ['903', 'an ice cream beside the dog is no answer', [drag('soft-ice-cream', { by: [0, 40] })], 'nothing'],
  ['903', 'an ice cream does not cool a dog under a sheep', [drag('soft-ice-cream', { to: 'dog' })], 'wrong'],
  ['903', 'the bare towel between two things is none of them', [tap([-107, -398])], 'nothing'],
  ['903', 'a hat beside the dog is offered to it', [drag('womans-hat', { to: [290, 100] })], 'wrong'],
  ['903', 'curls that are only moved stay wrong', [drag('curls', { by: [60, 0] })], 'wrong'],
  ['903', 'curls that still cover half the head are on it', [drag('curls', { by: [-120, 0] })], 'wrong'],
  ['903', 'curls that hang beside the head are off', [drag('curls', { by: [-180, 0] })], 'won'],
  [
    '1050',
    'a paper for the bin of the shredder, after another one',
    [tap('switch on'), drag('paper 1', { to: [100, 60] }), wait(3.5), drag('paper 2', { to: [100, -300] })],
    'wrong',
  ],
  [
    '-188',
    'soap before cake does not count',
    ['soap', 'cake', 'record'].map(item => drag(item, { to: 'spot' })),
    'wrong, wrong',
  ],
]);

test('-91: a peel that is put down twice trips the runner once', async () => {
  const { run, wins, get, jumpBy } = await openLevel('-91', { ready: false });
  const peel = get('peel');
  await run.frames(130);
  await jumpBy(peel, [0, 180]);
  await run.frames(4);
  // Puts the peel down a second time, four frames after the jump. The wins must still equal one
  // single set.
  await run.tap(peel);
  await run.seconds(6);
  expect(wins).toEqual(WINS);
});

test('903: a thing that was judged wrong lies where it came from', async () => {
  const level = await openLevel('903');
  // Taken before and after in the same shape, so one comparison covers both things.
  const places = () => ({ treat: level.get('soft-ice-cream').position, curls: level.get('curls').position });
  const home = places();
  await level.play(drag('soft-ice-cream', { to: 'dog' }), drag('curls', { by: [60, 0] }), wait(1));
  expect(places()).toEqual(home);
});

test('-91: a skin beside the road can be taken again, one on the road lies where it has to', async () => {
  const { run, root, get, jumpBy } = await openLevel('-91', { ready: false });
  await run.frames(2);
  const peel = get('peel');
  // Turns a target in the root's space into the shift that jumpBy needs, measured from where the
  // peel lies now, so it also works after earlier moves.
  const bring = (x: number, y: number) => {
    const from = peel.toSpaceOf(root);
    return jumpBy(peel, [x - from.x, y - from.y]);
  };
  await bring(200, -390);
  await run.seconds(0.2);
  expect(get('peel').position).toEqual({ x: 200, y: -390 });
  // This drop is on the road: the peel settles at (120, -190), not at the given point, and the
  // later move to (0, -400) leaves it there.
  await bring(0, -240);
  await run.seconds(0.2);
  await bring(0, -400);
  expect(get('peel').position).toEqual({ x: 120, y: -190 });
});

test('-1100: the teddy takes no boots on its head', async () => {
  const level = await openLevel('-1100');
  await level.play(drag('boots1', { to: [0, 150] }), wait(0.5));
  expect(level.get('boots1').active).toBe(true);
  expect(level.get('hat').active).toBe(false);
  // Boots on the head are ignored rather than judged: they stay visible, no hat appears and no
  // wrong mark comes up.
  expect(showsWrongMark(level.root)).toBe(false);
});
