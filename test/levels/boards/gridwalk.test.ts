/*
 * Draws paths over grids of cells with simulated fingers and checks the game's path, its lit
 * cells, its pieces, its sounds and the cow's walk at the end. `open` hands back both the level,
 * which takes the moves, and its `DrawOneGame`, whose `pathList` holds the result. Cells are
 * numbered row by row, gaps included, and a path always keeps its first cell in these cases.
 */
import { expect, test } from 'vitest';
import { audio } from '#engine';
import { distanceBetween } from '#gestures';
import { DrawOneGame, DrawOneGridItem } from '#gridwalk';
import { STAGE } from '#level';
import { lift, type Move, pointOn, press, slide, stroke, tap, wait } from '#solving';
import row from '../../../src/levels/boards/gridwalk/vantu_kel_level-240';
import ring from '../../../src/levels/boards/gridwalk/vantu_kel_level-243';
import square from '../../../src/levels/boards/gridwalk/vantu_kel_level-244';
import { solutionOf } from '../files';
import { openLevel } from '../openLevel';

const cell = (index: number) => `cell ${index}`;
const through = (...cells: number[]) => stroke(...cells.map(cell));
/**
 * Cell 5 ends its row, so a point 128 px further right lies on no cell.
 */
const rightOfGrid = pointOn(cell(5), 128, 0);

/**
 * Listening for `gold-sound` puts it into `level.events`, where the coin test counts it.
 */
async function open(prefab = ring) {
  const level = await openLevel(prefab, { listen: ['gold-sound'] });
  return { level, game: level.get('board').get(DrawOneGame)! };
}

//  0 cow  -
//  3  4   5
//  6  -   8
//  9 10  11
test.each<[string, Move[], number[]]>([
  ['a drag draws', [through(1, 4, 5, 8)], [1, 4, 5, 8]],
  ['taps draw too', [tap(cell(0)), tap(cell(3))], [1, 0, 3]],
  ['dragging back takes cells off', [through(1, 4, 5, 8, 5, 4)], [1, 4]],
  ['a touch on the path cuts back to it, and draws on', [through(1, 4, 5, 8, 11), through(4, 3)], [1, 4, 3]],
  ['a drag onto an earlier neighbour cuts back', [through(1, 0, 3, 4, 1)], [1]],
  ['a gap cannot be crossed', [through(1, 4, 7, 10)], [1, 4]],
  ['a touch that begins far from the end draws nothing', [through(6, 3, 0)], [1]],
  ['a touch from outside draws nothing at first', [stroke(rightOfGrid, cell(4))], [1]],
  ['but it does after an accepted touch', [tap(cell(4)), stroke(rightOfGrid, cell(5))], [1, 4, 5]],
  ['and not after a refused one', [tap(cell(4)), tap(cell(9)), stroke(rightOfGrid, cell(5))], [1, 4]],
  ['right of the last column is not the next row', [tap(cell(0)), tap(pointOn(cell(2), 128, 0))], [1, 0]],
])('%s', async (_, moves, path) => {
  const { level, game } = await open();
  await level.play(...moves);
  // The position among the items serves as the cell number, which works because gaps take up a
  // number too.
  const lit = game.node.getAll(DrawOneGridItem).flatMap((item, i) => (item.nLight.active ? [i] : []));
  expect(game.pathList).toEqual(path);
  // Lit cells come out in grid order, so the path is sorted to match. The comparator is needed
  // because a plain sort compares text and would put 10 before 4.
  expect(lit).toEqual([...path].sort((a, b) => a - b));
  // The starting cell brings no coin.
  expect(game.coinNum).toBe(path.length - 1);
  expect(level.get('wrong mark').active).toBe(false);
});

test('each cell shows its piece, and the arrows of a corner point along the path', async () => {
  const { level, game } = await open(square);
  const pieces = () =>
    game.pathList.map(index => {
      // A piece is told by its place in `lineTypeNode`; one without an `a1` arrow counts as not
      // flipped.
      const { lineTypeNode, currLine } = level.get(cell(index)).get(DrawOneGridItem)!;
      return `${lineTypeNode.indexOf(currLine!)}${currLine!.child('a1')?.scaleX === -1 ? ' flipped' : ''}`;
    });
  expect(pieces()).toEqual(['5']);
  await level.play(through(14, 10, 11, 7, 3, 2, 6, 5, 9));
  // Cell 11 is entered from the left and left upwards, cell 6 entered from above and left to the
  // left. Both are the same corner walked in opposite ways, hence `8` and `8 flipped`.
  expect(pieces()).toEqual(['0', '11 flipped', '8', '0', '10 flipped', '11', '8 flipped', '11', '5']);
  // Beginning at cell 14 again cuts the old path back to its start before the new one is drawn.
  await level.play(through(14, 10, 9, 5, 4, 0, 1, 2, 6, 7));
  expect(pieces()).toEqual(['0', '10 flipped', '9', '10 flipped', '9', '11 flipped', '3', '10', '9 flipped', '7']);
});

test('the notes rise with the path, and the cow takes 0.2 s a coin once it is complete', async () => {
  const { level, game } = await open(row);
  // The stroke ends back on cell 1, and the press then adds cell 2 and keeps the finger down, so
  // the path is still one cell short.
  await level.play(through(0, 1, 2, 1), press(cell(2)), wait(0.1));
  expect(level.get('guide').active).toBe(true);

  const coinFrames: number[] = [];
  // Counting from -1 makes the first frame with a result frame 0.
  let [frame, finishFrame] = [-1, 0];
  level.onFrame = () => {
    if (game.isResult) frame++;
    if (level.events.filter(name => name === 'gold-sound').length > coinFrames.length) coinFrames.push(frame);
    // `||=` keeps the first frame of the win and ignores later ones.
    if (level.isWon) finishFrame ||= frame;
  };
  await level.play(slide(1, cell(3)), lift(), tap(cell(1)), wait(2));
  const notes = audio.notes.filter(note => note.what === 'effect' && note.sound?.startsWith('note-'));
  // The pitch follows the path's length: 1, 2, 3, back to 2, then 3 and 4. The tap after
  // completion adds no note.
  expect(notes.map(note => note.sound?.slice(5))).toEqual(['G5', 'A5', 'B5', 'A5', 'B5', 'C6']);
  // Four cells give three coins, one every 12 frames, which is 0.2 s at 60 frames a second.
  expect(coinFrames).toEqual([12, 24, 36]);
  expect(finishFrame).toBe(36 + 60 + 12);
  expect(level.get('guide').active).toBe(false);
});

test.each(['-240', '-243', '-252', '-264'])(
  '%s: the tick stands where the cow does, and hangs above her head',
  async id => {
    const level = await openLevel(id);
    await level.play(...(await solutionOf(id)), wait(12));
    expect(level.isWon).toBe(true);
    const mark = level.get('right mark');
    const { nRole } = level.get('board').get(DrawOneGame)!;
    // The two nodes share one spot; it is the mark's picture that hangs higher, as the box below
    // shows.
    expect(distanceBetween(mark, nRole)).toBeLessThan(1);
    const { x, y, width, height } = mark.worldBox();
    const cow = nRole.toWorld();
    expect(x + width / 2).toBeCloseTo(cow.x);
    expect(y).toBeGreaterThan(cow.y);
    // The upper edge goes back into the level's own space, because `STAGE` is measured there and
    // not in world units.
    expect(level.root.fromWorld({ x, y: y + height }).y).toBeLessThan(STAGE.top);
  },
);

test('things beside the path answer a finger, the path that runs into them and the passing cow', async () => {
  const { level, game } = await open();
  const [owl, mouse] = game.node.all().filter(node => node.name === 'guest');
  const looksOut = () => [owl!, mouse!].map(guest => guest.scale > 0.9);

  await level.play(tap('obstacle'), wait(0.4));
  expect([looksOut(), game.pathList]).toEqual([[true, false], [1]]);
  // The wait lets the owl hide again. Cell 7 is a gap, so the path stops at 4, yet running into it
  // wakes the mouse.
  await level.play(wait(2), through(1, 4, 7), wait(0.4));
  expect([looksOut(), game.pathList]).toEqual([
    [false, true],
    [1, 4],
  ]);
  // The tap cuts the path back to its start; the stroke then covers all ten cells, and the cow's
  // walk brings out both guests.
  await level.play(wait(2), tap(cell(1)), through(1, 0, 3, 6, 9, 10, 11, 8, 5, 4), wait(3));
  expect([looksOut(), level.isWon]).toEqual([[true, true], true]);
});
