import { clock } from '../device/clock';
import { onReset } from '../reset';
import { MissingResource } from './resources';

/** Milliseconds between two attempts; the last pause repeats. */
const PAUSES = [300, 1000, 2000, 3000];
/** A load that neither comes nor fails counts as late after so many milliseconds. */
const LATE = 6000;

/** The web site that the game's files come from. */
export interface Site {
  /** After a failed load: true when only a fresh page can mend it, as after a new version has replaced the files. */
  needsReload(error: unknown): Promise<boolean>;
  reload(): void;
}

/** "late": a file is slow or has failed. "outdated": the page will reload as soon as nothing would be lost. */
export type LoadTrouble = 'late' | 'outdated' | null;

const troubles = new Map<object, LoadTrouble>();
const holds = new Set<() => boolean>();
onReset(() => {
  troubles.clear();
  holds.clear();
});

/** The state of the loads that the player waits for. */
export const loading = {
  site: null as Site | null,
  onTrouble: (_trouble: LoadTrouble) => {},
  /** Keeps the page from reloading while `isAtStake` is true. Returns the call that ends the hold. */
  holdReload(isAtStake: () => boolean) {
    holds.add(isAtStake);
    return () => void holds.delete(isAtStake);
  },
};

function report(wait: object, trouble: LoadTrouble) {
  if (trouble) troubles.set(wait, trouble);
  else if (!troubles.delete(wait)) return;
  const all = [...troubles.values()];
  loading.onTrouble(all.includes('outdated') ? 'outdated' : (all[0] ?? null));
}

/**
 * For a load that the player waits for: repeats it until it succeeds. Rejects only when the game has no such
 * resource, and never settles once `isWanted` is false.
 */
export function keepTrying<T>(load: () => Promise<T>, isWanted = () => true): Promise<T> {
  return new Promise((resolve, reject) => {
    const wait = {};
    let isOver = false;
    let failures = 0;
    const watch = clock.every(LATE, () => (isWanted() ? report(wait, troubles.get(wait) ?? 'late') : end()));

    function end() {
      isOver = true;
      watch.stop();
      report(wait, null);
    }

    function attempt() {
      if (isOver || !isWanted()) return end();
      load().then(found => {
        end();
        if (isWanted()) resolve(found);
      }, onFailure);
    }

    function onFailure(error: unknown) {
      if (isOver || !isWanted()) return end();
      if (error instanceof MissingResource) {
        end();
        return reject(error);
      }
      if (!failures) console.warn('a load has failed and is tried again', error);
      // a single failure is not shown to the player
      else report(wait, troubles.get(wait) ?? 'late');
      clock.after(PAUSES[failures++] ?? PAUSES.at(-1)!, attempt);
      void reloadIfNeeded(error);
    }

    async function reloadIfNeeded(error: unknown) {
      const { site } = loading;
      if (!(await site?.needsReload(error)) || isOver || !isWanted()) return;
      if ([...holds].some(isAtStake => isAtStake())) report(wait, 'outdated');
      else site?.reload();
    }

    attempt();
  });
}
