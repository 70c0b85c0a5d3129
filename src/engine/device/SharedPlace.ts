import type { StoragePlace } from './storage';

/** Holds the name of the tab that may write. */
const WRITER = 'playing_tab';

/**
 * A storage place that several tabs share. The tab that began to use it last is the only one that may write:
 * all others hold an old state in memory.
 */
export class SharedPlace implements StoragePlace {
  /** The writer's name as this tab left it; undefined until the place is first used. */
  private claimed?: string | null;

  constructor(
    private readonly place: StoragePlace,
    private readonly tab: string,
  ) {}

  /** True once another tab has taken over. */
  get isTakenOver() {
    if (this.claimed === undefined) return false;
    const writer = this.place.getItem(WRITER);
    return writer !== null && writer !== this.claimed;
  }

  getItem(key: string) {
    this.claim();
    return this.place.getItem(key);
  }
  setItem(key: string, text: string) {
    this.checkWriter();
    this.place.setItem(key, text);
  }
  removeItem(key: string) {
    this.checkWriter();
    this.place.removeItem(key);
  }
  keys() {
    return this.place.keys().filter(key => key !== WRITER);
  }

  private claim() {
    if (this.claimed !== undefined) return;
    try {
      this.place.setItem(WRITER, this.tab);
    } catch {
      // a full place can still be read, and its records can be replaced
    }
    this.claimed = this.place.getItem(WRITER);
  }

  private checkWriter() {
    this.claim();
    if (this.isTakenOver) throw new Error('another tab has taken over');
  }
}
