import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSite } from '../../src/engine/browser/site';

const SCRIPT = 'https://game.test/assets/level.js';
const page = { querySelector: () => ({ getAttribute: () => './assets/index.js' }) };

class Link {
  rel = 'modulepreload';
  href = SCRIPT;
}

let isOnline: boolean;
/** What the page tells of an element that failed. */
let tellFailure: (event: unknown) => void;
let history: { state: unknown; replaceState: (state: unknown) => void };
beforeEach(() => {
  isOnline = false;
  history = { state: null, replaceState: state => void (history.state = state) };
  vi.stubGlobal('history', history);
  vi.stubGlobal('HTMLLinkElement', Link);
  vi.stubGlobal('document', page);
  vi.stubGlobal(
    'DOMParser',
    class {
      parseFromString = () => page;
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

test.each([
  ['Safari', 'Importing a module script failed.'],
  ['Chromium', `Failed to fetch dynamically imported module: ${SCRIPT}`],
  ['Firefox', `error loading dynamically imported module: ${SCRIPT}`],
])(
  '%s reloads when a script still fails that the site does send, each time after more failures',
  async (_, message) => {
    const error = new Error('prefab "level" did not load', { cause: new TypeError(message) });
    const failuresUntilReload = async (site: WebSite) => {
      for (let failures = 1; failures < 20; failures++) if (await site.needsReload(error)) return failures;
      return 'no reload';
    };
    const site = new WebSite();
    tellFailure({ target: new Link() });
    expect(await failuresUntilReload(site)).toBe('no reload');
    isOnline = true;
    expect(await failuresUntilReload(site)).toBe(3);
    site.reload();
    expect(await failuresUntilReload(new WebSite())).toBe(6);
  },
);
