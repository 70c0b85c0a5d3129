import { fingers, InputBlocker, point, type Touch } from '#engine';

/** Seconds for which a tap may be the echo of the last one, which was meant for what was there before. */
const ECHO = 0.3;
/** An echo is at most so many px away from the last tap, and moves no further than this. */
const NEAR = 80;
const STILL = 20;

/** Keeps the echo of the last tap from what lies behind its node, for a moment each time it is raised. */
export class TapGuard extends InputBlocker {
  isUp = false;

  override get takesTouches() {
    return this.isUp;
  }

  raise() {
    this.isUp = true;
    this.cancel();
    this.after(ECHO, () => void (this.isUp = false));
  }

  override touched(touch: Touch) {
    const { phase, point: at, start } = touch;
    const isOther = phase === 'start' && !(fingers.lastUp && point.distance(at, fingers.lastUp) < NEAR);
    const isStroke = phase === 'move' && point.distance(at, start) > STILL;
    if (isOther || isStroke) touch.letThrough();
  }
}
