import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';
import type * as Engine from '../../src/engine';
import type { Point, Size } from '../../src/engine';
import type { Spot } from '../../src/play/solving/moves';
import type * as Spots from '../../src/play/solving/spots';
import { openBlindBrowser } from '../../tools/browser.js';
import { serveProject } from '../../tools/page';

interface InPage {
  engine: typeof Engine;
  spots: typeof Spots;
  events: string[];
}
declare global {
  /** Exists in the page only. */
  const game: InPage;
}

/** Serves the game and opens it in Chromium, once for a test file. */
export async function openGame() {
  return new Served(await serveProject(), await openBlindBrowser());
}

class Served {
  constructor(
    private readonly server: Awaited<ReturnType<typeof serveProject>>,
    private readonly browser: Browser,
  ) {}

  /** Opens a fresh browser context without saved data, and closes the previous one. */
  async newPlayer(size: Size = { width: 375, height: 667 }) {
    await Promise.all(this.browser.contexts().map(context => context.close()));
    // few pixels, for the machine draws them all by itself
    const phone = { viewport: size, deviceScaleFactor: 0.5, hasTouch: true, locale: 'zh-CN' };
    return this.open(await this.browser.newContext(phone));
  }

  /** Closes the page abruptly, and opens a new one with the same saved data. */
  async kill({ page }: GamePage) {
    const gone = page.waitForEvent('crash');
    const tools = await page.context().newCDPSession(page);
    tools.send('Page.crash').catch(() => {});
    await gone;
    return this.open(page.context());
  }

  private async open(context: BrowserContext) {
    const page = await context.newPage();
    const touches = await context.newCDPSession(page);
    return new GamePage(page, touches, this.server.address);
  }

  async close() {
    await this.browser.close();
    await this.server.close();
  }
}

/** The game in a browser, played with real touches and seen through the names of its nodes. */
export class GamePage {
  /** The errors that the page has logged. */
  readonly complaints: string[] = [];

  constructor(
    readonly page: Page,
    private readonly touches: CDPSession,
    private readonly address: string,
  ) {
    page.on('pageerror', error => this.complaints.push(`${error.stack}`));
    page.on('console', message => void (message.type() === 'error' && this.complaints.push(message.text())));
  }

  /** Opens the game, or opens it again. It runs faster than the world, however slow the drawing is. */
  async visit(settings = '') {
    await this.page.goto(`${this.address}${settings}`);
    await this.page.evaluate(`(async () => {
      const engine = await import('/src/engine/index.ts');
      const spots = await import('/src/play/solving/spots.ts');
      const events = [];
      const emit = engine.bus.emit;
      engine.bus.emit = (name, ...args) => { events.push(name); emit(name, ...args); };
      window.game = { engine, spots, events };
      const now = Date.now;
      let ahead = 0;
      Date.now = () => now() + ahead;
      setInterval(() => {
        ahead += 1000 / 60;
        engine.runFrame();
      }, 4);
    })()`);
  }

  /** Runs in the page, where `game` is. */
  ask<T, A>(question: (argument: A) => T, argument?: A): Promise<Awaited<T>> {
    return this.page.evaluate(question as never, argument as never);
  }

  async until<A>(holds: (argument: A) => unknown, argument?: A, seconds = 90) {
    await this.page.waitForFunction(holds as never, argument as never, { timeout: seconds * 1000, polling: 50 });
  }

  untilSeen(name: string, seconds = 90) {
    return this.until(name => game.spots.findNode(game.engine.stage.root, name), name, seconds);
  }

  /** Waits for the first of several things and tells which it is. */
  async untilOneSeen(...names: string[]): Promise<string> {
    const seen = (names: string[]) => names.find(name => game.spots.findNode(game.engine.stage.root, name));
    await this.until(seen, names);
    return (await this.ask(seen, names))!;
  }

  async tap(name: string) {
    await this.untilSeen(name);
    await this.land(await this.find(name));
    await this.wait(0.05);
    await this.touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await this.wait(0.05);
  }

  /** The text that a label shows. */
  text(name: string) {
    return this.ask(
      name => game.spots.findNode(game.engine.stage.root, name)?.getAll(game.engine.Label)[0]?.text ?? '',
      name,
    );
  }

  /** The saved progress. */
  async saved(): Promise<Record<string, unknown>> {
    return JSON.parse((await this.ask(() => game.engine.storage.get('morra3'))) ?? '{}');
  }

  find(spot: Spot): Promise<Point & Size> {
    return this.ask(spot => {
      const { engine, spots } = game;
      const level = spots.findNode(engine.stage.root, 'levelNode')?.children.at(-1);
      const isThere = typeof spot !== 'string' || (level && spots.findNode(level, spot));
      return spots.seenAt(level && isThere ? level : engine.stage.root, spot);
    }, spot);
  }

  /** Waits in game time, which runs slower on a busy machine. */
  async wait(seconds: number) {
    const frame = await this.ask(() => game.engine.time.frame);
    await this.until(frame => game.engine.time.frame >= frame, frame + Math.max(1, Math.round(seconds * 60)), 120);
  }

  /** Plays the moves of the level that is on the screen. */
  solve(levelID: string, stage = 1) {
    return this.page.evaluate(
      `import('/test/browser/pageHands.ts').then(hands => hands.solve(${JSON.stringify(levelID)}, ${stage}))`,
    );
  }

  heard(event: string) {
    return this.ask(event => game.events.includes(event), event);
  }

  forget() {
    return this.ask(() => void game.events.splice(0));
  }

  private async land(at: Point) {
    const { width, height } = await this.ask(() => game.engine.screen.visible);
    const window = this.page.viewportSize()!;
    const finger = { id: 1, x: (at.x * window.width) / width, y: window.height - (at.y * window.height) / height };
    await this.touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] });
  }
}
