import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};

/** The finished site, served as any web host does, texts compressed. It counts what goes over the wire. */
export class BuiltSite {
  readonly folder = mkdtempSync(join(tmpdir(), 'site-'));
  /** The paths that were asked for, in order. */
  readonly requests: string[] = [];
  /** Lets a test cut the connection for a file, or take the file away. */
  trouble: (path: string) => 'dropped' | 'gone' | false = () => false;
  /** What the site allows its pages, such as "script-src 'self'". */
  policy = '';
  private readonly sockets: Socket[] = [];
  private lastRequest = 0;

  private readonly server = createServer((request, response) => {
    // a browser resolves "..", but others may ask with it for any file of the machine
    const path = new URL(`http://localhost${request.url}`).pathname.replace(/\/$/, '/index.html');
    this.lastRequest = Date.now();
    this.requests.push(path);
    const trouble = this.trouble(path);
    if (trouble === 'dropped') return void request.socket.destroy();
    if (trouble === 'gone' || !existsSync(join(this.folder, path))) return void response.writeHead(404).end();
    const type = types[extname(path)] ?? '';
    const file = readFileSync(join(this.folder, path));
    const isText = /html|javascript|svg/.test(type);
    response.writeHead(200, {
      'Content-Type': type,
      'Content-Security-Policy': this.policy,
      ...(isText && { 'Content-Encoding': 'gzip' }),
    });
    response.end(isText ? gzipSync(file) : file);
  }).on('connection', socket => this.sockets.push(socket));

  /** `withHands` adds one file, by which a test can play the site's levels. */
  static async open({ withHands = false } = {}) {
    const site = new BuiltSite();
    // the folder is ours alone, so another build may run beside this one
    const how = ['--bypass-lock', '--emptyOutDir', '--logLevel', 'error', '--outDir', site.folder];
    execFileSync(process.execPath, ['node_modules/vite/bin/vite.js', 'build', ...how], {
      env: { ...process.env, NODE_ENV: 'production', WITH_HANDS: withHands ? '1' : '' },
    });
    await new Promise<void>(ready => site.server.listen(0, 'localhost', ready));
    return site;
  }

  get address() {
    return `http://localhost:${(this.server.address() as AddressInfo).port}/`;
  }

  /** The KiB that are sent during some work, and after it until no request has come for `quiet` milliseconds. */
  async weigh(work: () => Promise<unknown>, quiet: number) {
    const sent = () => this.sockets.reduce((sum, { bytesWritten }) => sum + bytesWritten, 0) / 1024;
    const before = sent();
    await work();
    this.lastRequest = Date.now();
    while (Date.now() - this.lastRequest < quiet) await new Promise(resolve => setTimeout(resolve, 5));
    return sent() - before;
  }

  close() {
    this.server.closeAllConnections();
    this.server.close();
    rmSync(this.folder, { recursive: true });
  }
}

/** The finished site exposes no state, so tests follow it by what it writes to the console. */
export const told = (page: Page, words: string) =>
  page.waitForEvent('console', { predicate: line => line.text().includes(words), timeout: 90_000 });

export const PHONE = { viewport: { width: 375, height: 667 }, deviceScaleFactor: 0.5 };
export const TITLE_SHOWN = '[GameStart]';
export const LEVEL_SHOWN = '关卡加载成功';

export const openTitle = (page: Page, address: string) => Promise.all([told(page, TITLE_SHOWN), page.goto(address)]);
export const tapStart = (page: Page) => Promise.all([told(page, LEVEL_SHOWN), page.mouse.click(187, 551)]);
