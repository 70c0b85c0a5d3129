import { type Easing, type Node, type Point, point, pop, type Touch, type Tween, tween } from '#engine';
import { Front } from '../../frame/layers';
import { hasGlow, setGlow } from '../scenery/Glow';
import { type Bounds, follow, moveWindow, type Range } from './follow';
import { type Gesture, type GestureOwner, type GestureRules, trackFinger } from './gesture';
import { boxesMeet, distanceBetween, raiseAbove } from './space';

const SECONDS_HOME = 0.3;
/** A finger that travels less has tapped. */
const TAP_TRAVEL = 5;

export interface DragRules extends GestureRules, Bounds {
  /** Takes the touches in place of the node. */
  handle?: Node;
  /** The node fits when its box meets this one's or, with `within`, when the two are nearer than that. */
  target?: Node;
  within?: number;
  /** Any other test. It may be asked at every move, so it changes nothing. */
  fits?: (touch: Touch) => boolean;
  /** Judges at every move, not only at the lift. */
  early?: boolean;
  /** The node fits. The drag has ended, unless `again` is set. */
  hit?: (touch: Touch) => void;
  again?: boolean;
  /** The node was let go where it doesn't fit; it still lies there. */
  miss?: (touch: Touch, drag: Drag) => void;
  /** Seconds that the way home takes after a miss (0.3); 0 jumps, false leaves the node where it is. */
  home?: number | false;
  easing?: Easing;
  /** The node is back home after a miss. */
  returned?: () => void;
  /** After every move, with the way that the node went. */
  move?: (touch: Touch, way: Point) => void;
  /** False keeps a held node in its layer. */
  front?: boolean;
  /** The node can't be taken while the player holds another one of the same owner. */
  oneAtATime?: boolean;
}

const dragsOf = new WeakMap<GestureOwner, Drag[]>();

/** A node that can be dragged. Levels get one from `draggable`, `slider` or `dragWindow`. */
export class Drag implements Gesture {
  /** Where the node returns to; at first where it stood. */
  home: Point;
  isHeld = false;
  /** The length of the finger's way since it took the node. */
  travel = 0;
  private readonly finger: Gesture;
  /** The node's own zIndex while it is raised. */
  private layer: number | null = null;
  private glide: Tween<Node> | null = null;

  constructor(
    private readonly owner: GestureOwner,
    readonly node: Node,
    private readonly rules: DragRules,
  ) {
    this.home = node.position;
    dragsOf.set(owner, [...(dragsOf.get(owner) ?? []).filter(drag => drag.node.isValid), this]);
    const isHandFull = () => rules.oneAtATime && dragsOf.get(owner)!.some(drag => drag !== this && drag.isHeld);
    const when = () => !isHandFull() && (rules.when?.() ?? true);
    this.finger = trackFinger(
      owner,
      rules.handle ?? node,
      { ...rules, when },
      {
        start: () => this.take(),
        move: touch => this.carry(touch),
        lift: (touch, counts) => this.drop(touch, counts),
      },
    );
  }

  /** The finger has hardly moved since it took the node. */
  get wasTap() {
    return this.travel < TAP_TRAVEL;
  }

  stop() {
    this.finger.stop();
    this.letGo();
    this.lower();
  }

  /** Takes the node from the finger and moves it to a position of its parent's space. A new touch interrupts it. */
  glideTo(to: Point, seconds = SECONDS_HOME, arrived?: () => void) {
    const { node, rules } = this;
    const from = node.position;
    const place = (at: Point) => moveWindow(node, rules.pinned ?? [], at);
    const arrive = () => {
      place(to);
      this.lower();
      arrived?.();
    };
    this.letGo();
    this.glide?.stop();
    if (seconds === 0) return arrive();
    const step = (share: number) => place(point.between(from, to, share));
    this.glide = tween(node)
      .each(seconds, step, rules.easing ?? pop)
      .call(arrive);
  }

  /** Sends the node home, also in the middle of a drag. */
  goHome() {
    const { home, returned } = this.rules;
    this.glideTo(this.home, home === false ? SECONDS_HOME : home, returned);
  }

  private take() {
    this.glide?.stop();
    this.isHeld = true;
    this.travel = 0;
    if (this.rules.front === false) return;
    this.layer ??= this.node.zIndex;
    this.node.zIndex = Math.max(Front.Held, this.layer);
  }

  private carry(touch: Touch) {
    if (!this.isHeld) return;
    const { rules } = this;
    this.travel += point.length(touch.delta);
    const way = follow(this.node, touch, rules);
    rules.move?.(touch, way);
    if (!this.isHeld) return;
    if (rules.early && this.fits(touch)) this.hit(touch);
    else if (hasGlow(this.node)) setGlow(this.node, this.fits(touch));
  }

  private drop(touch: Touch, counts: boolean) {
    if (!this.isHeld) return;
    const { rules, glide } = this;
    if (counts && this.fits(touch)) return this.hit(touch);
    this.letGo();
    if (rules.home === false && rules.front !== false) this.comeLast();
    if (!counts) return this.lower();
    rules.miss?.(touch, this);
    const wasSentAway = this.glide !== glide;
    if (!wasSentAway) rules.home === false ? this.lower() : this.goHome();
  }

  /** What stays where it is let go doesn't slip below another thing there, unless `miss` wants it to. */
  private comeLast() {
    const { node, owner } = this;
    const things = dragsOf.get(owner)!.map(drag => drag.node);
    const siblings = things.filter(({ parent }) => parent === node.parent);
    raiseAbove(node, siblings);
  }

  private fits(touch: Touch) {
    const { fits, target, within } = this.rules;
    if (fits) return fits(touch);
    if (!target) return false;
    return within === undefined ? boxesMeet(this.node, target) : distanceBetween(this.node, target) < within;
  }

  private hit(touch: Touch) {
    if (!this.rules.again) this.finger.stop();
    this.letGo();
    this.lower();
    this.rules.hit?.(touch);
  }

  private letGo() {
    this.isHeld = false;
    setGlow(this.node, false);
  }

  private lower() {
    if (this.layer !== null) this.node.zIndex = this.layer;
    this.layer = null;
  }
}

/**
 * Lets the player drag a node. It comes to the front, is judged when it is let go, and slides home after a miss. A node
 * with a `glow` in the scene lights up while letting go would count.
 */
export const draggable = (owner: GestureOwner, node: Node, rules: DragRules = {}) => new Drag(owner, node, rules);

interface SliderRules extends Omit<DragRules, 'x' | 'y'> {
  axis: 'x' | 'y';
  range: Range;
}

/** A drag along one axis. The node keeps its layer and stays where it is let go. */
export const slider = (owner: GestureOwner, node: Node, { range, ...rules }: SliderRules) =>
  draggable(owner, node, { home: false, front: false, [rules.axis]: range, ...rules });

/** A window or lens that is dragged over a still picture: `view` hangs inside it and stays where it is on the screen. */
export const dragWindow = (owner: GestureOwner, window: Node, view: Node | Node[], rules: DragRules = {}) =>
  draggable(owner, window, { home: false, front: false, pinned: [view].flat(), ...rules });
