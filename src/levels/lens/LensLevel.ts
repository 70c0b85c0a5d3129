import type { Node, Touch } from '#engine';
import { listen } from '#gestures';
import { ClassicLevel } from '#level';

/** A lens is dragged over a figure. What it shows stays in its place, and is judged when the finger lifts. */
export abstract class LensLevel extends ClassicLevel {
  /** What the lens shows. */
  roleParentNode1!: Node;
  protected winTimes = { start: 0.2, before: 0.2, after: 1, front: false };
  /** No lens is being dragged. */
  protected touchEndFlag = true;
  protected winFlag = false;

  protected arm(frame: Node) {
    listen(this, frame, {
      start: touch => this.onTouchStart(touch),
      move: touch => this.onTouchMove(touch),
      lift: touch => this.onTouchEnd(touch),
    });
  }

  onTouchStart(_touch: Touch) {
    this.touchEndFlag = false;
  }

  onTouchMove(touch: Touch) {
    if (!this.touchEndFlag && !this.winFlag) this.drag(touch);
  }

  onTouchEnd(_touch: Touch) {
    this.onBtnSound();
    if (this.touchEndFlag || this.winFlag) return;
    this.touchEndFlag = true;
    this.search();
  }

  protected abstract drag(touch: Touch): void;
  /** Judges what the lens shows now. */
  protected abstract search(): void;
}
