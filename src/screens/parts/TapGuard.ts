import { fingers, InputBlocker, point, type Touch } from '#engine';

/** Seconds for which a tap may be the echo of the last one, which was meant for what was there before. */
const ECHO = 0.3;
/** An echo is at most so many px away from the last tap, moves no further than this, and lasts no longer. */
const NEAR = 80;
const STILL = 20;
const SHORT = 0.5;

/**
 * Keeps the echo of the last tap from what lies behind its node, for a moment each time it is raised, or until another
 * touch shows that the player means what is there now.
 */
export class TapGuard extends InputBlocker {
  isUp = false;
  /** The fingers that may be an echo. */
  private readonly held = new Map<number, Touch>();

  override get takesTouches() {
    return this.isUp;
  }

  raise() {
    this.isUp = true;
    this.cancel(this.lower);
    this.after(ECHO, this.lower);
  }
  private lower = () => void (this.isUp = false);

  override touched(touch: Touch) {
    const { id, phase, point: at, start } = touch;
    const isOther = phase === 'start' && !(fingers.lastUp && point.distance(at, fingers.lastUp) < NEAR);
    const isStroke = phase === 'move' && point.distance(at, start) > STILL;
    if (isOther || isStroke) return this.pass(touch);
    if (phase === 'start') {
      this.held.set(id, touch);
      this.after(SHORT, () => void (this.held.get(id) === touch && this.pass(touch)));
    } else if (phase !== 'move') this.held.delete(id);
  }

  private pass(touch: Touch) {
    this.held.delete(touch.id);
    this.lower();
    touch.letThrough();
  }
}
