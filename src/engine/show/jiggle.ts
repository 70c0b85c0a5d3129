import { onReset } from '../reset';
import { FRAME, time } from '../time/time';
import type { Point } from '../tree/geometry';
import type { Node } from '../tree/node';

const SECONDS = 0.5;
const SWINGS = 2.5;

interface Jiggle {
  /** The frame in which it began. */
  since: number;
  about: Point;
  degrees: number;
}

let jiggles = new Map<Node, Jiggle>();

/**
 * Rocks a node for a moment, about a point of its space. Only its look does: the node stays as it is, so that no touch,
 * tween, box or rule notices.
 */
export const jiggle = (node: Node, about: Point, degrees: number) =>
  void jiggles.set(node, { since: time.frame, about, degrees });

/** Calls back for every node that jiggles, with its tilt in degrees. */
export function eachJiggle(tilt: (node: Node, about: Point, degrees: number) => void) {
  for (const [node, { since, about, degrees }] of jiggles) {
    const share = ((time.frame - since) * FRAME) / SECONDS;
    if (share >= 1 || !node.isValid) jiggles.delete(node);
    else tilt(node, about, degrees * (1 - share) * Math.sin(2 * Math.PI * SWINGS * share));
  }
}

onReset(() => {
  jiggles = new Map();
});
