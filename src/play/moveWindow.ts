import type { Node, Point } from '../engine';

/** Moves a window; what is seen through it stays where it is. */
export function moveWindow(window: Node, seen: Node, { x, y }: Point) {
  window.moveBy({ x, y });
  seen.moveBy({ x: -x, y: -y });
}
