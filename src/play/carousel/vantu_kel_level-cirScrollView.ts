import { Component, type Node, type Touch } from '#engine';
import { trackFinger } from '../gestures/gesture';

/** A finger that strays less than this from where it landed has tapped. */
const TAP_SLACK = 8;

/** A ring of pictures that is dragged or tapped round, glides until one stands in the centre, and reports that one. */
export class vantu_kel_level_cirScrollView extends Component {
  /** Its children are the ring's pictures. */
  content!: Node;
  /** Between neighbouring pictures, in px. */
  deltaX = 100;
  /** Px a second. */
  scrollSpeed = 300;
  rightIndex = 0;
  /** The scale of a picture that passes the centre. */
  centerScale = 1.4;
  private isTouching = false;
  private hasTouchMove = false;
  /** True while the ring glides. */
  private isTestX = false;
  private currentIndex = 0;
  /** The direction of the glide: -1 left, 1 right. */
  private _toMoveX = 1;
  /** The picture that the glide brings to the centre. */
  private moveAim = 0;
  private callFunc?: (index: number) => void;
  private canTouchFlag = true;

  private get childs() {
    return this.content.children;
  }

  /** False while the ring is dragged or glides; `geCurIndex` then still tells where it last stood. */
  get isAtRest() {
    return !this.isTestX && !this.hasTouchMove;
  }

  /** The picture that is nearest to the centre right now; of two, the later. */
  get nearestIndex() {
    const distances = this.childs.map(child => Math.abs(child.x));
    return distances.lastIndexOf(Math.min(...distances));
  }

  override onLoad() {
    this.scrollTo(0, false);
    this.resetScale();
    trackFinger(
      this,
      this.node,
      { when: () => this.canTouchFlag },
      {
        start: () => void (this.isTouching = true),
        move: touch => this.drag(touch),
        lift: (touch, counts) => this.letGo(touch, counts),
      },
    );
  }

  setCallFunc(callback: (index: number) => void) {
    this.callFunc = callback;
  }

  setCanTouchFlag(flag: boolean) {
    this.canTouchFlag = flag;
  }

  geCurIndex() {
    return this.currentIndex;
  }

  getRightIndex() {
    return this.rightIndex;
  }

  /** With `animate` the callback comes at once, and again when the ring has settled. */
  scrollTo(index: number, animate = true) {
    if (index < 0 || index >= this.childs.length) return console.error(`${this.node.name}->移动超出边界面`);
    this.currentIndex = this.moveAim = index;
    this.isTestX = animate;
    if (animate) this.callFunc?.(index);
    else for (const [i, child] of this.childs.entries()) this._checkChildX(child, (i - index) * this.deltaX);
  }

  resetScale() {
    for (const child of this.childs) child.scale = 1;
  }

  override update(seconds: number) {
    if (this.isTouching || !this.isTestX) return;
    const aim = this.childs[this.moveAim]!;
    const before = aim.x;
    this.shift(this._toMoveX * this.scrollSpeed * seconds);
    // the sign also changes where the ring wraps, far from the centre
    if (before * aim.x > 0 || Math.abs(aim.x) >= this.deltaX) return;
    this.scrollTo(this.moveAim, false);
    this.resetScale();
    this.callFunc?.(this.currentIndex);
  }

  private drag({ start, previous, point }: Touch) {
    if (!this.hasTouchMove && Math.abs(point.x - start.x) < TAP_SLACK) return;
    const from = this.hasTouchMove ? previous : start;
    this.hasTouchMove = true;
    this.shift(this.node.fromWorld(point).x - this.node.fromWorld(from).x);
  }

  private letGo(touch: Touch, counts: boolean) {
    const wasDrag = this.hasTouchMove;
    this.isTouching = this.hasTouchMove = false;
    const nearest = this.nearestIndex;
    if (wasDrag) return this.glide(nearest, this.childs[nearest]!.x >= 0 ? -1 : 1);
    if (!counts) return;
    const slot = Math.ceil((this.node.fromWorld(touch.point).x - this.deltaX / 2) / this.deltaX);
    if (slot === 0) return this.callFunc?.(this.currentIndex);
    const count = this.childs.length;
    this.glide((((nearest + slot) % count) + count) % count, -Math.sign(slot));
  }

  private glide(aim: number, direction: number) {
    this.moveAim = aim;
    this._toMoveX = direction;
    this.isTestX = true;
  }

  private shift(by: number) {
    for (const child of this.childs) this._checkChildX(child, child.x + by);
  }

  /** Places a picture, wrapped around the ring and the larger the nearer it is to the centre. */
  private _checkChildX(child: Node, x: number) {
    const round = this.childs.length * this.deltaX;
    child.x = Math.abs(x) > round / 2 ? x - Math.sign(x) * round : x;
    child.scale = 1 + (this.centerScale - 1) * (1 - Math.min(Math.abs(child.x), this.deltaX) / this.deltaX);
  }
}
