/*
 * Drops the seven pieces of board -10 at chosen points and checks which of them link, how linked
 * groups move and where they come to rest. Moves go through `put`, while links are read from each
 * piece's `PicturePuzzleItem`. Two pieces fit when their distance equals that of their `HOMES`,
 * wherever on the stage they lie.
 */
import { describe, expect, test } from 'vitest';
import { type Point, point, shuffle } from '../../../src/engine';
import { PicturePuzzleItem } from '../../../src/play/jigsaw';
import { drag, WINS } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';

const expectAt = (actual: Point, expected: Point) => expect(point.distance(actual, expected)).toBeLessThan(0.01);

describe('-10: a jigsaw', () => {
  // Indexed by piece number, in rows of two, three and two.
  const HOMES = [
    [-150, 270],
    [150, 270],
    [-200, 70],
    [0, 70],
    [200, 70],
    [-150, -130],
    [150, -130],
  ] as const;
  const itemOf = (level: OpenLevel, index: number) => level.get(`piece ${index}`).get(PicturePuzzleItem)!;
  const put = (level: OpenLevel, index: number, [x, y]: readonly [number, number]) => {
    // pieces that were put down earlier may cover it
    level.get(`piece ${index}`).zIndex = 99;
    return level.play(drag(`piece ${index}`, { to: [x, y] }));
  };

  test('is cut so that pieces with a common border are neighbours', async () => {
    const level = await openLevel('-10');
    const tags = HOMES.map((_, i) => itemOf(level, i).linkTags.join(''));
    // Each string lists the neighbours of one piece, and the relation is mutual: piece 3 in the
    // middle touches all six others.
    expect(tags).toEqual(['123', '034', '035', '012456', '136', '236', '345']);
  });

  test.each([1, 2, 3, 4, 5, 6])('links in any order and anywhere, glides home and wins once (draw %i)', async seed => {
    const level = await openLevel('-10', { seed });
    // All pieces get the same offset from home, so they fit one another although none lies in its
    // place.
    for (const i of shuffle([...HOMES.keys()])) await put(level, i, [HOMES[i]![0] - 40, HOMES[i]![1] - 120]);
    await level.wait(4);
    // Comparing the whole list also catches a win that is sent twice.
    expect(level.wins).toEqual(WINS);
    for (const [i, [x, y]] of HOMES.entries()) expectAt(level.get(`piece ${i}`).position, { x, y });
  });

  // The limit holds for each axis by itself: 32 px both ways is 45 px off in a straight line and
  // still links, while 33 px along one axis does not.
  test.each([
    [32, 32, true],
    [33, 0, false],
    [0, -33, false],
  ])('a piece dropped %i, %i off links: %s', async (x, y, links) => {
    const level = await openLevel('-10');
    await put(level, 0, [-150, 0]);
    await put(level, 1, [150 + x, y]);
    expect(itemOf(level, 1).getIsLink(0)).toBe(links);
  });

  test('a piece links below the edge of the stage, and a loose one comes back from there', async () => {
    const level = await openLevel('-10');
    await put(level, 0, [-150, -340]);
    await put(level, 2, [-200, -540]);
    // Piece 6 borders on 3, 4 and 5 only, so it stays loose here.
    await put(level, 6, [200, -540]);
    expect(itemOf(level, 2).getIsLink(0)).toBe(true);
    expectAt(level.get('piece 6').position, { x: 200, y: -480 });
  });

  test('pieces that meet out of reach come back together', async () => {
    const level = await openLevel('-10');
    level.get('piece 0').position = { x: -150, y: -560 };
    await put(level, 2, [-200, -760]);
    expect(itemOf(level, 2).getIsLink(0)).toBe(true);
    expectAt(level.get('piece 2').position, { x: -200, y: -480 });
    // Both pieces rise by the same 280 px, from -560 to -280 and from -760 to -480, so the link
    // holds.
    expectAt(level.get('piece 0').position, { x: -150, y: -280 });
  });

  test('a group moves as one, and links by a piece that is not the held one', async () => {
    const level = await openLevel('-10');
    await put(level, 4, [200, -300]);
    await put(level, 0, [-150, 300]);
    await put(level, 1, [150, 300]);
    // Piece 1 is carried along to (170, -80). To fit piece 4 it belongs at (150, -100), so it is
    // 20 px off each way and links.
    await put(level, 0, [-130, -80]);
    expect(itemOf(level, 1).getIsLink(4)).toBe(true);
    // The moved group takes up the 20 px, and the resting piece 4 stays where it was.
    expectAt(level.get('piece 0').position, { x: -150, y: -100 });
    expectAt(level.get('piece 4').position, { x: 200, y: -300 });
  });
});
