import { type Node, type Point, tween } from '#engine';
import { type Bounds, draggable } from '#gestures';
import { ClassicLevel } from '#level';
import { setGlow } from '#scenery';

/** A phone at the end of an arm that grows as long as it has to. */
export abstract class StretchingArm extends ClassicLevel {
  /** The arm, anchored at its fixed end. */
  handNode!: Node;
  handsetNode!: Node;
  photoNode!: Node;
  lightNode!: Node;
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };
  protected home: Point = { x: 0, y: 0 };
  private armLength = 0;

  override onLoad() {
    this.home = this.handsetNode.position;
    this.armLength = this.handNode.width;
    const feel = { edge: 'drop', home: false, front: false, oneFinger: true } as const;
    draggable(this, this.handsetNode, { ...feel, ...this.reach(), miss: () => this.letGo() });
  }

  override update() {
    this.handNode.width = this.armLength + this.handsetNode.x - this.home.x;
    setGlow(this.handsetNode, this.isInPlace && this.takesMoves());
  }

  /** Where the phone can go. */
  protected abstract reach(): Bounds;
  /** True while letting go would count. */
  protected abstract get isInPlace(): boolean;
  /** Judges the phone's place at every lift. */
  protected abstract letGo(): void;

  /** A flash, then the photo grows. */
  protected takePhoto(seconds: number, taken: () => void) {
    this.decideWin();
    const grow = () => void tween(this.photoNode).to(seconds, { scale: 1 }).call(taken);
    tween(this.lightNode).to(0.2, { opacity: 255 }).to(0.2, { opacity: 0 }).call(grow);
  }
}
