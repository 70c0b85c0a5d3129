// Plays levels of the finished site with real touches: one of each family, or those that `npm run tour` names.
import { dirname } from 'node:path';
import type { Browser, CDPSession, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type Exceptions, movesByStage } from '../../src/play/solving';
import { openBlindBrowser } from '../../tools/browser.js';
import { BuiltSite, openTitle, PHONE } from '../../tools/site';
import { type ListedLevel, levelFile, levelFiles, namedLevels } from '../levels/files';
import type * as Hands from './siteHands';

/**
 * Exists in the page, not here. The import of Hands is for types alone, so its code, which stops
 * the game's refresh as it loads, doesn't run in Node.
 */
declare const loadHands: () => Promise<typeof Hands>;

const TOUCH = { down: 'touchStart', move: 'touchMove', up: 'touchEnd' } as const;

vi.setConfig({ testTimeout: 900_000, maxConcurrency: namedLevels ? 5 : 2 });

let site: BuiltSite;
let browser: Browser;
beforeAll(async () => {
  site = await BuiltSite.open({ withHands: true });
  browser = await openBlindBrowser();
}, 600_000);
afterAll(async () => {
  await browser?.close();
  site?.close();
});

/** A page at the site's title screen, with the errors that it has logged. */
class Phone {
  readonly faults: string[] = [];
  /**
   * The fingers that are down, by id, with the last place of each.
   */
  private readonly fingers = new Map<number, Hands.Report>();

  /**
   * Private because the CDP session has to be awaited first; open does that and registers
   * touchScreen.
   */
  private constructor(
    readonly page: Page,
    private readonly screen: CDPSession,
  ) {
    page.on('pageerror', error => this.faults.push(`${error.stack}`));
    page.on('console', line => line.type() === 'error' && this.faults.push(line.text()));
    page.on('response', answer => answer.status() >= 400 && this.faults.push(`${answer.status()} ${answer.url()}`));
  }

  static async open() {
    const page = await browser.newPage({ ...PHONE, hasTouch: true, locale: 'zh-CN' });
    const phone = new Phone(page, await page.context().newCDPSession(page));
    await page.exposeFunction('touchScreen', (reports: Hands.Report[]) => phone.touch(reports));
    await openTitle(page, site.address);
    return phone;
  }

  /** Settles when the page has received all touches. */
  private async touch(reports: Hands.Report[]) {
    // The events are sent without waiting in between, in the order of the reports. fingers is
    // updated before each one, so it carries the state of its own moment.
    const sent = reports.map(report => {
      const { kind, id } = report;
      kind === 'up' ? this.fingers.delete(id) : this.fingers.set(id, report);
      // A move lists all fingers that are down, a lift just the one that leaves. With 1 and 2
      // down, moving 1 sends both, and lifting 1 sends only 1.
      const touchPoints = (kind === 'up' ? [report] : [...this.fingers.values()]).map(({ id, x, y }) => ({ id, x, y }));
      return this.screen.send('Input.dispatchTouchEvent', { type: TOUCH[kind], touchPoints });
    });
    await Promise.all(sent);
  }

  async play({ id, load }: ListedLevel) {
    const { solve, exceptions = {} } = await load();
    const { noWin, endless } = exceptions as Exceptions;
    for (const [step, moves] of movesByStage(solve)) {
      const stage: unknown[] = [id, step, moves];
      // The function runs in the page and can't see this scope, so the stage goes along as an
      // argument.
      const isWon = await this.page.evaluate(
        async stage => (await loadHands()).play(...(stage as Parameters<typeof Hands.play>)),
        stage,
      );
      if (!isWon && !noWin && !endless) this.faults.push(`stage ${step} is not won`);
    }
    // Hands the faults over and empties the list, as the page may go on with another level.
    return this.faults.splice(0);
  }
}

/** A page that had no fault goes on with the next level. */
const idle: Phone[] = [];

async function faultsOf(level: ListedLevel) {
  // pop takes the page out at once, so two levels that run together can't get the same one.
  const phone = idle.pop() ?? (await Phone.open());
  const faults = await phone.play(level).catch(error => [`${error}`]);
  // A page with a fault may be left in any state, so it is closed and the next level gets another.
  if (faults.length) await phone.page.close();
  else idle.push(phone);
  return faults;
}

/**
 * Puts the folders of single stories into one family: "x/stories/a" becomes "x/stories".
 */
const familyOf = ({ path }: ListedLevel) => dirname(path).replace(/\/stories\/.*/, '/stories');
/**
 * A later level replaces an earlier one with the same key, so the last of each family is played.
 */
const oneOfEach = [...new Map(levelFiles.map(level => [familyOf(level), level])).values()];

// Tests that run together need the expect of their own context, so that a failure is put down to
// the right one.
test.concurrent.for(namedLevels ?? oneOfEach)('level $id', async (level, { expect }) => {
  expect(await faultsOf(level)).toEqual([]);
});

test.skipIf(namedLevels)('a sound that the site lacks is found', async () => {
  const phone = await Phone.open();
  // Set after the title has opened, and never taken back, so tests that need sounds have to come
  // before this one.
  site.trouble = path => path.endsWith('.mp3') && 'gone';
  expect((await phone.play(levelFile('-103')!)).join()).toMatch(/sound "\w+" can't be played/);
});
