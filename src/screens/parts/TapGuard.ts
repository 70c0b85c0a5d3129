import { InputBlocker } from '#engine';

/** Seconds for which what has just appeared takes no taps: they were meant for what was there before. */
export const GUARD = 0.6;

/** Keeps taps from what lies behind its node, for a moment each time it is raised. */
export class TapGuard extends InputBlocker {
  isUp = false;

  override get takesTouches() {
    return this.isUp;
  }

  raise() {
    this.isUp = true;
    this.cancel();
    this.after(GUARD, () => void (this.isUp = false));
  }
}
