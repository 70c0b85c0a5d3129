import { box, cameraOf, matrix, type Node, type Point, point, smooth, tween, viewOf } from '#engine';

// How nodes lie to each other on the screen, wherever they hang in the tree. A node's box includes its active children.

/** True when the two boxes overlap or touch. */
export const boxesMeet = (a: Node, b: Node) => box.overlap(a.worldBox(), b.worldBox());
/** True when the thing's whole box is inside the area's. */
export const liesIn = (thing: Node, area: Node) => box.contains(area.worldBox(), thing.worldBox());
/** True when the thing's anchor is inside the area's box. */
export const standsIn = (thing: Node, area: Node) => box.holds(area.worldBox(), thing.toWorld());
export const distanceBetween = (a: Node, b: Node) => point.distance(a.toWorld(), b.toWorld());

/** Brings a node in front of all of these siblings, and no further. */
export const raiseAbove = (node: Node, siblings: readonly Node[]) =>
  void (node.index = Math.max(...siblings.map(({ index }) => index)));

/** Moves a node to a point of the world. */
export function placeInWorld(node: Node, at: Point) {
  node.position = node.parent?.fromWorld(at) ?? at;
}

/** Lets a node glide to its place from another point of its parent. */
export function glideFrom(node: Node, from: Point, seconds = 0.3) {
  const place = node.position;
  node.position = from;
  tween(node).to(seconds, place, smooth);
}

/** Where a node's camera shows its anchor, or another point of its space, in the space of touches. */
export const onScreen = (node: Node, at?: Point) => matrix.apply(viewOf(cameraOf(node)), node.toWorld(at));

/** The position that a node needs to be shown at a point of the screen. */
export function fromScreen(node: Node, at: Point): Point {
  const inWorld = matrix.apply(matrix.back(viewOf(cameraOf(node))), at);
  return node.parent?.fromWorld(inWorld) ?? inWorld;
}
