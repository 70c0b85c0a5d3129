import { burst, type Node, type Point, point } from '#engine';
import { type Gesture, type GestureOwner, type GestureRules, isOpen } from '../gestures/gesture';
import type { Daub } from './Daub';

/** Strokes from one puff of dust to the next. */
const PUFF = 6;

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
  /** The colour of little clouds that come off the layer. */
  dust?: `#${string}`;
  /** At every stroke: how much of the needed share is wiped, from 0 to 1. */
  progress?: (part: number) => void;
  /** The rest of the layer has vanished by itself. */
  done: () => void;
}

/** Sets a layer up afresh and lets the player wipe it until enough of it is gone. */
export function wipe(owner: GestureOwner, layer: Daub, rules: WipeRules): Gesture {
  const { share, guide, dust } = rules;
  let strokes = 0;
  layer.canDraw = true;
  layer.init(rules.radius, rules.offset);
  layer.raduis = rules.brush ?? layer.raduis;
  layer.isAllowed = () => isOpen(owner, rules);
  layer.onDaubCallBack = (at, ratio) => {
    if (guide) guide.active = false;
    if (dust && strokes++ % PUFF === 0) {
      const look = { amount: 4, startColor: dust, endColor: `${dust}00` } as const;
      burst(layer.node.parent!, 'dust', point.add(layer.node.position, at), look);
    }
    rules.progress?.(Math.min(1, ratio / share));
    if (rules.orEqual || share === 1 ? ratio < share : ratio <= share) return;
    layer.drawFinish();
    rules.done();
  };
  return { stop: () => void (layer.canDraw = false) };
}
