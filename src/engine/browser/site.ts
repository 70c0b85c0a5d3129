import type { Site } from '../load/retry';

/** Failed imports in a row, of files that the server does send, after which the browser is to blame. */
const REMEMBERED_FAILURE = 3;

/** The entry script's name holds a hash of all other scripts. */
const versionOf = (page: Document) => page.querySelector('script[type=module][src]')?.getAttribute('src');

/** The version that a reload would bring; undefined when the site can't be reached. */
export async function liveVersion() {
  const answer = await fetch(location.href, { cache: 'no-cache' }).catch(() => null);
  const html = answer?.ok ? await answer.text().catch(() => '') : '';
  return versionOf(new DOMParser().parseFromString(html, 'text/html')) ?? undefined;
}

/**
 * Asks for a script in place of the module loader. Where it comes, it mends Safari: that keeps a failed preload and uses
 * it for every import, even after the page was reloaded, until the script has been fetched in another way.
 */
async function refetch(address: string) {
  const answer = await fetch(address, { cache: 'reload' }).catch(() => null);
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
    // once for each version: a file may be missing in the new one too
    if (live !== versionOf(document) || states.includes('gone')) return past.includes(live) ? undefined : live;
    if (!failedImport) return;
    // older browsers never ask again for a script that has failed once
    const failures = states.includes('unreachable') ? 0 : (this.failuresInARow.get(failedImport) ?? 0) + 1;
    this.failuresInARow.set(failedImport, failures);
    // each further time takes twice as long, so that it is no loop
    const reloads = past.filter(reason => reason === failedImport).length;
    if (failures >= REMEMBERED_FAILURE * 2 ** reloads) return failedImport;
  }

  private async check(script: string) {
    const state = await refetch(script);
    if (state === 'there') this.failedScripts.delete(script);
    return state;
  }
}
