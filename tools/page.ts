import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { openBrowser } from './browser.js';

/** Serves the project with its modules as they lie on the disk. */
export async function serveProject() {
  const server = await createServer({
    logLevel: 'error',
    cacheDir: 'node_modules/.vite-pages',
    server: { port: 5300, hmr: false, watch: null },
    // a package that is found while the page runs would make it load again
    optimizeDeps: { include: ['pixi.js', 'pixi.js/filters', 'pixi.js/unsafe-eval', 'planck'], noDiscovery: true },
  });
  await server.listen();
  return { address: server.resolvedUrls!.local[0]!, close: () => server.close() };
}

/** Opens a module alone in a page and waits for what it puts on `window`. */
export async function openModule(path: string, name: string, { width = 375, height = 667, density = 2 } = {}) {
  const server = await serveProject();
  const browser = await openBrowser();
  const close = async () => {
    await browser.close();
    await server.close();
  };
  try {
    const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: density });
    const open = async () => {
      const page: Page = await context.newPage();
      const faults: string[] = [];
      page.on('pageerror', error => faults.push(error.stack || `${error}`));
      page.on('console', message => message.type() === 'error' && faults.push(message.text()));
      page.on('response', answer => answer.status() >= 400 && faults.push(`${answer.status()} ${answer.url()}`));
      await page.goto(`${server.address}tools/page.html?${path}`);
      await page
        .waitForFunction(global => global in window, name, { polling: 50 })
        .catch(error => {
          throw new Error(`${path} did not start: ${faults.join('\n')}`, { cause: error });
        });
      return page;
    };
    return { page: await open(), openAnother: open, close };
  } catch (error) {
    await close();
    throw error;
  }
}
