import { type Node, type Schedule, type Touch, type Tween, tween } from '#engine';
import { type Gesture, type GestureOwner, type GestureRules, isOpen, trackFinger } from './gesture';

interface TapRules extends GestureRules {
  /** A tap counts when the finger comes down (the default), or when it lifts. */
  on?: 'press' | 'lift';
  /** Seconds after a tap in which further ones are ignored. */
  lock?: number;
}

/** Reports every tap on a node, or on any node of a list; `touch.current` says which. */
export function onTap(
  owner: GestureOwner,
  nodes: Node | readonly Node[],
  tapped: (touch: Touch) => void,
  rules: TapRules = {},
): Gesture {
  let isLocked = false;
  const tap = (touch: Touch) => {
    if (isLocked) return;
    isLocked = !!rules.lock;
    if (rules.lock) owner.after(rules.lock, () => void (isLocked = false));
    tapped(touch);
  };
  const lift = (touch: Touch, counts: boolean) => counts && tap(touch);
  const stroke = rules.on === 'lift' ? { lift } : { start: tap };
  const all = [nodes].flat().map(node => trackFinger(owner, node, rules, stroke));
  return {
    stop() {
      for (const gesture of all) gesture.stop();
    },
  };
}

interface CountRules extends TapRules {
  times: number;
  /** After this many seconds without a tap the count begins anew. */
  patience?: number;
  /** At every counted tap, the last one included; the first is 1. */
  each?: (count: number, touch: Touch) => void;
  done: (touch: Touch) => void;
}

/** Counts taps on a node, and ends with the last one. */
export function countTaps(owner: GestureOwner, node: Node, rules: CountRules): Gesture {
  let count = 0;
  let forgetting: Schedule | undefined;
  const tapped = (touch: Touch) => {
    if (forgetting) owner.cancel(forgetting);
    if (rules.patience) forgetting = owner.after(rules.patience, () => void (count = 0));
    count++;
    rules.each?.(count, touch);
    if (count < rules.times) return;
    gesture.stop();
    rules.done(touch);
  };
  const gesture = onTap(owner, node, tapped, rules);
  return gesture;
}

interface HoldRules extends GestureRules {
  seconds: number;
  /** In every frame of the hold, from 0 to 1. */
  progress?: (share: number) => void;
  /** The time is full while the finger is still down. The gesture has ended, unless `again` is set. */
  done: () => void;
  again?: boolean;
  /** The finger has lifted too early; the next hold begins at 0. */
  miss?: (touch: Touch) => void;
}

/** Waits for a finger that stays on a node. */
export function onHold(owner: GestureOwner, node: Node, rules: HoldRules): Gesture {
  let timer: Tween<object> | null = null;
  const stopTimer = () => {
    timer?.stop();
    timer = null;
  };
  const finish = () => {
    timer = null;
    if (!isOpen(owner, rules)) return;
    if (!rules.again) finger.stop();
    rules.done();
  };
  const finger = trackFinger(owner, node, rules, {
    start: () => {
      stopTimer();
      timer = tween({}, owner)
        .each(rules.seconds, share => isOpen(owner, rules) && rules.progress?.(share))
        .call(finish);
    },
    lift: (touch, counts) => {
      const isEarly = timer !== null;
      stopTimer();
      if (isEarly && counts) rules.miss?.(touch);
    },
  });
  return {
    stop() {
      stopTimer();
      finger.stop();
    },
  };
}
