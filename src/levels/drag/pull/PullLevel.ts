import {
  audio,
  backOut,
  type Color,
  clamp,
  type Node,
  needs,
  point,
  Skeleton,
  sound,
  type Touch,
  tween,
} from '#engine';
import { isSwipe, trackFinger } from '#gestures';
import { vantu_kel_level_normal } from '#level';
import { downArrow, paint, painting, white, wood } from '#scenery';
import { lift, type Move, press, slide, wait } from '#solving';

/** Seconds that the pulled thing runs on after the finger has lifted. */
const RUN_ON = 0.2;
/** How far the handle gives way to the finger. */
const GIVE = 90;

/** A level in which something runs for as long as the player holds a handle pulled down. */
export abstract class PullLevel extends vantu_kel_level_normal {
  touchNode!: Node;
  /** Follows the finger a little way down and springs back. It rests at y 0. */
  handle!: Node;
  protected minLength = 50;
  /** Stays set until the finger lifts, also when it has come back to its start. */
  protected isMoveDown = false;

  override onLoad() {
    trackFinger(this, this.touchNode, {}, { move: touch => this.pull(touch), lift: () => this.release() });
  }

  protected abstract moveDown(): void;
  protected abstract pause(): void;

  /** The finger has lifted, and no new pull has followed. */
  protected rest() {
    this.pause();
  }

  private pull(touch: Touch) {
    this.handle.stopTweens();
    this.handle.y = clamp(touch.point.y - touch.start.y, -GIVE, 0);
    if (point.distance(touch.point, touch.start) <= this.minLength) return this.pause();
    if (!isSwipe(touch, { way: 'down', min: this.minLength })) return;
    if (!this.isMoveDown) audio.effect(sound('ratchet'));
    this.isMoveDown = true;
    this.moveDown();
  }

  private release() {
    this.isMoveDown = false;
    tween(this.handle).to(0.3, { y: 0 }, backOut);
    this.after(RUN_ON, () => {
      if (!this.isMoveDown && this.takesMoves()) this.rest();
    });
  }
}

/** The pull plays a skeleton's animation. */
export abstract class PulledAnimation extends PullLevel {
  sp = needs(Skeleton);

  override onLoad() {
    super.onLoad();
    this.pause();
    this.sp.onEnd = animation => this.completed(animation);
  }

  protected abstract completed(animation: string): void;

  protected moveDown() {
    this.sp.paused = false;
  }

  protected pause() {
    this.sp.paused = true;
  }
}

/** A rope that hangs in from above the window and ends in a grip at 0, 0. */
export const pullCord = (color: Color) =>
  painting('cord', {}, [
    paint.outlined(paint.block(0, 0, 22, 1200, wood)),
    paint.times(36, i => paint.line('#B98B55', 4, -7, 70 + i * 30, 7, 82 + i * 30)),
    paint.outlined(paint.block(0, -64, 92, 128, color, 40)),
    downArrow(white),
  ]);

/** The moves of one pull that begins at a point and is held. */
export const pullDown = ([x, y]: readonly [number, number], seconds: number): Move[] => [
  press([x, y]),
  slide(1, [x, y - 130]),
  wait(seconds),
  lift(),
];
