import { type Node, type Point, point, type Touch } from '#engine';
import { type Gesture, type GestureOwner, type GestureRules, isOpen } from './gesture';
import { listen } from './listening';

export interface Pinch {
  /** From one finger to the other. */
  gap: Point;
  /** How much further apart they are than when the pinch began; negative when they have closed. */
  spread: number;
  /** Their distance as a multiple of the first one. */
  scale: number;
}

interface PinchRules extends Pick<GestureRules, 'when'> {
  move?: (pinch: Pinch, touch: Touch) => void;
  /** One of the two fingers has lifted after a move. */
  end?: (pinch: Pinch, touch: Touch) => void;
}

/** Reports two fingers that move, at least one of them on the node. With a mouse, Shift + click pins the other one. */
export function onPinch(owner: GestureOwner, node: Node, rules: PinchRules): Gesture {
  /** The two fingers of the pinch, and how it stands. */
  let current: { ids: number[]; firstDistance: number; pinch?: Pinch } | null = null;
  const move = (touch: Touch) => {
    const other = touch.fingers.find(({ id }) => id !== touch.id);
    if (!other || !isOpen(owner, rules)) return;
    if (!current?.ids.includes(other.id)) {
      current = { ids: [touch.id, other.id], firstDistance: point.distance(touch.previous, other.point) };
    }
    const gap = point.sub(touch.point, other.point);
    const distance = point.length(gap);
    current.pinch = { gap, spread: distance - current.firstDistance, scale: distance / (current.firstDistance || 1) };
    rules.move?.(current.pinch, touch);
  };
  const lift = (touch: Touch) => {
    const pinch = current?.pinch;
    current = null;
    if (pinch && isOpen(owner, rules)) rules.end?.(pinch, touch);
  };
  return { stop: listen(owner, node, { move, lift }) };
}
