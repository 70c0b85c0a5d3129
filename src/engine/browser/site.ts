import type { Site } from '../load/retry';

/** Failed imports in a row, of files that the server does send, after which the browser is to blame. */
const REMEMBERED_FAILURE = 3;

/** Asks for a file in place of the browser's own loader. */
const ask = (address: string, cache: RequestCache) => fetch(address, { cache }).catch(() => null);

/**
 * The version that a reload would bring: the name of the page's own script, which holds a hash of all others. Undefined
 * when that can't be reached, as while the files are being replaced: a reload would end the game.
 */
export async function liveVersion() {
  const answer = await ask(location.href, 'no-cache');
  const html = answer?.ok ? await answer.text().catch(() => '') : '';
  const page = new DOMParser().parseFromString(html, 'text/html');
  const version = page.querySelector('script[type=module][src]')?.getAttribute('src');
  if (!version) return;
  const script = await ask(version, 'no-cache');
  // only its status counts: the whole script would delay the file that the player waits for
  script?.body?.cancel().catch(() => {});
  if (stateOf(script) === 'there') return version;
}

function stateOf(answer: Response | null) {
  if (!answer) return 'unreachable';
  // some hosts answer with the page for every file they don't have
  const isPage = answer.ok && answer.headers.get('Content-Type')?.includes('html');
  if (isPage || answer.status === 404 || answer.status === 410) return 'gone';
  return answer.ok ? 'there' : 'unreachable';
}

/** Why this tab has reloaded so far. The history entry keeps it, also where storage is refused. */
const pastReasons = (): string[] => history.state?.reloadedFor ?? [];

/** Tells a dropped connection from files that are gone, and mends what a fresh page can mend. */
export class WebSite implements Site {
  /** A failed import names only the script that was asked for, not the one below it that failed; in Safari none. */
  private readonly failedScripts = new Set<string>();
  /** By the load's own message. */
  private readonly failuresInARow = new Map<string, number>();
  private reason = '';

  constructor() {
    const note = ({ target }: Event) => {
      if (target instanceof HTMLLinkElement && target.rel === 'modulepreload') this.failedScripts.add(target.href);
    };
    addEventListener('error', note, true);
  }

  async needsReload(error: unknown) {
    const { message, cause } = error as Error;
    const script = /https?:\S+\.js/.exec(`${cause}`)?.[0];
    if (script) this.failedScripts.add(script);
    const isImport = /\bmodule\b/.test(`${cause}`);
    const reason = await this.reasonToReload(isImport ? message : undefined);
    if (reason) this.reason = reason;
    return !!reason;
  }

  reload() {
    history.replaceState({ reloadedFor: [...pastReasons(), this.reason] }, '');
    location.reload();
  }

  private async reasonToReload(failedImport?: string) {
    const live = await liveVersion();
    if (!live) return;
    const states = await Promise.all([...this.failedScripts].map(address => this.check(address)));
    const past = pastReasons();
    // extensions may have put scripts of their own into this page
    const isOutdated = [...document.scripts].every(script => script.getAttribute('src') !== live);
    const isGone = states.includes('gone');
    if ((isOutdated || isGone) && !past.includes(live)) return live;
    // a file may be missing in the new version too
    if (!failedImport || (isGone && !isOutdated)) return;
    // older browsers never ask again for a script that has failed once, and a reload may have brought the old page again
    const failures = states.includes('unreachable') ? 0 : (this.failuresInARow.get(failedImport) ?? 0) + 1;
    this.failuresInARow.set(failedImport, failures);
    // each further time takes twice as long, so that it is no loop
    const reloads = past.filter(reason => reason === failedImport).length;
    if (failures >= REMEMBERED_FAILURE * 2 ** reloads) return failedImport;
  }

  /**
   * Where a script comes, this mends Safari: that keeps a failed preload and uses it for every import, even after the page
   * was reloaded, until the script has been fetched in another way.
   */
  private async check(script: string) {
    const state = stateOf(await ask(script, 'reload'));
    if (state === 'there') this.failedScripts.delete(script);
    return state;
  }
}
