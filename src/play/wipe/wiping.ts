import type { Node, Point } from '#engine';
import { type Gesture, type GestureOwner, type GestureRules, isOpen } from '../gestures/gesture';
import type { Daub } from './Daub';

export interface WipeRules extends Pick<GestureRules, 'when'> {
  /** More than this share of the layer must be wiped; with `orEqual`, and for 1, reaching it is enough. */
  share: number;
  orEqual?: boolean;
  /** Of the brush, and the spacing of the points that are measured (32). */
  radius?: number;
  /** A brush radius that differs from the spacing. */
  brush?: number;
  /** From the finger, or the tool, to where it wipes. */
  offset?: Point;
  /** A guide hand, hidden at the first stroke. */
  guide?: Node;

  /** At every stroke: how much of the needed share is wiped, from 0 to 1. */
  progress?: (part: number) => void;
  /** The rest of the layer has vanished by itself. */
  done: () => void;
}

/** Sets a layer up afresh and lets the player wipe it until enough of it is gone. */
export function wipe(owner: GestureOwner, layer: Daub, rules: WipeRules): Gesture {
  const { share, guide } = rules;
  layer.canDraw = true;
  layer.init(rules.radius, rules.offset);
  layer.raduis = rules.brush ?? layer.raduis;
  layer.isAllowed = () => isOpen(owner, rules);
  layer.onDaubCallBack = (_at, ratio) => {
    if (guide) guide.active = false;

    rules.progress?.(Math.min(1, ratio / share));
    if (rules.orEqual || share === 1 ? ratio < share : ratio <= share) return;
    layer.drawFinish();
    rules.done();
  };
  return { stop: () => void (layer.canDraw = false) };
}
