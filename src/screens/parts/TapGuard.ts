import { fingers, InputBlocker, point, type Touch, time } from '#engine';

/** Seconds after the last tap, or after the guard was raised, in which a tap may have been meant for what was before. */
const ECHO = 0.6;
/** Whoever taps on for longer than this means what is there now. */
const LONGEST = 1.5;
/** An echo is at most so many px away from the last tap, moves no further than this, and lasts no longer. */
const NEAR = 80;
const STILL = 20;
const SHORT = 0.5;

/**
 * Keeps the echoes of the last tap from what lies behind its node, each time it is raised: until they end, or until
 * another touch shows that the player means what is there now.
 */
export class TapGuard extends InputBlocker {
  private isUp = false;
  private raisedAt = 0;
  /** The fingers that may be an echo. */
  private readonly held = new Map<number, Touch>();

  override get takesTouches() {
    return this.isUp;
  }

  raise() {
    this.isUp = true;
    this.raisedAt = time.seconds;
  }

  override update() {
    const { seconds } = time;
    const since = Math.max(this.raisedAt, fingers.lastUp?.second ?? 0);
    this.isUp &&= seconds - this.raisedAt < LONGEST && seconds - since < ECHO;
  }

  /** Whether a tap may be an echo; any other one lowers the guard. Buttons that lie in front of it ask this too. */
  keeps({ start }: Touch) {
    const { lastUp } = fingers;
    this.isUp &&= !!lastUp && point.distance(start, lastUp.point) < NEAR;
    return this.isUp;
  }

  override touched(touch: Touch) {
    const { id, phase, point: at, start } = touch;
    const isOther = phase === 'start' && !this.keeps(touch);
    const isStroke = phase === 'move' && point.distance(at, start) > STILL;
    if (isOther || isStroke) return this.pass(touch);
    if (phase === 'start') {
      this.held.set(id, touch);
      this.after(SHORT, () => void (this.held.get(id) === touch && this.pass(touch)));
    } else if (phase !== 'move') this.held.delete(id);
  }

  private pass(touch: Touch) {
    this.held.delete(touch.id);
    this.isUp = false;
    touch.letThrough();
  }
}
