/*
 * Compares what the engine draws in a real browser with the colours listed in the scenes, and
 * checks pointers, redrawing and memory. The tests share one page and call the functions that it
 * offers as `drawing`. Scenes travel by name, since both sides load the same table.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openModule } from '../../tools/page';
import type { DrawingPage } from './drawing/page';
import { scenes } from './drawing/scenes';

declare const drawing: DrawingPage;

let opened: Awaited<ReturnType<typeof openModule>>;
beforeAll(async () => {
  // At this size and density one canvas pixel is one unit of the scene, which the points and
  // clicks below rely on.
  opened = await openModule('test/browser/drawing/page.ts', 'drawing', { width: 750, height: 1334, density: 1 });
});
afterAll(() => opened?.close());

test.each(Object.keys(scenes))('%s', async name => {
  const seen = await opened.page.evaluate(name => drawing.look(name), name);
  const { colors } = scenes[name]!;
  // The coordinates go along so that a failure shows which point is wrong.
  expect(colors.map(([x, y], i) => [x, y, seen[i]])).toEqual(colors);
});

test('the pointer touches what is seen under it; Shift + click holds a finger down until the next one', async () => {
  const { page } = opened;
  await page.evaluate(name => drawing.look(name), 'a group under its own camera keeps its place in the order');
  const click = async (x: number, y: number, shift = false) => {
    if (shift) await page.keyboard.down('Shift');
    // From the middle with y up to the page's corner with y down: (-90, 90) becomes (285, 577).
    await page.mouse.click(375 + x, 667 - y);
    if (shift) await page.keyboard.up('Shift');
    return page.evaluate(() => drawing.touches());
  };
  expect(await click(-90, 90)).toEqual(['scene start, 1 down', 'scene end, 1 down']);
  expect(await click(80, 0, true)).toEqual(['front start, 1 down']);
  expect(await click(-200, 0, true)).toEqual(['back start, 2 down']);
  // A Shift + click near a held finger lifts it, here 5 units off; the count still includes the
  // finger that leaves.
  expect(await click(85, 5, true)).toEqual(['front end, 2 down']);
  expect(await click(-200, 0, true)).toEqual(['back end, 1 down']);
});

test('a refresh draws after every kind of change, and only then', async () => {
  const drawn = await opened.page.evaluate(() => drawing.redraws());
  // Keeps the changes that were not drawn or were drawn twice, so a failure names them.
  expect(drawn.filter(({ after, atRest }) => !after || atRest)).toEqual([]);
});

test('a text that has given way to another leaves the memory', async () => {
  expect(await opened.page.evaluate(() => drawing.exchangeText())).toEqual([
    [false, false],
    [true, true],
  ]);
});

test('what is first shown while the device has taken the graphics away is whole when they are back', async () => {
  const { page } = opened;
  const names = [
    'a text stands in the middle of its line, at its side of the box',
    'a share of a picture',
    'the same after many strokes',
  ];
  const look = (name: string) => page.evaluate(name => drawing.look(name), name);
  await page.evaluate(() => drawing.turnGraphics('lost'));
  // These looks run without graphics, so their colours are not compared.
  for (const name of names) await look(name);
  await page.evaluate(() => drawing.turnGraphics('restored'));
  for (const name of names) expect(await look(name)).toEqual(scenes[name]!.colors.map(([, , color]) => color));
});

/** A browser holds a document of its own for each drawing that it has decoded. */
test('pictures of long ago leave the memory, and come back when they are shown', async () => {
  const { page } = opened;
  const tools = await page.context().newCDPSession(page);
  const documents = async () => {
    // Without a collection, documents that nobody holds would still be counted.
    await tools.send('HeapProfiler.collectGarbage');
    return (await tools.send('Memory.getDOMCounters')).documents;
  };
  const before = await documents();
  expect(await page.evaluate(() => drawing.outgrow(700))).toBe(true);
  // If all 700 stayed, the count would rise by about 700; below 500 more, over 200 must have gone.
  await expect.poll(documents, { timeout: 20_000, interval: 1000 }).toBeLessThan(before + 500);
});
