/*
 * Plays puzzles in which things go into slots, boxes and frames, and checks which states win,
 * which are marked wrong and which stay without an answer. A shared helper boils a run down to one
 * of these outcomes; several tests feed it the level's own solution, shortened, altered or played
 * after other moves. The remaining tests open a level themselves and watch a mark, a size or the
 * time between two wins.
 */
import { expect, test } from 'vitest';
import { drag, lift, type Moves, press, slide, tap, wait } from '../../../src/play/solving';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

const put = (item: string, to: string | [number, number]) => drag(item, { to });

type Outcome = 'won' | 'wrong' | 'nothing';
async function outcomeOf(id: string, moves: Moves): Promise<Outcome> {
  const level = await openLevel(id);
  let wasMarked = false;
  // Looks in every frame, because the mark may be gone again when the moves are over. Once true,
  // it stays true.
  level.onFrame = () => void (wasMarked ||= level.get('wrong mark').active);
  await level.play(...moves, wait(2));
  // A win outranks a mark: a run that was marked wrong and then solved is 'won'.
  if (level.isWon) return 'won';
  return wasMarked ? 'wrong' : 'nothing';
}

// Some rows stand on either side of a limit. On -62 an item let go at x = 265 is outside the box
// and at 264 inside; on -5 a drag of 185 px leaves the cat at -60, still wet, and 186 px wins.
test.each<[string, string, Moves, Outcome]>([
  ['-85', 'one filled slot is not judged', [put('goods/4', 'slot 0')], 'nothing'],
  [
    '-85',
    'a filled slot takes no second item',
    [put('goods/2', 'slot 0'), put('goods/0', 'slot 0'), put('goods/1', 'slot 1')],
    'wrong',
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
    'won',
  ],
  [
    '-85',
    'a picture that a wrong pair has left behind counts',
    [put('goods/2', 'slot 0'), put('goods/0', 'slot 0'), put('goods/3', 'slot 1'), wait(1.5), put('goods/1', 'slot 1')],
    'won',
  ],
  ['-6', 'a filled box sends the banana back', [put('big banana', 'box 0'), put('small banana', 'box 0')], 'nothing'],
  ['-5', 'the cat at -60 is still wet', [drag('cat', { by: [185, 0] })], 'nothing'],
  ['-5', 'one px further it is dry', [drag('cat', { by: [186, 0] })], 'won'],
])('%s: %s', async (id, _, moves, outcome) => {
  expect(await outcomeOf(id, moves)).toBe(outcome);
});

// The shortened solution must bring no mark either, since 'wrong' would fail here too.
test.each(['-88', '-89', '-90', '-99', '-66', '-67', '-69', '-9'])('%s needs its last move too', async id => {
  expect(await outcomeOf(id, (await solutionOf(id)).slice(0, -1))).toBe('nothing');
});

test.each<[string, string, Moves, number]>([
  ['-88', 'a computer in the wrong decade', [put('goods/2', 'slot 1'), put('goods/2', [-267, -380])], 0],
  ['-89', 'a tick in the cell of a cross', [drag([-290, -325], { to: '5' }), drag('5', { to: '2' })], 1],
])('%s: %s stays loose and leaves the blank free', async (id, _, moves, done) => {
  // `done` is the number of solution moves that the row's own moves have already made: 0 plays the
  // whole solution after them, 1 leaves out its first move.
  expect(await outcomeOf(id, [...moves, ...(await solutionOf(id)).slice(done)])).toBe('won');
});

test('-66: a thing counts once, however often it is tapped', async () => {
  expect(await outcomeOf('-66', ['1', '1', '2', '3', '4'].map(tap))).toBe('nothing');
});

test('-69: either kind may take either frame, but not both the same', async () => {
  const moves = await solutionOf('-69');
  const sent = (side: (x: number) => number) =>
    moves.map(move => {
      // Holds only while every move of this solution is a drag from a named thing to a pair of
      // numbers.
      const { from, to } = move as unknown as { from: string; to: [number, number] };
      return put(from, [side(to[0]), to[1]]);
    });
  expect(
    await outcomeOf(
      '-69',
      sent(x => -x),
    ),
  ).toBe('won');
  // `Math.abs` sends every thing to the side with positive x, so both kinds end up in the same
  // frame.
  expect(await outcomeOf('-69', sent(Math.abs))).toBe('nothing');
});

test('-85: a tap while a wrong pair returns brings the mark again, and the level can still be won', async () => {
  const level = await openLevel('-85');
  const mark = level.get('wrong mark');
  let [pops, scale] = [0, 1];
  level.onFrame = () => {
    // The mark pops whenever it is smaller than in the last frame in which it was seen. Starting
    // from 1 makes the first pop count as well.
    if (mark.active && mark.scale < scale) pops++;
    if (mark.active) scale = mark.scale;
  };
  // After 0.25 s the wrong pair is still on its way back when the tap comes.
  await level.play(put('goods/1', 'slot 0'), put('goods/0', 'slot 1'), wait(0.25), tap('goods/4'), wait(1.5));
  expect(pops).toBe(2);
  await level.play(...(await solutionOf('-85')), wait(1));
  expect(level.wins).toEqual(['game_success1']);
});

test.each([
  [15, 15, true],
  [16, 0, false],
  [0, -16, false],
])('-9: a window let go %i, %i px off its part', async (x, y, fits) => {
  const level = await openLevel('-9');
  // The part lies at (0, -100). A window 15 px off both ways still fits although it is about 21 px
  // away, so each axis has its own limit.
  await level.play(put('window 0', [x, y - 100]));
  expect(level.get('finished 0').active).toBe(fits);
});

// The pizza's anchor is at (-190, 0).
test.each([
  [-51, -99, 49.5],
  [-49, -50, 0],
  [-190, -101, 0],
  [-190, 1, 0],
])('-8: the beam is sent to where the finger lifts, (%i, %i)', async (x, y, bar) => {
  const level = await openLevel('-8');
  // The first row ends 139 px to the right of the anchor and 99 below it, and is the only one to
  // fill the bar. The others end 141 to the right, 101 below or 1 above, and leave it empty.
  await level.play(press([300, -300]), slide(1, [x, y]), lift(1), wait(6));
  expect(level.get('cargo').width).toBeCloseTo(bar);
});

test.each([
  ['-6', 3.2],
  ['-9', 2.2],
  ['-5', 1.3],
  ['-62', 2.3],
])('%s ends %d s after its tick', async (id, seconds) => {
  const level = await openLevel(id);
  let frames = 0;
  // Counts the frames between the first win and the second. At 60 frames a second, 3.2 s are 192
  // frames.
  level.onFrame = () => void (level.wins.length === 1 && frames++);
  await level.play(...(await solutionOf(id)));
  // Has to outlast the longest of these gaps, or the count would stop too early.
  await level.wait(6);
  expect(frames / 60).toBeCloseTo(seconds, 1);
});
