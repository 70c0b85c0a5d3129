/*
 * Checks that levels still work in windows of other shapes, and when the shape changes during
 * play. The tests set the window, open a level, often set another window, and then compare places
 * or play on. The order matters: a window set before opening tests the first layout, one set
 * afterwards tests how the level adapts.
 */
import { afterEach, expect, test } from 'vitest';
import { screen } from '../../src/engine';
import { boxOnScreen, drag, movesOf, wait } from '../../src/play/solving';
import { fitWindow } from '../fitWindow';
import { loadLevel } from './files';
import { openLevel } from './openLevel';

/** A phone upright and on its side, where the page shows the game in its middle. */
const UPRIGHT = { width: 375, height: 812 };
/**
 * About 0.75 wide for each px of height, against 0.46 upright, so this is the wide window of the
 * tests below.
 */
const ON_ITS_SIDE = { width: 281, height: 375 };

// The window outlives a test, so the usual size is put back even after a failure.
afterEach(() => fitWindow({ width: 750, height: 1334 }));

test.each([
  ['-450', 'sky area', 'width'],
  ['-459', 'far bank', 'width'],
  ['-459', 'near bank', 'width'],
  ['897', 'living room', 'window'],
  ['-story01_13', 'area', 'window'],
])('%s: touches on the %s count in the whole %s', async (id, name, extent) => {
  for (const window of [ON_ITS_SIDE, UPRIGHT]) {
    fitWindow(window);
    const level = await openLevel(id);
    const { x, y, width, height } = boxOnScreen(level.get(name));
    // Both the gap on the left and the one on the right must be zero or less. In a window 750 wide
    // a box from -10 to 760 gives -10 on both sides and passes; one that starts at 5 fails.
    expect(Math.max(x, screen.visible.width - x - width)).toBeLessThanOrEqual(0);
    if (extent === 'window') expect(Math.max(y, screen.visible.height - y - height)).toBeLessThanOrEqual(0);
  }
});

test.each([
  [UPRIGHT, ON_ITS_SIDE],
  [ON_ITS_SIDE, UPRIGHT],
])('01_27: Boss Oink takes the box also after the phone was turned', async (before, after) => {
  fitWindow(before);
  const level = await openLevel('-story01_27');
  // Turned between opening and playing, so places worked out for the first window would no longer
  // fit.
  fitWindow(after);
  await level.play(...movesOf((await loadLevel('-story01_27')).solve, 1)!);
  expect(await level.within(10, () => level.isWon)).toBe(true);
});

test.each([
  ['-story01_18', 3, 'magnifer', 'photoNode'],
  ['-story01_24', 1, 'light', 'seen/tail'],
])('%s: what the lens shows lies where it lay before the phone was turned', async (id, step, lens, shown) => {
  fitWindow(UPRIGHT);
  const level = await openLevel(id, { step });
  const place = () => level.get(shown).toSpaceOf(level.root);
  const { x, y } = place();
  fitWindow(ON_ITS_SIDE);
  // The lens moves by 10 px, but what it shows has to keep its place in the level; if it were
  // carried along, y would be 10 off.
  await level.jumpBy(level.get(lens), [0, 10]);
  expect(place().x).toBeCloseTo(x);
  expect(place().y).toBeCloseTo(y);
});

test('01_44: the hand still shows the way of the wet coat after the phone was turned', async () => {
  fitWindow(UPRIGHT);
  const level = await openLevel('-story01_44');
  const hand = level.get('guide');
  const farthest = async () => {
    let most = Number.NEGATIVE_INFINITY;
    // The callback returns nothing, so the wait never ends early: it watches for the full 2 s and
    // keeps the largest x.
    await level.within(2, () => void (most = Math.max(most, hand.toSpaceOf(level.root).x)));
    return most;
  };
  const before = await farthest();
  fitWindow(ON_ITS_SIDE);
  // This result is dropped, as a movement begun before the turn may still be running in these 2 s.
  await farthest();
  expect(await farthest()).toBeCloseTo(before);
});

test.each([
  ['-172', 'glasses'],
  ['388', 'cloud 2'],
  ['1012', 'lens'],
  ['1051', 'window'],
  ['1057', 'carrot'],
  ['1059', 'opener'],
  ['1060', 'opener'],
])('%s: the %s left at the edge of a wide window can be reached in a narrow one', async (id, name) => {
  fitWindow(ON_ITS_SIDE);
  const level = await openLevel(id);
  const thing = level.get(name);
  for (const side of [-1, 1]) {
    // Pushes it 1000 px to one side in steps of 10, to leave it at the edge.
    await level.jumpBy(thing, ...Array(100).fill([side * 10, 0]));
    await level.wait(0.5);
    fitWindow(UPRIGHT);
    await level.wait(0.5);
    const { x, width } = boxOnScreen(thing);
    // The width of the part inside the window: a box from -40 to 160 has 160 px in it. More than
    // 90 must be left to take hold of.
    expect(Math.min(x + width, screen.visible.width) - Math.max(x, 0)).toBeGreaterThan(90);
    // Widens the window again, so the second side starts from the same shape as the first.
    fitWindow(ON_ITS_SIDE);
  }
});

test('388: a cloud that was brought back into the window swallows the one that is pushed onto it', async () => {
  fitWindow(ON_ITS_SIDE);
  const level = await openLevel('388');
  // Cloud 2 is left at the right edge of the wide window, so the narrow one has to bring it back
  // before cloud 1 can reach it.
  await level.jumpBy(level.get('cloud 2'), ...Array(100).fill([10, 0]));
  fitWindow(UPRIGHT);
  await level.play(wait(0.5), drag('cloud 1', { to: 'cloud 2' }));
  expect(level.get('cloud 1').active).toBe(false);
});
