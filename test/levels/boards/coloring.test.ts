/*
 * Lays coloured boards over a grey picture and checks where they come to rest, when the level
 * counts as won and how the viewer reacts. Moves come from coordinates or from a level's own
 * solution, and most tests compare positions before and after.
 */
import { describe, expect, test } from 'vitest';
import { type Point, point } from '../../../src/engine';
import { solve as cottageMoves } from '../../../src/levels/boards/coloring/vantu_kel_level-117';
import { Friend } from '../../../src/play/puppet';
import { drag, pointOn, tap, WINS, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

/**
 * Positions are sums of fractions, so they are compared within a hundredth and not for equality.
 */
const expectAt = (actual: Point, expected: Point) => expect(point.distance(actual, expected)).toBeLessThan(0.01);

describe('colour boards', () => {
  test('show a picture that stands still, win only without a gap, and win once', async () => {
    const level = await openLevel('-42');
    await level.play(drag('board 2', { to: [-207, 200] }), drag('board 0', { to: [-8, 300] }));
    await level.play(drag('board 1', { to: [-8, 30] }), wait(3));
    // The picture is a child of the board and yet lies exactly over the grey one after the board
    // was dragged: it has to move against its board.
    expectAt(level.get('board 1').children[0]!.toWorld(), level.get('grey picture').toWorld());
    expect(level.isWon).toBe(false);
    // Board 1 at y 30 left a gap, and y 100 closes it. The tap afterwards tries to set off a
    // second win.
    await level.play(drag('board 1', { to: [-8, 100] }), tap('board 0'), wait(4));
    expect(level.wins).toEqual(WINS);
  });

  test('the viewer likes new colour, and no grey that all boards together leave', async () => {
    const level = await openLevel('-42');
    const face = () => level.get('viewer').get(Friend)!.current(1);
    // Board 0 lies at y 200 here, not at 300 as in the winning layout above, so some grey is left
    // when the last board is down.
    await level.play(drag('board 2', { to: [-207, 200] }), drag('board 0', { to: [-8, 200] }));
    expect(face()).toContain('happy');
    await level.play(drag('board 1', { to: [-8, 100] }));
    expect(face()).toContain('think');
    await level.wait(3);
    expect(face()).toContain('bored');
  });

  test('a picture that only the last snap completes is noticed at once', async () => {
    const level = await openLevel('-117');
    await level.play(...cottageMoves.slice(0, 3), drag('board 3', { to: [-20, 30] }), wait(3));
    expect(level.wins).toEqual(WINS);
  });

  test('a board that lands exactly on another one lies there as a smaller pane, until one of them goes', async () => {
    const level = await openLevel('-119');
    const twins = ['board 0', 'board 1'];
    const piled = () => twins.filter(name => level.get(name).child('on top')!.active);
    // Both boards go to the same point, and the one laid last has to be the smaller pane.
    await level.play(twins.map(name => drag(name, { to: pointOn('area', 130.8, 196.2) })));
    expect(point.distance(level.get('board 0'), level.get('board 1'))).toBeLessThan(0.01);
    expect(piled()).toEqual(['board 1']);
    // Taken away from its middle and pulled 390 px off, board 1 leaves neither board marked as on
    // top.
    await level.play(drag(pointOn('board 1', 65, 65), { by: [0, -390] }));
    expect(piled()).toEqual([]);
  });

  test.each(['-117', '-118', '-119'])('%s: a tap moves no board from where it waits', async id => {
    const level = await openLevel(id);
    const boards = level.get('boards').children;
    // The coordinates are copied into new objects, since the nodes themselves would change along
    // with any move.
    const before = boards.map(({ x, y }) => ({ x, y }));
    await level.play(boards.map(({ name }) => tap(`${name}/item`)));
    expect(boards.map(({ x, y }) => ({ x, y }))).toEqual(before);
  });

  test('no board can be pushed out of sight', async () => {
    const level = await openLevel('-119');
    await level.play(drag('board 3/item', { to: [-375, -450] }));
    expect(level.get('board 3').x).toBeGreaterThan(-375);
  });

  test('a finger in the notch of a board takes the board that lies there', async () => {
    const level = await openLevel('-117');
    await level.play(cottageMoves[1]!, cottageMoves[0]!);
    const [upper, lower] = [level.get('board 0'), level.get('board 1')];
    const before = { upper: upper.y, lower: lower.y };
    // The point is given on board 0 but falls into its notch, so the drag must take board 1
    // underneath.
    await level.play(drag(pointOn('board 0', 65, 65), { by: [0, -130.8] }));
    expect(upper.y).toBeCloseTo(before.upper, 0);
    // Zero digits allow half a pixel of difference, which lets 131 stand for 130.8.
    expect(lower.y).toBeCloseTo(before.lower - 131, 0);
  });
});
