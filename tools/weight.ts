import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { openBrowser } from './browser.ts';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};
/** In KiB over the wire: what the page may cost until somebody taps, and a further level. */
export const LIMITS = { title: 600, level: 60 };

/** Serves a folder as any web host does, texts compressed, and counts what goes over the wire. */
async function serve(folder: string) {
  const sockets: Socket[] = [];
  let last = 0;
  const server = createServer((request, response) => {
    last = Date.now();
    const path = request.url === '/' ? '/index.html' : (request.url ?? '').replace(/\?.*/, '');
    const type = types[extname(path)] ?? '';
    const file = readFileSync(join(folder, path));
    const isText = /html|javascript|svg/.test(type);
    response.writeHead(200, { 'Content-Type': type, ...(isText && { 'Content-Encoding': 'gzip' }) });
    response.end(isText ? gzipSync(file) : file);
  });
  server.on('connection', socket => sockets.push(socket));
  await new Promise<void>(ready => server.listen(0, ready));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}/`,
    sent: () => sockets.reduce((sum, { bytesWritten }) => sum + bytesWritten, 0) / 1024,
    /** Settles when so many milliseconds have passed without a request. */
    async quiet(enough: number) {
      while (Date.now() - last < enough) await new Promise(resolve => setTimeout(resolve, 10));
    },
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}

/**
 * Builds the site, plays it up to the first level and then loads all the rest, level by level.
 * Tells what the title costs, and which level adds most.
 */
export async function weigh() {
  const folder = mkdtempSync(join(tmpdir(), 'site-'));
  // the folder is ours alone, so another build may run beside this one
  const how = ['--bypass-lock', '--emptyOutDir', '--logLevel', 'error', '--outDir', folder];
  execFileSync(process.execPath, ['node_modules/vite/bin/vite.js', 'build', ...how], {
    env: { ...process.env, NODE_ENV: 'production' },
  });
  const site = await serve(folder);
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 375, height: 667 }, locale: 'zh-CN' });
    const faults: string[] = [];
    page.on('pageerror', error => faults.push(`${error.stack}`));
    const load = (name: string) => page.evaluate(`import('/assets/${name}').then(() => {})`);
    const told = (words: string) =>
      page.waitForEvent('console', { predicate: line => line.text().includes(words), timeout: 60_000 });
    const started = told('[GameStart]');
    await page.goto(site.address);
    await started;
    // with the music and the next level, which are sent while it is looked at
    await site.quiet(2000);
    const title = site.sent();

    const level = told('关卡加载成功');
    await page.mouse.click(187, 551);
    await level;
    await site.quiet(2000);
    const chunks = readdirSync(join(folder, 'assets')).filter(name => name.endsWith('.js'));
    const levels = chunks.filter(name => name.startsWith('vantu_kel_level'));
    let heaviest = { name: '', size: 0 };
    for (const name of levels) {
      const before = site.sent();
      await load(name);
      await site.quiet(50);
      const size = site.sent() - before;
      if (size > heaviest.size) heaviest = { name, size };
    }
    // parts that need each other in a circle would fail now
    for (const name of chunks) await load(name);
    return { title, heaviest, faults };
  } finally {
    await browser.close();
    site.close();
    rmSync(folder, { recursive: true });
  }
}
