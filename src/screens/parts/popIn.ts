/*
 * Shows a node by growing it from nothing, slightly past full size and back.
 */
import { backOut, type Node, tween } from '#engine';

export function popIn(node: Node, delay = 0) {
  node.active = true;
  // An earlier tween would go on changing the scale too.
  node.stopTweens();
  node.scale = 0;
  tween(node).wait(delay).to(0.35, { scale: 1 }, backOut);
}
