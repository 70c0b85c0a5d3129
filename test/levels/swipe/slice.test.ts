/*
 * Checks slicing from the whole level down to the geometry. The first group cuts the food of -15
 * and looks at the final event, the shares on the plates and the end of physics. Then a board
 * built from the slicing parts alone is cut three times, and last splitPolygon gets bare corner
 * points.
 */
import { describe, expect, test } from 'vitest';
import { box, Drawing, Label, type Node, node, Prefab, part } from '../../../src/engine';
import { Body, PolygonCollider, physics } from '../../../src/engine/physics';
import { signedArea, splitPolygon } from '../../../src/play/polygons';
import { SplitPicture, SplitPictureItem } from '../../../src/play/slicing';
import { type Moves, swipe, tap, wait } from '../../../src/play/solving';
import { openLevel } from '../openLevel';

describe('-15: slicing', () => {
  // This cut and the next cross near (0, -185), the middle of the food, and leave four equal
  // quarters.
  const across = swipe([-320, -185], { to: [320, -185] });
  const down = swipe([0, 120], { to: [0, -480] });
  const sharesOn = (root: Node) =>
    root.children
      .filter(child => child.name === 'food')
      .map(piece => piece.find('share plate/share')!.get(Label)!.text);

  // The two diagonals also cross at (0, -185), as 65 - 250 = -185. The crooked cut passes through
  // that point too, but its slant against the level cut makes unequal pieces. The short one ends
  // at y = -100, above the first cut, so it divides nothing and the halves are judged as they are.
  test.each<[string, Moves, string]>([
    ['two cuts through the middle win', [across, down], 'game_success1'],
    [
      'so do two diagonal ones',
      [swipe([-250, 65], { by: [500, -500] }), swipe([250, 65], { by: [-500, -500] })],
      'game_success1',
    ],
    ['a swipe that begins on the food cuts', [swipe([-200, -185], { to: [320, -185] }), down], 'game_success1'],
    [
      'a miss and a tap do not count',
      [across, swipe([-320, 200], { by: [640, 0] }), tap([90, -90]), down],
      'game_success1',
    ],
    ['a crooked cut loses', [across, swipe([-150, 100], { to: [150, -470] })], 'level-lost'],
    ['an uncut half is measured too', [across, swipe([0, 120], { to: [0, -100] })], 'level-lost'],
  ])('%s', async (_, moves, outcome) => {
    const level = await openLevel('-15');
    await level.play(...moves, wait(2.5));
    expect(level.events).toEqual([outcome]);
  });

  test('the pieces show their shares, take no third cut, and physics ends with the level', async () => {
    const level = await openLevel('-15');
    // The third swipe runs down at x = 100, right through two quarters, and must leave the four
    // shares at 25%.
    await level.play(across, down, swipe([100, 120], { by: [0, -600] }), wait(1.5));
    expect(sharesOn(level.root)).toEqual(['25%', '25%', '25%', '25%']);
    level.root.destroy();
    await level.wait(0.1);
    expect(physics.on).toBe(false);
  });

  test('a plain picture can be cut any number of times, and its pieces know their middles', async () => {
    const slab = node(
      'slab',
      {},
      part(Drawing),
      part(Body, { kind: 'static' }),
      part(PolygonCollider, { tag: 1, points: box.corners({ x: -200, y: -100, width: 400, height: 200 }) }),
      part(SplitPictureItem),
    );
    // The slab is both the thing on the board and the prefab that the cutter gets for its pieces.
    const cutter = part(SplitPicture, { splitSpritePrefabs: new Prefab(slab), splitLine: new Prefab(node('cut')) });
    const level = await openLevel(new Prefab(node('board', {}, cutter, slab)));
    await level.play(...[-100, 0, 100].map(x => [swipe([x, 200], { by: [0, -400] }), wait(0.1)]));
    const middles = level.root.getAll(SplitPictureItem).map(piece => Math.round(piece.massCenter.x));
    // 400 px cut at -100, 0 and 100 give four strips of 100 px. The middles are sorted because the
    // order of the pieces does not matter.
    expect(middles.sort((a, b) => a - b)).toEqual([-150, -50, 50, 150]);
  });

  test('a cut through two corners gives two triangles, one along an edge nothing', () => {
    const [a, b, c, d] = [
      { x: 0, y: 0 },
      { x: 4, y: 0 },
      { x: 4, y: 4 },
      { x: 0, y: 4 },
    ];
    // The square has an area of 16, so each triangle gets 8, and the equal signs show that both
    // halves run round the same way. A cut from a to b would leave one side with two corners and
    // no area, hence the empty list.
    expect(splitPolygon([a, b, c, d], a, c).map(half => [half.length, signedArea(half)])).toEqual([
      [3, 8],
      [3, 8],
    ]);
    expect(splitPolygon([a, b, c, d], a, b)).toEqual([]);
  });
});
