import { type Node, type Point, point, type Touch } from '#engine';
import { type Gesture, type GestureOwner, type GestureRules, trackFinger } from './gesture';

/** A way as its parts along and across each direction. */
const directions = {
  up: ({ x, y }: Point) => [y, x],
  down: ({ x, y }: Point) => [-y, x],
  left: ({ x, y }: Point) => [-x, y],
  right: ({ x, y }: Point) => [x, y],
  vertical: ({ x, y }: Point) => [Math.abs(y), x],
  horizontal: ({ x, y }: Point) => [Math.abs(x), y],
  any: (way: Point) => [point.length(way), 0],
} satisfies Record<string, (way: Point) => [along: number, across: number]>;

export interface SwipeShape {
  way: keyof typeof directions;
  /** The swipe must be longer than this (50). */
  min?: number;
  /**
   * How far it may stray. "equal" (the default): as far as it goes in its direction; "less": less than that. With a
   * number of pixels or "any", `min` is measured in the direction alone.
   */
  sideways?: 'equal' | 'less' | 'any' | number;
}

/** Judges a touch by the straight line from its start to where it is now. */
export function isSwipe(touch: Pick<Touch, 'start' | 'point'>, { way, min = 50, sideways = 'equal' }: SwipeShape) {
  const line = point.sub(touch.point, touch.start);
  const [along, across] = directions[way](line);
  const stray = Math.abs(across);
  if (sideways === 'any') return along > min;
  if (typeof sideways === 'number') return along > min && stray <= sideways;
  return point.length(line) > min && (sideways === 'less' ? stray < along : stray <= along);
}

interface SwipeRules extends GestureRules, SwipeShape {
  /** Judges during the move, not only at the lift. */
  early?: boolean;
  /** At most once for each touch. */
  hit: (touch: Touch) => void;
  /** The finger has lifted without such a swipe; a tap is a miss too. */
  miss?: (touch: Touch) => void;
}

/** Reports every swipe that starts on a node. */
export function onSwipe(owner: GestureOwner, node: Node, rules: SwipeRules): Gesture {
  let hasHit = false;
  const judge = (touch: Touch) => {
    if (hasHit || !isSwipe(touch, rules)) return;
    hasHit = true;
    rules.hit(touch);
  };
  return trackFinger(owner, node, rules, {
    start: () => void (hasHit = false),
    move: touch => rules.early && judge(touch),
    lift: (touch, counts) => {
      if (!counts) return;
      judge(touch);
      if (!hasHit) rules.miss?.(touch);
    },
  });
}

interface RubRules extends GestureRules {
  /** The finger must travel further than this in all, over any number of touches. */
  distance: number;
  /** Counts the way along this axis only. */
  axis?: 'x' | 'y';
  /** At every move, from 0 to 1. */
  progress?: (share: number, touch: Touch) => void;
  done: (touch: Touch) => void;
}

/** Sums up rubbing to and fro on a node, and ends when it is enough. */
export function onRub(owner: GestureOwner, node: Node, rules: RubRules): Gesture {
  let travel = 0;
  const move = (touch: Touch) => {
    travel += rules.axis ? Math.abs(touch.delta[rules.axis]) : point.length(touch.delta);
    rules.progress?.(Math.min(1, travel / rules.distance), touch);
    if (travel <= rules.distance) return;
    gesture.stop();
    rules.done(touch);
  };
  const gesture = trackFinger(owner, node, rules, { move });
  return gesture;
}
