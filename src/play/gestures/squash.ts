import { backOut, type Node, tween } from '#engine';

/** The little bounce of a thing that has landed. The node's scale at rest is 1. */
export const squash = (node: Node, by = 0.12) =>
  tween(node)
    .to(0.06, { scaleX: 1 + by / 2, scaleY: 1 - by })
    .to(0.22, { scaleX: 1, scaleY: 1 }, backOut);
