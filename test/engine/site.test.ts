/*
 * Checks when a page decides to reload after a script failed to load. The browser's globals are
 * replaced by small objects whose answers hang on isOnline and served. A test reports the same
 * error again and again and counts the failures until needsReload agrees.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSite } from '../../src/engine/browser/site';

const SCRIPT = 'https://game.test/assets/level.js';
/** A page whose own script has such a name. */
function pageOf(version: string) {
  const script = { getAttribute: () => version };
  return { scripts: [script], querySelector: () => script };
}

class Link {
  rel = 'modulepreload';
  href = SCRIPT;
}

let isOnline: boolean;
/** The version that the server has. */
let served: string;
/** What the page tells of an element that failed. */
let tellFailure: (event: unknown) => void;
let history: { state: unknown; replaceState: (state: unknown) => void };
beforeEach(() => {
  isOnline = false;
  served = 'index.js';
  // Outlives a WebSite within a test, as the state of a real page outlives a reload.
  history = { state: null, replaceState: state => void (history.state = state) };
  vi.stubGlobal('history', history);
  vi.stubGlobal('HTMLLinkElement', Link);
  vi.stubGlobal('document', pageOf(served));
  vi.stubGlobal(
    'DOMParser',
    class {
      parseFromString = () => pageOf(served);
    },
  );
  vi.stubGlobal('location', { href: 'https://game.test/', reload() {} });
  vi.stubGlobal('addEventListener', (_name: string, listener: typeof tellFailure) => void (tellFailure = listener));
  vi.stubGlobal('fetch', async (address: string, { method = 'GET' } = {}) => {
    // no other request makes Safari forget that the preload has failed
    if (address === SCRIPT) expect(method).toBe('GET');
    if (address === SCRIPT && !isOnline) throw new TypeError('Load failed');
    return new Response('');
  });
});
afterEach(() => vi.unstubAllGlobals());

async function failuresUntilReload(site: WebSite, message: string) {
  const error = new Error('prefab "level" did not load', { cause: new TypeError(message) });
  // Gives the number of the failure that first asks for a reload, and gives up after 19.
  for (let failures = 1; failures < 20; failures++) if (await site.needsReload(error)) return failures;
  return 'no reload';
}

test.each([
  ['Safari', 'Importing a module script failed.'],
  ['Chromium', `Failed to fetch dynamically imported module: ${SCRIPT}`],
  ['Firefox', `error loading dynamically imported module: ${SCRIPT}`],
])(
  '%s reloads when a script still fails that the site does send, each time after more failures',
  async (_, message) => {
    const site = new WebSite();
    // Safari's message names no address, so the failed link is what tells which script it was.
    tellFailure({ target: new Link() });
    expect(await failuresUntilReload(site, message)).toBe('no reload');
    isOnline = true;
    expect(await failuresUntilReload(site, message)).toBe(3);
    site.reload();
    // A new WebSite is the page after its reload. With the history kept, it waits for 6 failures
    // instead of 3.
    expect(await failuresUntilReload(new WebSite(), message)).toBe(6);
  },
);

test('a page reloads for a new version, and again after more failures when that has brought the old one', async () => {
  isOnline = true;
  served = 'new.js';
  // The document keeps index.js while the server has new.js, so the first reload seems to have
  // changed nothing and the second page waits longer.
  for (const failures of [1, 3]) {
    const site = new WebSite();
    expect(await failuresUntilReload(site, 'Importing a module script failed.')).toBe(failures);
    site.reload();
  }
});
