/** A runtime timer; it belongs to no scene and goes on while the game is paused. */
export interface Timer {
  stop(): void;
}

/** What drives the clock: the page gives the real one, tests step their own. */
export interface ClockSource {
  now(): number;
  after(ms: number, call: () => void): Timer;
}

/** A clock that moves only when it is told to; timers run in the order of their time, then of their setting. */
export class SteppedClock implements ClockSource {
  private waiting: { at: number; order: number; call: () => void }[] = [];
  private order = 0;

  constructor(private time = Date.UTC(2026, 0, 1)) {}

  now() {
    return this.time;
  }

  after(ms: number, call: () => void): Timer {
    const entry = { at: this.time + Math.max(0, ms), order: this.order++, call };
    this.waiting.push(entry);
    return { stop: () => void (this.waiting = this.waiting.filter(other => other !== entry)) };
  }

  /** Moves on by `ms` and runs what is due on the way, each call at its own time. */
  advance(ms: number) {
    const end = this.time + ms;
    while (this.runNext(end));
    this.time = end;
  }

  /** Runs the next timer if it is due by then, so that promises can settle between timers. */
  runNext(end: number): boolean {
    const next = this.nextUntil(end);
    if (!next) return false;
    this.waiting.splice(this.waiting.indexOf(next), 1);
    this.time = Math.max(this.time, next.at);
    next.call();
    return true;
  }

  /** Sets the date by hand, as a player may; pending timers keep their remaining time. */
  setDate(ms: number) {
    const shift = ms - this.time;
    for (const entry of this.waiting) entry.at += shift;
    this.time = ms;
  }

  private nextUntil(end: number) {
    let first: (typeof this.waiting)[number] | undefined;
    for (const entry of this.waiting) {
      if (entry.at > end + 1e-6) continue;
      if (!first || entry.at < first.at || (entry.at === first.at && entry.order < first.order)) first = entry;
    }
    return first;
  }
}

let source: ClockSource = new SteppedClock();

/** The game's one source of dates and runtime timers. */
export const clock = {
  use(other: ClockSource) {
    source = other;
  },
  /** Milliseconds since 1970. */
  now: () => source.now(),
  after: (ms: number, call: () => void): Timer => source.after(ms, call),
  every(ms: number, call: () => void): Timer {
    let timer: Timer;
    const again = () => {
      timer = source.after(ms, again);
      call();
    };
    timer = source.after(ms, again);
    return { stop: () => timer.stop() };
  },
};
