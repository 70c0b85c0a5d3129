import { chromium } from 'playwright-core';
import { findChromium } from './chromium.js';

/**
 * Opens the machine's Chromium without a window; it draws WebGL in software where there is no graphics card.
 * @param {string[]} flags
 */
export function openBrowser(...flags) {
  const executablePath = findChromium();
  if (!executablePath) throw new Error('There is no Chromium here: install it, or set CHROMIUM to its path.');
  return chromium.launch({
    executablePath,
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-quic', ...flags],
  });
}

/** Opens one whose pages do all but paint, for tests that look at no pixel: in software that takes most of their time. */
export async function openBlindBrowser() {
  const browser = await openBrowser();
  const stopPainting = () => Object.assign(WebGL2RenderingContext.prototype, { clear() {}, drawElements() {} });
  browser.on('context', context => context.addInitScript(stopPainting));
  return browser;
}
