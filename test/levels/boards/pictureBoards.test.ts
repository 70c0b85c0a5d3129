/*
 * Checks four kinds of picture boards by playing them: jigsaw pieces that link, food that is cut
 * into shares, boards that together colour a picture, and silhouettes that take a dragged thing.
 * Moves run through `level.play`, and the tests then read positions, events or components. The
 * slicing part also builds a small board of its own and calls `splitPolygon` directly, which tests
 * the cutting apart from a real level.
 */
import { describe, expect, test } from 'vitest';
import { box, Drawing, Label, type Node, node, type Point, Prefab, part, point, shuffle } from '../../../src/engine';
import { Body, PolygonCollider, physics } from '../../../src/engine/physics';
import fruitBowl from '../../../src/levels/boards/coloring/vantu_kel_level-42';
import cottage, { solve as cottageMoves } from '../../../src/levels/boards/coloring/vantu_kel_level-117';
import submarine from '../../../src/levels/boards/jigsaw/vantu_kel_level-10';
import breakfast from '../../../src/levels/drag/window/vantu_kel_level-23';
import pizza from '../../../src/levels/swipe/slice/vantu_kel_level-15';
import { PicturePuzzleItem } from '../../../src/play/jigsaw';
import { signedArea, splitPolygon } from '../../../src/play/polygons';
import { SplitPicture, SplitPictureItem } from '../../../src/play/slicing';
import { drag, type Moves, pointOn, swipe, tap, wait } from '../../../src/play/solving';
import { type OpenLevel, openLevel } from '../openLevel';

/**
 * Compared as a whole list, so a win that is sent twice fails as well.
 */
const WON = ['game_success1', 'game_success2'];
/**
 * Positions come out of floating-point sums, so a hundredth of a pixel is let pass.
 */
const expectAt = (actual: Point, expected: Point) => expect(point.distance(actual, expected)).toBeLessThan(0.01);

describe('a jigsaw', () => {
  // Where piece 0 to 6 belongs. Only the differences matter for linking; the points themselves
  // matter at the end, when the picture glides home.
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
    const level = await openLevel(submarine);
    const tags = HOMES.map((_, i) => itemOf(level, i).linkTags.join(''));
    expect(tags).toEqual(['123', '034', '035', '012456', '136', '236', '345']);
  });

  test.each([1, 2, 3, 4, 5, 6])('links in any order and anywhere, glides home and wins once (draw %i)', async seed => {
    const level = await openLevel(submarine, { seed });
    // The shared offset of 40 px left and 120 px down keeps the pieces fitting each other while
    // the picture as a whole is out of place.
    for (const i of shuffle([...HOMES.keys()])) await put(level, i, [HOMES[i]![0] - 40, HOMES[i]![1] - 120]);
    await level.wait(4);
    expect(level.wins).toEqual(WON);
    for (const [i, [x, y]] of HOMES.entries()) expectAt(level.get(`piece ${i}`).position, { x, y });
  });

  // Piece 0 lies at (-150, 0), so its neighbour fits exactly at (150, 0). The offsets from there
  // show a limit of 32 px on each axis, not on the straight distance.
  test.each([
    [32, 32, true],
    [33, 0, false],
    [0, -33, false],
  ])('a piece dropped %i, %i off links: %s', async (x, y, links) => {
    const level = await openLevel(submarine);
    await put(level, 0, [-150, 0]);
    await put(level, 1, [150 + x, y]);
    expect(itemOf(level, 1).getIsLink(0)).toBe(links);
  });

  test('a piece links below the edge of the stage, and a loose one comes back from there', async () => {
    const level = await openLevel(submarine);
    await put(level, 0, [-150, -340]);
    // Homes of 0 and 2 differ by (50, 200), and so do these two drops, so they link without any
    // correction.
    await put(level, 2, [-200, -540]);
    await put(level, 6, [200, -540]);
    expect(itemOf(level, 2).getIsLink(0)).toBe(true);
    expectAt(level.get('piece 6').position, { x: 200, y: -480 });
  });

  test('a group moves as one, and links by a piece that is not the held one', async () => {
    const level = await openLevel(submarine);
    await put(level, 4, [200, -300]);
    await put(level, 0, [-150, 300]);
    await put(level, 1, [150, 300]);
    // Held piece 0 brings piece 1 to (170, -80), 20 px each way from the place that fits piece 4.
    // The link thus comes from piece 1, and the group then shifts by those 20 px.
    await put(level, 0, [-130, -80]);
    expect(itemOf(level, 1).getIsLink(4)).toBe(true);
    expectAt(level.get('piece 0').position, { x: -150, y: -100 });
    expectAt(level.get('piece 4').position, { x: 200, y: -300 });
  });
});

describe('slicing', () => {
  // Together with `down` this crosses the food at about (0, -185), the same point where the two
  // diagonal cuts of the table meet.
  const across = swipe([-320, -185], { to: [320, -185] });
  const down = swipe([0, 120], { to: [0, -480] });
  // The pieces are children of the root named `food`; each carries its share on a plate of its
  // own.
  const sharesOn = (root: Node) =>
    root.children
      .filter(child => child.name === 'food')
      .map(piece => piece.find('share plate/share')!.get(Label)!.text);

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
    const level = await openLevel(pizza);
    await level.play(...moves, wait(2.5));
    // An exact list of one event shows that a single verdict has been given, and not a win
    // followed by a loss.
    expect(level.events).toEqual([outcome]);
  });

  test('the pieces show their shares, take no third cut, and physics ends with the level', async () => {
    const level = await openLevel(pizza);
    // The third swipe would pass through the right half. Four shares of 25% show that it left the
    // pieces whole.
    await level.play(across, down, swipe([100, 120], { by: [0, -600] }), wait(1.5));
    expect(sharesOn(level.root)).toEqual(['25%', '25%', '25%', '25%']);
    // Removing the level has to switch the physics off too, so that it doesn't run on into the
    // next level.
    level.root.destroy();
    await level.wait(0.1);
    expect(physics.on).toBe(false);
  });

  test('a plain picture can be cut any number of times, and its pieces know their middles', async () => {
    // A rectangle of 400 by 200 px around the origin, with a body that doesn't fall, so its pieces
    // stay where they are cut.
    const slab = node(
      'slab',
      {},
      part(Drawing),
      part(Body, { kind: 'static' }),
      part(PolygonCollider, { tag: 1, points: box.corners({ x: -200, y: -100, width: 400, height: 200 }) }),
      part(SplitPictureItem),
    );
    // The same slab serves as the model for new pieces and, placed on the board below, as the
    // first thing to cut.
    const cutter = part(SplitPicture, { splitSpritePrefabs: new Prefab(slab), splitLine: new Prefab(node('cut')) });
    const level = await openLevel(new Prefab(node('board', {}, cutter, slab)));
    // Three upright cuts at -100, 0 and 100 leave four strips, each 100 px wide.
    await level.play(...[-100, 0, 100].map(x => [swipe([x, 200], { by: [0, -400] }), wait(0.1)]));
    const middles = level.root.getAll(SplitPictureItem).map(piece => Math.round(piece.massCenter.x));
    // The middles of the strips from -200 to 200. They are sorted as numbers, because text order
    // would put 150 before 50.
    expect(middles.sort((a, b) => a - b)).toEqual([-150, -50, 50, 150]);
  });

  test('a cut through two corners gives two triangles, one along an edge nothing', () => {
    const [a, b, c, d] = [
      { x: 0, y: 0 },
      { x: 4, y: 0 },
      { x: 4, y: 4 },
      { x: 0, y: 4 },
    ];
    // The square measures 16, so each half has three corners and an area of 8. Both areas are
    // positive: the halves keep the turning sense of the original.
    expect(splitPolygon([a, b, c, d], a, c).map(half => [half.length, signedArea(half)])).toEqual([
      [3, 8],
      [3, 8],
    ]);
    // A cut along an edge would leave one side without any area, so there are no halves at all.
    expect(splitPolygon([a, b, c, d], a, b)).toEqual([]);
  });
});

describe('colour boards', () => {
  test('show a picture that stands still, win only without a gap, and win once', async () => {
    const level = await openLevel(fruitBowl);
    // The boards lie 270 px apart here, which leaves a gap; the later drag brings them to 200 px.
    await level.play(drag('board 0', { to: [-70, 300] }), drag('board 1', { to: [-70, 30] }), wait(3));
    // The picture inside the board is compared in world space: it must stay over the grey one
    // although its board has moved.
    expectAt(level.get('board 1').children[0]!.toWorld(), level.get('grey picture').toWorld());
    expect(level.isWon).toBe(false);
    // The tap comes after the boards have closed the gap and must not bring a second win.
    await level.play(drag('board 1', { to: [-70, 100] }), tap('board 0'), wait(4));
    expect(level.wins).toEqual(WON);
  });

  test('a picture that only the last snap completes is noticed at once', async () => {
    const level = await openLevel(cottage);
    // The first two moves are those of the solution; the last board is dropped at a point of its
    // own and completes the picture only by snapping.
    await level.play(...cottageMoves.slice(0, 2), drag('board 2', { to: [-85, 30] }), wait(3));
    expect(level.wins).toEqual(WON);
  });

  test('a finger in the notch of a board takes the board that lies there', async () => {
    const level = await openLevel(cottage);
    // Played in reverse, so `board 1` is already lying there when `board 0` is put down.
    await level.play(cottageMoves[1]!, cottageMoves[0]!);
    const [upper, lower] = [level.get('board 0'), level.get('board 1')];
    // Copied as numbers, since the nodes themselves move with the drag.
    const before = { upper: upper.y, lower: lower.y };
    // The point lies within the bounds of `board 0` but in its notch, so the drag has to move
    // `board 1` instead.
    await level.play(drag(pointOn('board 0', 196, 65), { by: [0, -130.8] }));
    expect(upper.y).toBeCloseTo(before.upper, 0);
    // Compared to within half a pixel, which lets 130.8 and 131 pass as equal.
    expect(lower.y).toBeCloseTo(before.lower - 131, 0);
  });
});

// The limit lies between 15 and 16 px on each axis. A drop at (15, -15) is 21 px away in a
// straight line and fits all the same.
test.each([
  [15, -15, true],
  [16, 0, false],
  [0, 16, false],
])('a silhouette dropped %i, %i off fits: %s', async (x, y, fits) => {
  const level = await openLevel(breakfast);
  await level.play(drag('teapot', { to: [-160 + x, 205 + y] }));
  expect(level.get('finished teapot').active).toBe(fits);
  // The sunflower depends on the same drop: it appears with the finished teapot and stays away
  // after a miss.
  expect(level.get('sunflower').active).toBe(fits);
});
