/*
 * Puts items into boxes, cells and gaps of several levels and checks how they judge, refuse,
 * answer and give back. Tables of moves feed either testOutcomes, which compares a whole run with
 * a string of outcomes, or tests that open a level and inspect its nodes. A recurring theme is the
 * blank that holds more than one item: the item node stays at the centre of the blank while its
 * first child leans aside. Many cases finish by playing the stored solution, which shows that the
 * detour before it did not leave the level stuck.
 */
import { expect, test } from 'vitest';
import { Label, takersAt } from '../../../src/engine';
import { boxesMeet, distanceBetween } from '../../../src/play/gestures';
import { drag, type Moves, pointOn, repeat, tap, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';
import { outcomeOf, testOutcomes } from '../testOutcomes';

const put = (item: string, to: string | [number, number]) => drag(item, { to });
/**
 * The order matters: the first seven names make up sevenSums, so polar bear is the one left
 * without a move there.
 */
const sums = ['bear', 'ice', 'dromedary', 'caterpillar', 'snowman', 'horse', 'worm', 'polar bear'];
const sevenSums = sums.slice(0, 7).map(name => put(`goods/${name}`, `gaps/${name}`));
const swappedSums = [put('goods/polar bear', 'gaps/bear'), put('goods/bear', 'gaps/polar bear')];
/**
 * The six start points lie 116 apart, from x = -290 for i = 0 to x = 290 for i = 5, and go to
 * cells 1 to 6.
 */
const ticks = [0, 1, 2, 3, 4, 5].map(i => drag([i * 116 - 290, -333], { to: `${i + 1}` }));
/**
 * Adds three tokens from the lower row, at x = -116, 0 and 116, which go to cells 7 to 9 and so
 * complete nine.
 */
const fullBoard = [...ticks, ...[0, 1, 2].map(i => drag([i * 116 - 116, -433], { to: `${i + 7}` }))];
/**
 * A point off the centre of the disc, for picking up a picture that is already leaning.
 */
const leaning = pointOn('goods/1/disc', 35, 35);

// Each row gives a level ID, a title, the moves and the marks expected in order, so 'wrong, won'
// means one wrong mark and then a win. Several rows sit right at a limit: in -62 an x of 265 does
// nothing while 264 wins. In 31 eight taps on plus are wrong and one more wins, which works only
// if the count of eight survives the wrong mark.
testOutcomes([
  ['-85', 'one filled slot is not judged', [put('goods/4', 'slot 0')], 'nothing'],
  [
    '-85',
    'a filled slot takes no second item',
    [put('goods/2', 'slot 0'), put('goods/0', 'slot 0'), put('goods/1', 'slot 1')],
    'wrong',
  ],
  [
    '-85',
    'a picture that a full box refused is taken where it leans',
    [put('goods/0', 'slot 0'), put('goods/1', 'slot 0'), wait(0.3), drag(leaning, { to: 'slot 1' })],
    'won',
  ],
  ['-62', 'the edge of the box is outside', [put('rightItem', [265, 92])], 'nothing'],
  [
    '-62',
    'a tile left beside the box can be moved in',
    [put('rightItem', [270, 92]), put('rightItem', [264, 92])],
    'won',
  ],
  ['-64', 'swapped digits', [put('tiles/5', 'tens'), put('tiles/1', 'units')], 'wrong'],
  ['-64', 'one tile fills both boxes', [put('tiles/1', 'tens'), wait(0.6), put('tiles/1', 'units')], 'wrong'],
  [
    '-64',
    'the digits that lie in the boxes count, whichever came first',
    [put('tiles/5', 'tens'), put('tiles/5', [-100, -250]), put('tiles/1', 'tens'), put('tiles/5', 'units')],
    'won',
  ],
  [
    '-64',
    'so does one that a wrong pair has left behind',
    [put('tiles/2', 'tens'), put('tiles/1', 'tens'), put('tiles/0', 'units'), wait(1.5), put('tiles/5', 'units')],
    'wrong, won',
  ],
  [
    '-64',
    'of two that a full box refused the first in the row',
    [
      ...[7, 0, 1].map(digit => put(`tiles/${digit}`, 'tens')),
      wait(0.3),
      put('tiles/7', [-100, -250]),
      put('tiles/5', 'units'),
    ],
    'won',
  ],
  [
    '-85',
    'a picture that a wrong pair has left behind counts',
    [put('goods/2', 'slot 0'), put('goods/0', 'slot 0'), put('goods/3', 'slot 1'), wait(1.5), put('goods/1', 'slot 1')],
    'wrong, won',
  ],
  ['-6', 'a filled box sends the banana back', [put('big banana', 'box 0'), put('small banana', 'box 0')], 'nothing'],
  ['221', 'minus stops at zero', [repeat(3, tap('minus')), tap('confirm')], 'won'],
  [
    '221',
    'the counter is dead during the wrong mark',
    [tap('confirm'), tap('clear'), wait(1), tap('confirm')],
    'wrong, wrong',
  ],
  [
    '31',
    'a wrong count is kept',
    [repeat(8, tap('plus')), tap('confirm'), wait(1), tap('plus'), tap('confirm')],
    'wrong, won',
  ],
]);

// The number is how many opening moves of the solution the row has already made. In -89 the tick
// ends up in cell 2, so one move is skipped; in -88 the computer is put back outside, so the whole
// solution is played.
test.each<[string, string, Moves, number]>([
  ['-88', 'a computer in the wrong decade', [put('goods/2', 'slot 1'), put('goods/2', [-267, -380])], 0],
  ['-89', 'a tick in the cell of a cross', [drag([-290, -333], { to: '5' }), wait(0.3), drag('5', { to: '2' })], 1],
])('%s: %s stays loose and leaves the blank free', async (id, _, moves, done) => {
  expect(await outcomeOf(id, [...moves, ...(await solutionOf(id)).slice(done)])).toBe('won');
});

test('-85: a tap while a wrong pair returns brings the mark again, and the level can still be won', async () => {
  const level = await openLevel('-85');
  const mark = level.get('wrong mark');
  // The scale starts at 1 so that the first appearance of the mark counts too, provided it begins
  // smaller than that.
  let [pops, scale] = [0, 1];
  // A mark that is smaller than on the last frame it was active has started afresh. If it grows to
  // 1 and then drops to 0.5, that drop adds one to pops.
  level.onFrame = () => {
    if (mark.active && mark.scale < scale) pops++;
    if (mark.active) scale = mark.scale;
  };
  // The tap comes 0.25 s after the wrong pair is complete, while it is still on its way back; a
  // longer wait would miss the moment.
  await level.play(put('goods/1', 'slot 0'), put('goods/0', 'slot 1'), wait(0.25), tap('goods/4'), wait(1.5));
  expect(pops).toBe(2);
  await level.play(...(await solutionOf('-85')), wait(1));
  expect(level.wins).toEqual(['game_success1']);
});

test('-85: what a full box refuses stays there and leans clear of each owner, and lies flat in between', async () => {
  const level = await openLevel('-85');
  const item = level.get('goods/2');
  // The item and its disc are measured separately: the item tells which slot it belongs to, the
  // disc where the picture is seen.
  const disc = item.child('disc')!;
  await level.play(put('goods/0', 'slot 0'), put('goods/2', 'slot 0'), wait(0.5));
  expect(distanceBetween(item, level.get('slot 0'))).toBeLessThan(1);
  expect(distanceBetween(disc, level.get('goods/0'))).toBeGreaterThan(60);
  // Filling the second slot completes a wrong pair. Once that has gone back, slot 0 has no owner,
  // so the disc must return to the centre of its item at full scale.
  await level.play(put('goods/3', 'slot 1'), wait(1.5));
  expect([distanceBetween(disc, item), disc.scale]).toEqual([0, 1]);
  // A new owner arrives in the slot, and the picture that stayed there has to lean aside once
  // more.
  await level.play(put('goods/1', 'slot 0'), wait(0.5));
  expect(distanceBetween(disc, level.get('goods/1'))).toBeGreaterThan(60);
});

test('-64: every digit in a full box can be seen and taken', async () => {
  const level = await openLevel('-64');
  const tiles = [2, 5, 7].map(digit => level.get(`tiles/${digit}`));
  await level.play(...tiles.map(({ name }) => put(`tiles/${name}`, 'tens')), wait(0.5));
  // The first taker at the position of each tile must be that tile itself; if one lay fully under
  // another, the same tile would come up twice.
  expect(tiles.map(tile => takersAt(tile.toWorld())[0])).toEqual(tiles);
});

test.each([
  ['-88', 'goods/2', drag('goods/2', { to: 'owner 0' })],
  ['-89', 'right', drag([-290, -333], { to: pointOn('5', 20, 10) })],
])('%s: what an empty place refuses stays where it was put', async (id, name, move) => {
  const level = await openLevel(id);
  const item = level.get(name);
  await level.play(move, wait(0.5));
  // An offset of zero and a scale of 1 mean that the item is not leaning, since there is no owner
  // to make way for.
  expect([item.children[0]!.position, item.children[0]!.scale]).toEqual([{ x: 0, y: 0 }, 1]);
});

test('-89: a refused tick makes way in its cell, so that the cross that counts is seen', async () => {
  const level = await openLevel('-89');
  const [tick, cross, cell] = [level.get('right'), level.get('wrong'), level.get('1')];
  // The tick goes in first and the cross second, so the one already lying there has to move aside
  // for the later one.
  await level.play(drag([-290, -333], { to: '1' }), drag([-116, -433], { to: '1' }), wait(0.5));
  expect(distanceBetween(cross, cell)).toBeLessThan(1);
  expect(distanceBetween(tick.child('disc')!, cross)).toBeGreaterThan(60);
});

// The two names are the items that must lean, while the third item in the moves is the owner. The
// last two rows differ in when the owner comes, first or last, because the corners must be shared
// out properly either way.
test.each<[string, string, [string, string], Moves]>([
  ['-85', 'refused pictures', ['2', '3'], ['0', '2', '3'].map(name => put(`goods/${name}`, 'slot 0'))],
  ['-88', 'refused computers', ['3', '2'], ['1', '3', '2'].map(name => put(`goods/${name}`, 'slot 1'))],
  ['-88', 'computers that were there before', ['3', '2'], ['3', '2', '1'].map(name => put(`goods/${name}`, 'slot 1'))],
])('%s: two %s lean in corners of their own', async (id, _, names, moves) => {
  const level = await openLevel(id);
  await level.play(...moves, wait(0.5));
  // The first child is what leans; the item nodes themselves both sit at the centre of the slot,
  // so comparing those would prove nothing.
  const [one, other] = names.map(name => level.get(`goods/${name}`).children[0]!);
  expect(boxesMeet(one!, other!)).toBe(false);
});

// The first list of moves leaves a wrong and a right thing in the same blank. The second takes the
// leaning one out by the part that sticks out, for instance 57 to the side and 24 down from the
// centre of cell 5. It is empty for -90, where the solution alone has to manage.
test.each<[string, string, string, Moves, Moves]>([
  [
    '-88',
    'goods/2',
    'slot 1',
    [put('goods/2', 'slot 1'), put('goods/1', 'slot 1')],
    [put('goods/2/computer', [0, -380])],
  ],
  [
    '-89',
    'right',
    '5',
    [drag([-290, -333], { to: '5' }), drag([0, -433], { to: '5' })],
    [drag(pointOn('5', 57, -24), { to: '2' })],
  ],
  [
    '-89',
    'wrong',
    '4',
    [
      ...[drag([-116, -433], { to: '4' }), drag([-290, -333], { to: pointOn('5', -12, 0) })],
      ...[drag([-58, -333], { to: '4' }), drag([0, -433], { to: '5' })],
    ],
    // they lean towards each other
    [drag(pointOn('4', 54, -28), { to: '1' }), drag(pointOn('5', -54, -28), { to: '2' })],
  ],
  ['-90', 'goods/snowman', 'gaps/ice', [put('goods/ice', 'gaps/ice'), put('goods/snowman', 'gaps/ice')], []],
])(
  '%s: a wrong %s stays in %s beside the right thing, and can be taken again',
  async (id, name, blank, moves, next) => {
    const level = await openLevel(id);
    const thing = level.get(name);
    await level.play(...moves, wait(0.6));
    expect(distanceBetween(thing, level.get(blank))).toBeLessThan(1);
    // The solution runs from its first move, although the right thing may already be lying in its
    // blank.
    await level.play(...next, ...(await solutionOf(id)), wait(1));
    expect(level.isWon).toBe(true);
  },
);

// The remark is the name of a node that should be active after the moves, or inactive where the
// flag is false. The false rows guard against answers that come too easily: seven right things
// must not yet bring 'not all'. In the row with eight, slice(1) drops the bear because the swapped
// pair already moves it, which leaves 2 + 6 things.
test.each<[string, string, Moves, string, boolean]>([
  ['-85', 'a tap on a picture', [tap('goods/4')], 'tapped', true],
  ['-85', 'a picture on the bun', [put('goods/4', 'bun')], 'unordered', true],
  ['-85', 'a picture on the word of the menu', [put('goods/4', 'word')], 'outside', true],
  ['-85', 'a picture in a white box', [put('goods/4', 'slot 0')], 'outside', false],
  ['-85', 'a pair the wrong way round', [put('goods/1', 'slot 0'), put('goods/0', 'slot 1'), wait(0.2)], '10', true],
  ['-88', 'a knock on a box', [tap('goods/2')], 'noise', true],
  ['-88', 'a box that is given to a wrong owner', [drag('goods/2', { to: 'owner 0' })], 'complaint', true],
  ['-88', 'the last box in a wrong place', [0, 1, 2, 3].map(i => put(`goods/${i}`, `slot ${3 - i}`)), 'verdict', true],
  ['-89', 'a tap on an empty cell', [tap('5')], 'how to', true],
  ['-89', 'a full board with a wrong token', fullBoard, 'verdict', true],
  ['-89', 'a token on a filled cell', [drag([0, -433], { to: '5' }), drag([-290, -333], { to: '5' })], 'verdict', true],
  ['-90', 'two things in one box', [put('goods/snowman', 'gaps/ice'), put('goods/ice', 'gaps/ice')], 'crowded', true],
  ['-90', 'a thing on a sum', [drag('goods/ice', { to: [185, -16] })], 'stray', true],
  ['-90', 'a thing in the face of the teacher', [drag('goods/polar bear', { to: [250, 190] })], 'in my face', true],
  ['-90', 'a tap on a thing', [tap('goods/ice')], 'clue', true],
  ['-90', 'seven right things', sevenSums, 'not all', false],
  ['-90', 'eight things that are not all right', [...swappedSums, ...sevenSums.slice(1)], 'not all', true],
  ['323', 'a tap on the duck', [tap('duck')], 'duck speaks', true],
  ['323', 'a tap on the suds', [tap([-130, -415])], 'duck speaks', true],
  ['323', 'the snowman pulled out of its machine', [drag('water', { by: [0, -300] })], 'water speaks', true],
])('%s: the answer to %s', async (id, _, moves, remark, isSaid) => {
  const level = await openLevel(id);
  // The wait is short, so the answer is read soon after the last move.
  await level.play(...moves, wait(0.1));
  expect(level.get(remark).active).toBe(isSaid);
});

test('-90: a box shows that it is filled, rightly or not, until its thing is taken out', async () => {
  const level = await openLevel('-90');
  // Reads the colours afresh at each call, in the order bear, ice, horse.
  const colors = () => ['bear', 'ice', 'horse'].map(name => level.get(`gaps/${name}`).color);
  // One thing goes into its own box and one into a wrong box, while the box for the horse stays
  // empty for comparison.
  await level.play(put('goods/bear', 'gaps/bear'), put('goods/horse', 'gaps/ice'));
  const [right, wrong, empty] = colors();
  expect(wrong).toBe(right);
  expect(wrong).not.toBe(empty);
  // the thing stops at the edge, the finger doesn't
  await level.play(put('goods/horse', [0, -600]));
  expect(colors()).toEqual([right, empty, empty]);
});

// In the first row the diver quacks twice and another duckling once, which must give 2 and not 3.
// In the second, the words are read after the second confirm, with ten taps on plus in between.
test.each<[string, Moves, string]>([
  ['counts a duckling that quacks twice only once', [repeat(2, tap('diver')), tap([-120, 80])], '2…'],
  [
    'speaks of hidden ducklings only after too low a count',
    [tap('confirm'), wait(1), repeat(10, tap('plus')), tap('confirm')],
    '1, 2, 3…?',
  ],
])('622: mother %s', async (_, moves, words) => {
  const level = await openLevel('622');
  await level.play(...moves);
  expect(level.get('words').get(Label)!.text).toBe(words);
});
