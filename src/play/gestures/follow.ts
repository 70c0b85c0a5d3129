import { Component, clamp, type Node, type Point, point, screen, type Touch } from '#engine';
import { STAGE } from '../scenery/stageSize';
import { fromScreen, onScreen } from './space';

export type Range = readonly [min: number, max: number];

/** Where a dragged node may go. On an axis without a range it keeps to the stage. */
export interface Bounds {
  /** In the space of the node's parent. */
  x?: Range;
  y?: Range;
  /** The node moves along this axis only. */
  axis?: 'x' | 'y';
  /** A move beyond a range stops at its end ("clamp", the default), 10 px inside ("setBack"), or is ignored ("drop"). */
  edge?: 'clamp' | 'setBack' | 'drop';
  /** Lets the node leave the stage. */
  offStage?: boolean;
  /** Nodes inside the dragged one that stay where they are on the screen, like the view behind a window. */
  pinned?: readonly Node[];
  /** Called when a narrower window has cut the node off and it was brought back. */
  broughtBack?: () => void;
}

/** How far from the screen's edge a node lands that a narrower window has cut off. */
const RESCUE_MARGIN = 60;
const SET_BACK = 10;

/** Remembers where the finger holds its node, and keeps the node on the screen when the phone is turned. */
class Grip extends Component {
  /** The first point of the holding touch; every touch has an object of its own. */
  touchStart: Point | null = null;
  /** From the finger to the node, on the screen. */
  offset: Point = { x: 0, y: 0 };
  /** The node's place on the screen when it was taken. */
  takenAt: Point = { x: 0, y: 0 };
  /** The node's position after the last move. */
  leftAt: Point = { x: 0, y: 0 };
  bounds: Bounds = {};
  private screenWidth = screen.visible.width;

  /** False once something other than the finger has moved the node. */
  get isWhereLeft() {
    return point.distance(this.leftAt, this.node.position) === 0;
  }

  place(position: Point) {
    moveWindow(this.node, this.bounds.pinned ?? [], position);
    this.leftAt = position;
  }

  override update() {
    const { width } = screen.visible;
    if (width === this.screenWidth) return;
    this.screenWidth = width;
    const { x, y } = onScreen(this.node);
    const { bounds } = this;
    if (bounds.x || bounds.offStage || bounds.axis === 'y' || !this.isWhereLeft || (x >= 0 && x <= width)) return;
    this.place(fromScreen(this.node, { x: clamp(x, RESCUE_MARGIN, width - RESCUE_MARGIN), y }));
    bounds.broughtBack?.();
  }
}

/** Puts a node at a position while the `pinned` nodes inside it stay where they are on the screen. */
export function moveWindow(window: Node, pinned: readonly Node[], position: Point) {
  const places = pinned.map(node => node.toWorld());
  window.position = position;
  for (const [i, node] of pinned.entries()) node.position = node.parent!.fromWorld(places[i]!);
}

/** The nearest point of the stage, which is widened for a node that was taken outside it. */
function nearestOnStage(at: Point, takenAt: Point): Point {
  const { width, height } = screen.visible;
  const [bottom, top] = [height / 2 + STAGE.bottom, height / 2 + STAGE.top];
  return {
    x: clamp(at.x, Math.min(0, takenAt.x), Math.max(width, takenAt.x)),
    y: clamp(at.y, Math.min(bottom, takenAt.y), Math.max(top, takenAt.y)),
  };
}

/**
 * Moves a node with a touch, from a move handler, and returns how far it went. The node stays under the finger: at a
 * bound it waits until the finger is back.
 */
export function follow(node: Node, touch: Touch, bounds: Bounds = {}): Point {
  const grip = node.get(Grip) ?? node.addComponent(Grip);
  if (grip.touchStart !== touch.start || !grip.isWhereLeft) {
    grip.touchStart = touch.start;
    grip.takenAt = onScreen(node);
    grip.offset = point.sub(grip.takenAt, touch.previous);
  }
  grip.bounds = bounds;

  const from = node.position;
  const underFinger = point.add(touch.point, grip.offset);
  const wanted = fromScreen(node, underFinger);
  const step = point.sub(wanted, fromScreen(node, point.sub(underFinger, touch.delta)));
  const to = bounds.offStage ? { ...wanted } : fromScreen(node, nearestOnStage(underFinger, grip.takenAt));
  let isDropped = false;
  for (const axis of ['x', 'y'] as const) {
    const range = bounds[axis];
    if (bounds.axis && bounds.axis !== axis) to[axis] = from[axis];
    else if (range) {
      to[axis] = clamp(wanted[axis], ...range);
      if (bounds.edge === 'setBack') to[axis] += SET_BACK * Math.sign(to[axis] - wanted[axis]);
      if (bounds.edge !== 'drop' || to[axis] === wanted[axis]) continue;
      // with the finger beyond the range, small steps towards it still count
      const isTowardsFinger = step[axis] * (wanted[axis] - from[axis]) > 0;
      to[axis] = from[axis] + (isTowardsFinger ? step[axis] : 0);
      isDropped ||= to[axis] !== clamp(to[axis], ...range);
    }
  }
  grip.place(isDropped ? from : to);
  return point.sub(node.position, from);
}
