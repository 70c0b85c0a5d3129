/*
 * Checks that the drawing survives two things a device can do to a visible window: losing its
 * graphics process, and moving to a denser monitor. One server serves both tests, while each opens
 * a browser with flags of its own, kept in `browser` so that it is closed after the test. The page
 * draws scenes by name, and the browser-wide session causes the trouble.
 */
import type { Browser } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { openBrowser } from '../../tools/browser.js';
import { serveProject } from '../../tools/page';
import type { DrawingPage } from './drawing/page';

declare const drawing: DrawingPage;

let server: Awaited<ReturnType<typeof serveProject>>;
let browser: Browser | undefined;
beforeAll(async () => void (server = await serveProject()));
afterEach(() => browser?.close());
afterAll(() => server?.close());

/** Opens a window of a browser with such flags, and the tools for what a device does to it. */
async function open(...flags: string[]) {
  browser = await openBrowser(...flags);
  // With a fixed viewport Playwright would emulate size and density, and the monitor's own would
  // not reach the page.
  const page = await (await browser.newContext({ viewport: null })).newPage();
  await page.goto(`${server.address}tools/page.html?test/browser/drawing/page.ts`);
  // The module sets `drawing` after its top-level await, so this waits for the engine's page too.
  await page.waitForFunction('"drawing" in window');
  return { page, tools: await browser.newBrowserCDPSession() };
}

test('texts and pictures come back after the device has reset its graphics', async () => {
  // with these flags canvases lie in the graphics memory, as on a machine with a graphics card
  const { page, tools } = await open('--window-size=750,1500', '--ignore-gpu-blocklist', '--enable-gpu-rasterization');
  const looks = async () => {
    const shots = [];
    for (const name of ['a text stands in the middle of its line, at its side of the box', 'a share of a picture']) {
      await page.evaluate(name => drawing.look(name), name);
      shots.push(await page.screenshot());
    }
    return shots;
  };
  const before = await looks();
  // Not awaited here: the event comes after the crash below, so waiting now would never end.
  const restored = page.evaluate(
    () =>
      new Promise(done => document.querySelector('canvas')!.addEventListener('webglcontextrestored', () => done(1))),
  );
  // The dying process may leave the command without a proper answer; a rejection must not fail the
  // run.
  tools.send('Browser.crashGpuProcess').catch(() => {});
  await restored;
  expect((await looks()).map((shot, i) => shot.equals(before[i]!))).toEqual([true, true]);
});

test('a window that moves to a monitor with more pixels becomes as sharp, though its size stays', async () => {
  const monitors = '--screen-info={1000x900}{2000x1800 devicePixelRatio=2.0}';
  const { page, tools } = await open('--window-size=500,760', monitors);
  const look = () =>
    page.evaluate(async () => {
      await drawing.look('z-order beats the place among siblings');
      const { width, clientWidth } = document.querySelector('canvas')!;
      return { clientWidth, density: devicePixelRatio, pixels: width / clientWidth };
    });
  const { clientWidth } = await look();
  const { targetInfo } = await (await page.context().newCDPSession(page)).send('Target.getTargetInfo');
  const { windowId, bounds } = await tools.send('Browser.getWindowForTarget', { targetId: targetInfo.targetId });
  // At density 2 the same page needs twice the pixels: 500 wide becomes 1000.
  const [width, height] = [bounds.width! * 2, bounds.height! * 2];
  await tools.send('Browser.setWindowBounds', { windowId, bounds: { left: 1100, top: 20, width, height } });
  await expect.poll(look, { timeout: 10_000 }).toEqual({ clientWidth, density: 2, pixels: 2 });
});
