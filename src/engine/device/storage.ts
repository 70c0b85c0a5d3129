/** A key-value store for strings; the page supplies the browser's, a test its own. */
export interface StoragePlace {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
  keys(): string[];
}

export class MemoryPlace implements StoragePlace {
  constructor(readonly texts = new Map<string, string>()) {}
  getItem(key: string) {
    return this.texts.get(key) ?? null;
  }
  setItem(key: string, text: string) {
    this.texts.set(key, text);
  }
  removeItem(key: string) {
    this.texts.delete(key);
  }
  keys() {
    return [...this.texts.keys()];
  }
}

let place: StoragePlace = new MemoryPlace();
/** Values that the store refused are kept here for this run; null marks a removed key. */
let refused = new Map<string, string | null>();

function attempt<T>(what: string, act: () => T, otherwise: T): T {
  try {
    return act();
  } catch (error) {
    console.warn(`storage: ${what} refused, kept in memory for this run`, error);
    return otherwise;
  }
}

const works = (what: string, act: () => void) => attempt(what, () => (act(), true), false);

/** Texts that survive a restart. It never throws: what can't be stored is kept in memory. */
export const storage = {
  use(other: StoragePlace) {
    place = other;
    refused = new Map();
  },
  get(key: string): string | null {
    const kept = refused.get(key);
    return kept !== undefined ? kept : attempt(`reading "${key}"`, () => place.getItem(key), null);
  },
  /** False when the text is only kept in memory. */
  set(key: string, text: string): boolean {
    const stored = works(`writing "${key}"`, () => place.setItem(key, text));
    if (stored) refused.delete(key);
    else refused.set(key, text);
    return stored;
  },
  remove(key: string) {
    if (works(`removing "${key}"`, () => place.removeItem(key))) refused.delete(key);
    else refused.set(key, null);
  },
  keys(): string[] {
    const all = new Set(attempt('listing', () => place.keys(), []));
    for (const [key, text] of refused) text === null ? all.delete(key) : all.add(key);
    return [...all];
  },
};
