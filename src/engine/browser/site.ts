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

async function probe(address: string) {
  const answer = await fetch(address, { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  if (!answer) return 'unreachable';
  // some hosts answer with the page for every file they don't have
  const isPage = answer.ok && answer.headers.get('Content-Type')?.includes('html');
  if (isPage || answer.status === 404 || answer.status === 410) return 'gone';
  return answer.ok ? 'there' : 'unreachable';
}

/** Why this tab has reloaded so far. The history entry keeps it, also where storage is refused. */
const pastReasons = (): string[] => history.state?.reloadedFor ?? [];

/** Tells a dropped connection from files that are gone. It reloads once for each reason, so never in a loop. */
export class WebSite implements Site {
  /** A failed import names only the script that was asked for, not the one below it that failed. */
  private readonly failedScripts = new Set<string>();
  private readonly failuresInARow = new Map<string, number>();
  private reason = '';

  constructor() {
    const note = ({ target }: Event) => {
      if (target instanceof HTMLLinkElement && target.rel === 'modulepreload') this.failedScripts.add(target.href);
    };
    addEventListener('error', note, true);
  }

  async needsReload(error: unknown) {
    const reason = await this.reasonToReload(/https?:\S+\.js/.exec(`${(error as Error).cause}`)?.[0]);
    if (!reason || pastReasons().includes(reason)) return false;
    this.reason = reason;
    return true;
  }

  reload() {
    if (pastReasons().includes(this.reason)) return;
    history.replaceState({ reloadedFor: [...pastReasons(), this.reason] }, '');
    location.reload();
  }

  private async reasonToReload(script?: string) {
    const live = await liveVersion();
    if (!live) return;
    if (live !== versionOf(document)) return live;
    const states = await Promise.all([...new Set([script ?? [], ...this.failedScripts].flat())].map(probe));
    if (states.includes('gone')) return live;
    if (!script) return;
    // older browsers never ask again for a script that has failed once
    const failures = states.includes('unreachable') ? 0 : (this.failuresInARow.get(script) ?? 0) + 1;
    this.failuresInARow.set(script, failures);
    if (failures >= REMEMBERED_FAILURE) return script;
  }
}
