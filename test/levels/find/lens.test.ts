/*
 * Moves lenses over hidden things and checks what counts as found. One test sweeps the lenses over
 * many places and compares the level script's verdict with the share of each thing that really
 * lies inside the windows. The others play moves or bring a lens to a place, then read positions,
 * moods, spoken lines or wins. In several of them a find shows as a new parent: the thing leaves
 * its layer for a box.
 */
import { expect, test } from 'vitest';
import { box, type Node, OverlapPolygon, type Point, point } from '../../../src/engine';
import { Face } from '../../../src/levels/find/lens/kit/Face';
import { LensLevel } from '../../../src/levels/find/lens/kit/LensLevel';
import { moveWindow } from '../../../src/play/gestures';
import { drag, findNode, lift, pointOn, press, slide, tap, wait } from '../../../src/play/solving';
import { levelsIn } from '../files';
import { openLevel } from '../openLevel';

/**
 * `bring` takes a place in the root's space and turns both ends into world points for the jump.
 * `wins` is read once, here, so the tests rely on its being the very list that the level goes on
 * filling.
 */
async function open(id: string) {
  const level = await openLevel(id);
  const { root, get } = level;
  const bring = (lens: string, x: number, y: number) => level.jump(get(lens).toWorld(), root.toWorld({ x, y }));
  return { level, root, get, bring, wins: level.wins };
}

/**
 * Both ends are included when the step fits the span: steps(-90, 90, 60) gives floor(180 / 60) + 1
 * = 4 values, -90, -30, 30 and 90. Otherwise the last value falls short of `to`.
 */
const steps = (from: number, to: number, step: number) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, i) => from + i * step);
const grid = (reach: number, step: number) =>
  steps(-reach, reach, step).flatMap(x => steps(-reach, reach, step).map(y => ({ x, y })));

/** World points spread evenly over a thing's picture. */
const samplesOf = (thing: Node) =>
  grid(9.5, 1).map(({ x, y }) => thing.toWorld({ x: (x * thing.width) / 20, y: (y * thing.height) / 20 }));

/** The share of the points that shows in the windows of these lenses. */
function shareInView(samples: Point[], lenses: Node[]) {
  // Each window is the upright world box around its pane's corners, so it can be compared with
  // world points directly.
  const windows = lenses.map(lens => {
    const pane = lens.child('pane')!;
    return box.around(box.corners(pane.rect).map(corner => pane.toWorld(corner)));
  });
  // `some` counts a sample once even where two windows overlap, so the share never exceeds 1.
  return samples.filter(sample => windows.some(window => box.holds(window, sample))).length / samples.length;
}

test.each(levelsIn('find/lens'))('%s: what is plainly in view counts, and what is out of view does not', async id => {
  const { root } = await open(id);
  const script = root.get(LensLevel as never) as unknown as { lenses: Node[]; hidden: Node[]; inView(): Node[] };
  const { lenses, hidden } = script;
  // Far from every sample, so a lens put here shows none of them. `points.includes(FAR)` below
  // compares by identity, so this very object has to be passed on, not a copy.
  const FAR = { x: 5000, y: 5000 };
  /** Puts the lenses at world points; the hidden layers stay. */
  const place = (...points: Point[]) => {
    // Goes by the lenses, so a level with one lens simply ignores the second point.
    for (const [i, lens] of lenses.entries())
      moveWindow(lens, lens.child('pane')!.children, root.fromWorld(points[i]!));
  };
  const faults: string[] = [];
  for (const thing of hidden) {
    const isLong = thing.height > 200;
    // `along` is measured in the thing's own space and turns with it; `offset` is added in world
    // units.
    const beside = (offset: Point, along = 0) => point.add(thing.toWorld({ x: 0, y: along }), offset);
    // One lens near the thing and the other far away, then the other way round: 26 × 26 places for
    // each lens.
    const alone = grid(200, 16).flatMap(at => lenses.map((_, i) => (i ? [FAR, beside(at)] : [beside(at), FAR])));
    const offsets = grid(90, isLong ? 30 : 60);
    // One lens about 95 above the middle and one about 95 below, each shifted by every offset. A
    // long thing has 7 × 7 offsets and so 2401 pairs; a short one has 4 × 4 and 256.
    const pairs = offsets.flatMap(a => offsets.map(b => [beside(a, 95), beside(b, -95)]));
    const samples = samplesOf(thing);
    let plainViews = 0;
    for (const points of lenses.length > 1 ? [...alone, ...pairs] : alone) {
      place(...points);
      const share = shareInView(samples, lenses);
      const counts = script.inView().includes(thing);
      const isPlain = share >= (isLong ? 0.9 : 0.7);
      // Between the two limits either verdict is accepted. For a short thing a share of 0.7 must
      // count and 0 must not, while 0.5 is never a fault. A long thing must not count through one
      // lens alone, whatever its share.
      const mustFail = share === 0 || (isLong && points.includes(FAR));
      if (isPlain) plainViews++;
      if (counts ? mustFail : isPlain) faults.push(`${thing.name}: ${share} in view, counts: ${counts}`);
    }
    // A sweep that hardly ever had the thing in plain view would find no faults and prove little.
    expect(plainViews).toBeGreaterThan(20);
  }
  // Five are enough to see what is wrong; a broken rule could list thousands.
  expect(faults.slice(0, 5)).toEqual([]);
});

test('a thing glows while letting go would count, and the suspect goes from nervous to blushing', async () => {
  const { level, get } = await open('-33');
  const face = get('suspect').child('face')!.get(Face)!;
  const seen = () => ({
    mood: face.mood,
    glowing: ['thing 3', 'lens'].filter(name => get(`${name} glow`).opacity > 0),
  });
  // The lens stays held throughout: at an offset of 130 nothing glows yet, at 70 both the thing
  // and the lens do.
  await level.play(press('lens'), slide(1, pointOn('thing 3', 0, 130)), wait(0.3));
  expect(seen()).toEqual({ mood: 'sweat', glowing: [] });
  await level.play(slide(1, pointOn('thing 3', 0, 70)), wait(0.3));
  expect(seen()).toEqual({ mood: 'afraid', glowing: ['thing 3', 'lens'] });
  await level.play(lift(), wait(0.5));
  expect(seen()).toEqual({ mood: 'blush', glowing: [] });
  expect(get('thing 3').parent!.name).toBe('box 0');
  await level.play(tap('suspect/face/head'));
  expect(face.mood).toBe('angry');
});

test('a lens can be dragged by its grip', async () => {
  for (const [id, name] of [
    ['-37', 'lens'],
    ['-32', 'lens 2'],
  ] as const) {
    const { level, get } = await open(id);
    const { y } = get(name);
    await level.play(drag(`${name} > grip`, { by: [0, -100] }));
    expect(get(name).y).toBeCloseTo(y - 100);
  }
});

test.each([
  [10, false],
  [20, true],
])('two lenses find a thing of %i collider points with the last one outside: %s', async (corners, isFound) => {
  const { level, root, get, bring } = await open('-32');
  const long = findNode(get('lens 2'), 'thing 3')!;
  const { x, y } = long.toSpaceOf(root);
  // All corners but one stand in a column, 14 apart, and the last lies far to the side. With 10
  // corners 9 are inside, a share of 0.9, which is too little; with 20 it is 19, or 0.95, which is
  // enough.
  const inside = Array.from({ length: corners - 1 }, (_, i) => ({ x: i, y: 100 - i * 14 }));
  long.get(OverlapPolygon)!.points = [...inside, { x: 300, y: 0 }];
  await bring('glassBox1', x, y + 90);
  // The first lens alone must not find the long thing.
  expect(long.parent!.name).toBe('seen 2');
  await bring('glassBox2', x, y - 90);
  await level.wait(0.5);
  expect(long.parent!.name).toBe(isFound ? 'box 0' : 'seen 2');
  // The thing also hangs under the first lens, and has to go from there exactly when it is found.
  expect(findNode(get('lens 1'), 'thing 3') === null).toBe(isFound);
});

test('one lens takes two things at once and stays where it is over a full box', async () => {
  const { level, wins, get, bring } = await open('-33');
  const [first, third] = [get('thing 1'), get('thing 3')];
  first.position = { x: -20, y: 100 };
  third.position = { x: 20, y: 110 };
  await bring('lens', 0, 100);
  // Let go at (0, 100), the lens has moved on to the place of the third thing.
  expect(get('lens').position).toEqual({ x: 20, y: 110 });
  await level.wait(0.7);
  expect(first.parent!.name).toBe('box 0');
  expect(third.parent!.name).toBe('box 1');
  const { x, y } = get('box 0');
  await bring('lens', x + 10, y);
  // Over the full box it stays 10 px off the middle instead of moving onto it.
  expect(get('lens').position).toEqual({ x: x + 10, y });
  expect(get('thing 2').parent!.name).toBe('seen');
  expect(wins).toEqual([]);
});

test('a sore spot at the edge of the lens is no find; one inside wins after the ring has closed', async () => {
  const { level, root, wins, get, bring } = await open('-37');
  const { x, y } = get('sore').position;
  // 120 px to the side is too far. From 70 px to the side and 10 up, the lens moves onto the spot
  // itself.
  await bring('lens', x - 120, y);
  await level.wait(1);
  expect(findNode(root, 'circle')).toBeNull();
  await bring('lens', x - 70, y + 10);
  expect(get('lens').position).toEqual({ x, y });
  await level.wait(0.6);
  // The first win falls between 0.6 and 0.8 s after the find, and the second comes within 1.3 s
  // more.
  expect(wins).toEqual([]);
  await level.wait(0.2);
  expect(wins).toEqual(['game_success1']);
  await level.wait(1.3);
  expect(wins).toHaveLength(2);
});

test('-37: a lens stops at the edges of the stage, and shows things where they are', async () => {
  const { get, jumpBy } = await openLevel('-37', { ready: false });
  const [lens, seam] = [get('lens'), get('sore')];
  const there = seam.toWorld();
  await jumpBy(lens, [900, 900]);
  expect(lens.position).toEqual({ x: 375, y: 420 });
  await jumpBy(lens, [-300, -2000]);
  // The second jump starts from the stopped place: x goes from 375 to 75, while y would go far
  // below -480 and is held there.
  expect(lens.position).toEqual({ x: 75, y: -480 });
  expect(seam.toWorld()).toEqual(there);
});

test('a suspect has an alibi until the lens moves, and an excuse for what it finds', async () => {
  const { level, root } = await open('-34');
  const spoken = () => [0, 1, 2, 3].filter(i => findNode(root, `line ${i}`)?.active);
  expect(spoken()).toEqual([0]);
  await level.play(press('lens'), slide(1, pointOn('thing 2', 0, 0)));
  expect(spoken()).toEqual([]);
  await level.play(lift(), wait(0.5));
  expect(spoken()).toEqual([2]);
});

test('a bare finger on the sore spot hurts, and finds nothing', async () => {
  const { level, root, get, wins } = await open('-41');
  const face = get('patient > face').get(Face)!;
  await level.play(tap('sore'));
  expect(face.mood).toBe('afraid');
  // Longer than the 0.8 s within which a real find has brought its first win.
  await level.wait(2);
  expect(wins).toEqual([]);
  expect(findNode(root, 'circle')).toBeNull();
});
