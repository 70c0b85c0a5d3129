// Pictures of levels and screens on one sheet: npm run look -- <levelID, screen or file> … [--moves] [--out file.png]
import { writeFileSync } from 'node:fs';
import { createServer } from 'vite';
import { openBrowser } from './browser.ts';
import type { Look } from './look/page.ts';

const wanted = process.argv.slice(2);
const takeFlag = (flag: string, values = 0) => {
  const at = wanted.indexOf(flag);
  return at < 0 ? undefined : wanted.splice(at, 1 + values);
};
const withMoves = !!takeFlag('--moves');
const [, file = 'look.png'] = takeFlag('--out', 1) ?? [];
if (!wanted.length) throw new Error('Which ones? npm run look -- <levelID or screen> … [--moves] [--out file.png]');

const server = await createServer({
  logLevel: 'error',
  cacheDir: 'node_modules/.vite-look',
  server: { port: 5300, hmr: false, watch: null },
  // found while the page runs, a package would make it load again
  optimizeDeps: { include: ['pixi.js', 'planck'], noDiscovery: true },
});
await server.listen();
const browser = await openBrowser();
try {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
  let current = '';
  page.on('console', message => {
    if (message.type() === 'error' || message.type() === 'warning') console.error(`${current}: ${message.text()}`);
  });
  page.on('pageerror', error => console.error(`${current}: ${error.stack}`));
  await page.goto(`${server.resolvedUrls?.local[0]}tools/look/index.html`);
  await page.waitForFunction('!!window.look');
  for (current of wanted) {
    const show = page.evaluate(([what, moves]) => (window as unknown as { look: Look }).look.show(what, moves), [
      current,
      withMoves,
    ] as const);
    await show.catch(error => {
      console.error(`${current}: ${error.message}`);
      process.exitCode = 1;
    });
  }
  const image = await page.evaluate(() => (window as unknown as { look: Look }).look.sheet());
  writeFileSync(file, Buffer.from(image.slice(image.indexOf(',') + 1), 'base64'));
  console.log(file);
} finally {
  await browser.close();
  await server.close();
}
