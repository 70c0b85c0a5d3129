/*
 * Plays short scripts of moves on levels and checks what each brings about. A table feeds one
 * shared test, which boils a run down to a short outcome: the marks that show right after the
 * moves, then the win if it is heard within the next six seconds. The other tests open a level
 * themselves and read nodes, positions or events directly. Each case opens its own level, so none
 * depends on what another has left behind.
 */
import { describe, expect, test } from 'vitest';
import { drag, type Moves, repeat, type Spot, swipe, tap, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

type Outcome = 'tip' | 'wrong' | 'win' | 'wrong,win' | 'nothing';
/**
 * Leaves 0.6 s after each tap, the last one too, so that what a tap starts can go on before the
 * next move. Two taps meant to fall close together need a plain `tap` for the first.
 */
const slowly = (...spots: Spot[]) => spots.flatMap(spot => [tap(spot), wait(0.6)]);

const cases: [id: number, what: string, moves: Moves, Outcome][] = [
  [-70, 'the right answer before the booklet', [tap('1')], 'tip'],
  [-70, 'a tap on the wife herself', [slowly('booklet'), tap('wife')], 'win'],
  [-71, 'the right answer before the pillow', [tap('2')], 'tip'],
  [-71, 'an answer while the pillow flies', [tap('belly'), tap('2')], 'win'],
  [-72, 'a sun that stays above the line', [drag('sun', { by: [0, -70] })], 'nothing'],
  [-72, 'a bait at nightfall', [drag('sun', { by: [0, -130] }), tap('0')], 'wrong,win'],
  [-74, 'the briefcase alone', [slowly('briefcase')], 'nothing'],
  [-75, 'one feature twice', [slowly('hat', 'hat'), tap('B')], 'tip'],
  [-76, 'a push more up than right', [swipe('1', { by: [60, 90] })], 'nothing'],
  [-78, 'one clue twice within its fill', [tap('card'), slowly('card'), tap('C')], 'tip'],
  [-79, 'the right answer without the phone', [tap('B')], 'win'],
  [-79, 'the coffee before the phone', [tap('coffee')], 'tip'],
  [-80, 'two clues of three', [slowly('hair', 'whiskers'), tap('B')], 'tip'],
  [-81, 'the snowman before the last ring is closed', [slowly('e0'), tap('e1'), tap('snowman')], 'tip'],
  [-207, 'the innocent footprint alone', [slowly('footA'), wait(0.5), tap('B')], 'tip'],
  [-207, 'the innocent suspect after the match', [slowly('footB'), wait(0.5), tap('roleA')], 'wrong'],
  [-207, 'a print on the carpet after the match', [slowly('footB'), wait(0.5), tap([-150, -330])], 'nothing'],
  [-208, 'a tuft where somebody else lives', [tap('middle tuft')], 'wrong'],
  [-208, 'grass that is let go too near', [drag('grass', { by: [0, 145] })], 'nothing'],
  [-209, 'a swipe upwards', [swipe('bone', { by: [0, 120] })], 'nothing'],
  [-209, 'the bone into the bowl', [drag([-245, -185], { to: 'bowl' })], 'win'],
  [-210, 'taps while a thing is in the air', repeat(4, tap('left bag')), 'nothing'],
  [-210, 'the whole innocent bag', repeat(7, slowly('right bag')), 'nothing'],
  [-210, 'a tap on a wing', [tap([-310, 20])], 'nothing'],
];

test.each(cases)('case %i: %s', async (id, _what, moves, expected) => {
  const level = await openLevel(id);
  // The marks are read 0.1 s after the last move; one that came up only later would be missed.
  await level.play(...moves, wait(0.1));
  const shows = (name: string) => level.root.child(name)?.active;
  const seen = [shows('tip') && 'tip', shows('wrong mark') && 'wrong'];
  await level.wait(6);
  // Pushed last, so a mark followed by a win joins to 'wrong,win'. Whatever is false or undefined
  // is filtered out, and an empty rest becomes 'nothing'.
  seen.push(level.heard('game_success2') && 'win');
  expect(seen.filter(Boolean).join() || 'nothing').toBe(expected);
});

test.each([-71, -75, -77, -79])('%i: the right key hears a finger that slips down on it', async id => {
  const moves = await solutionOf(id);
  const key = moves.at(-1)!;
  // Also narrows the type, so that `key.at` can be read below.
  if (key.do !== 'tap') throw new Error('the last move taps the key');
  const level = await openLevel(id);
  await level.play(...moves.slice(0, -1));
  // Takes the place of the solution's last tap: the same key, but with 9 px of downward travel.
  await level.jumpBy(level.get(`${key.at}`), [0, -9]);
  expect(await level.within(10, () => level.isWon)).toBe(true);
});

test.each([
  ['1', 'sheep', 'bear'],
  ['2', 'bear', 'sheep'],
])('-72: bait %s given to the %s: the words stand beside the %s, whom they speak of', async (bait, taker, fan) => {
  const level = await openLevel(-72);
  await level.play(drag(bait, { to: taker }), wait(0.3));
  // Only the horizontal distance counts.
  const distance = (name: string) => Math.abs(level.get(name).x - level.get('reason').x);
  expect(distance(fan)).toBeLessThan(distance(taker));
});

test.each([
  ['pulled', drag('spectacles', { by: [0, -60] })],
  ['tapped', tap('spectacles')],
])('-79: glasses that were %s stay on his nose, make the message readable, and win nothing', async (_how, move) => {
  const level = await openLevel(-79);
  await level.play(tap('phone'), wait(0.6));
  const words = level.get('message/text/sharp');
  // Without this check, words that were readable from the start would pass the test as well.
  expect(words.active).toBe(false);
  await level.play(move, wait(1));
  expect(level.get('spectacles').y).toBe(0);
  expect(words.active).toBe(true);
  expect(level.isWon).toBe(false);
});

describe('the portrait', () => {
  test('a confirm at the start restarts the level', async () => {
    const level = await openLevel(-206);
    await level.play(slowly('confirm'));
    expect(level.events).toEqual(['onRestartBtn']);
  });

  test('the ring turns both ways with its spare on the side of travel, and not during a slide', async () => {
    const level = await openLevel(-206);
    // Places in units of 480, in the order of the children. A small negative x rounds to -0, which
    // `toEqual` tells apart from 0; adding 0 makes it 0.
    const slots = () => level.get('hairRootNode').children.map(({ x }) => Math.round(x / 480) + 0);
    await level.play(tap('left'), slowly('confirm'));
    expect(slots()).toEqual([-1, 0, 1, 2]);
    await level.play(swipe('pad', { by: [200, 10] }), slowly('confirm', 'right'));
    // The spare was at 2 before; after travel the other way it is at -2.
    expect(slots()).toEqual([1, -2, -1, 0]);
    await level.play(slowly('right', 'confirm', 'right', 'right', 'confirm', 'confirm'), wait(3));
    expect(level.events).toEqual(['game_success1', 'game_success2']);
  });
});
