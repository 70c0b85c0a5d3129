import { onReset } from '../reset';
import { Mask } from '../show/mask';
import { type Easing, smooth } from '../time/easings';
import { everyFrame } from '../time/loop';
import { FRAME, TOLERANCE } from '../time/time';
import type { Touch } from '../touch/handlers';
import { TouchWatcher } from '../touch/touchable';
import { guarded, whereIs } from '../tree/faults';
import { clamp } from '../tree/geometry';
import type { Node } from '../tree/node';
import { Layout } from './layout';

/** A touch that moves less than this, in px, is a tap. */
const TAP = 10;
/** Seconds that the content glides after the finger has let go. */
const GLIDE = 0.5;
/** Seconds that the content takes to follow a turn of the mouse wheel. */
const WHEEL = 0.15;
/** The number of frames over which a finger's speed is measured. */
const RECENT = 5;

const views = new Set<ScrollView>();

/** The motion of the content while no finger holds it. */
interface Ride {
  seconds: number;
  at: number;
  place: (share: number) => number;
  /** The target of a glide that a mouse wheel began. */
  wheeledTo?: number;
}

/** Shows a part of its content, which a finger or the mouse wheel moves along x or y between its two ends. */
export class ScrollView extends TouchWatcher {
  /** A child of this node, as big as all that is in it. */
  content!: Node;
  axis: 'x' | 'y' = 'y';
  /** Called whenever the content has moved. */
  onScroll: (() => void) | null = null;
  /** How far the content has gone from its start, which is left or top. */
  private way = 0;
  private written: number | null = null;
  private ride: Ride | null = null;
  private finger: number | null = null;
  private dragged: number[] = [];

  override onLoad() {
    if (!this.node.get(Mask)) this.node.addComponent(Mask);
    views.add(this);
    this.place();
  }
  override onDestroy() {
    views.delete(this);
  }
  override onDisable() {
    this.letGo();
  }

  /** 0 is left or bottom, 1 is right or top. */
  get share(): number {
    const range = this.range();
    const share = range ? this.way / range : 0;
    return this.axis === 'x' ? share : 1 - share;
  }

  get isMoving() {
    return this.ride !== null || this.finger !== null;
  }

  /** Scrolls to a share of the range, clamped to its ends. */
  scrollTo(share: number, seconds = 0, easing: Easing = smooth) {
    this.content.get(Layout)?.apply();
    const inside = clamp(share, 0, 1);
    const from = this.way;
    const to = () => this.range() * (this.axis === 'x' ? inside : 1 - inside);
    this.ride = { seconds, at: 0, place: t => from + (to() - from) * easing(t) };
    if (seconds <= 0) this.step(0);
  }

  stop() {
    this.ride = null;
  }

  override watch(touch: Touch) {
    if (touch.phase === 'start') return this.stop();
    if (touch.phase !== 'move') {
      if (touch.id === this.finger) this.release();
      return;
    }
    const { axis, node } = this;
    if (this.finger === null && Math.abs(touch.point[axis] - touch.start[axis]) > TAP) {
      this.finger = touch.id;
      touch.takeOver(node);
    }
    if (touch.id !== this.finger) return;
    const moved = node.fromWorld(touch.point)[axis] - node.fromWorld(touch.previous)[axis];
    this.dragged[0] = (this.dragged[0] ?? 0) + moved;
    this.way += axis === 'x' ? -moved : moved;
  }

  override wheel(distance: number) {
    if (this.finger !== null) return;
    const from = this.way;
    // quick notches add up
    const to = clamp((this.ride?.wheeledTo ?? from) + distance, 0, this.range());
    this.ride = { seconds: WHEEL, at: 0, wheeledTo: to, place: t => from + (to - from) * t * (2 - t) };
  }

  /** After the layouts, because they decide how big the content is. */
  step(seconds: number) {
    if (this.written !== null && this.content[this.axis] !== this.written) this.readPlace();
    if (this.ride) this.go(this.ride, seconds);
    if (this.finger !== null && seconds) this.dragged = [0, ...this.dragged].slice(0, RECENT);
    this.place();
  }

  private go(ride: Ride, seconds: number) {
    ride.at += seconds;
    const over = ride.at + TOLERANCE >= ride.seconds;
    this.way = ride.place(over ? 1 : ride.at / ride.seconds);
    if (over) this.ride = null;
  }

  private release() {
    const speed = this.dragged.reduce((sum, moved) => sum + moved, 0) / (Math.max(1, this.dragged.length) * FRAME);
    this.letGo();
    // it slows down evenly, so it covers half the distance that its speed alone would give
    const reach = ((this.axis === 'x' ? -speed : speed) * GLIDE) / 2;
    const from = this.way;
    if (reach) this.ride = { seconds: GLIDE, at: 0, place: t => from + reach * t * (2 - t) };
  }

  private letGo() {
    this.finger = null;
    this.dragged = [];
  }

  private range() {
    const size = this.axis === 'x' ? 'width' : 'height';
    return Math.max(0, this.content[size] * this.content.scale - this.node[size]);
  }

  /** Where the content stands when nothing has been scrolled. */
  private get home() {
    const { content, axis, node } = this;
    const { x, y, height } = node.rect;
    if (axis === 'x') return x + content.anchorX * content.width * content.scale;
    return y + height - (1 - content.anchorY) * content.height * content.scale;
  }

  /** Follows a move of the content by other code. */
  private readPlace() {
    const gone = this.content[this.axis] - this.home;
    this.way = this.axis === 'x' ? -gone : gone;
  }

  private place() {
    this.way = clamp(this.way, 0, this.range());
    const to = this.home + (this.axis === 'x' ? -this.way : this.way);
    if (to === this.written) return;
    this.content[this.axis] = this.written = to;
    if (this.onScroll) guarded(() => `${whereIs(this)}, scrolling`, this.onScroll);
  }
}

everyFrame('layout', seconds => {
  for (const view of views) if (view.node.isLive) view.step(seconds);
});

onReset(() => views.clear());
