import { type Component, type Node, type Point, point, type Touch } from '#engine';
import { listen } from './listening';

/** The script that a gesture belongs to. The gesture ends with it, and pauses while `takesMoves` says no. */
export type GestureOwner = Component & { takesMoves?(): boolean };

export interface GestureRules {
  /** A further condition; while it is false the gesture ignores all touches. */
  when?: () => boolean;
  /** The gesture goes on after the level is decided. */
  always?: boolean;
  /** The gesture pauses while a second finger is on the screen. */
  oneFinger?: boolean;
  /** False for rules that don't judge a touch that is cancelled or lifted beside the node. */
  hearsCancel?: boolean;
  /** A finger has come down on the node. */
  start?: (touch: Touch) => void;
}

export interface Gesture {
  /** Ends the gesture permanently. */
  stop(): void;
}

interface Stroke {
  start?: (touch: Touch) => void;
  move?: (touch: Touch) => void;
  /** The finger is gone; `counts` is false when the rules ignore this lift. */
  lift?: (touch: Touch, counts: boolean) => void;
}

export const isOpen = (owner: GestureOwner, rules: Pick<GestureRules, 'when' | 'always'>) =>
  (rules.always || (owner.takesMoves?.() ?? true)) && (rules.when?.() ?? true);

/** A finger that has stayed nearer than this to where it came down only rests on the screen. */
const REST = 20;

/**
 * The base of all one-finger gestures: follows the first finger on a node from its start to its lift. A finger that
 * rests there gives way to the next one, and presses count from any finger.
 */
export function trackFinger(owner: GestureOwner, node: Node, rules: GestureRules, stroke: Stroke): Gesture {
  let finger: number | null = null;
  let from: Point = { x: 0, y: 0 };
  const onlyPresses = !stroke.move && !stroke.lift;
  const hears = (touch: Touch) => isOpen(owner, rules) && !(rules.oneFinger && touch.fingers.length > 1);
  const stop = listen(owner, node, {
    start: touch => {
      const earlier = touch.fingers.find(({ id }) => id === finger && id !== touch.id);
      if (!earlier) finger = null;
      else if (!onlyPresses && point.distance(earlier.point, from) >= REST) return;
      if (!hears(touch)) return;
      finger = touch.id;
      from = touch.point;
      stroke.start?.(touch);
      rules.start?.(touch);
    },
    move: touch => {
      if (touch.id === finger && hears(touch)) stroke.move?.(touch);
    },
    lift: touch => {
      if (touch.id !== finger) return;
      finger = null;
      stroke.lift?.(touch, hears(touch) && (touch.phase === 'end' || rules.hearsCancel !== false));
    },
  });
  return { stop };
}
