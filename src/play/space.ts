import { box, type Node, type Point, point } from '../engine';

// How things lie to each other on the screen, wherever they hang in the tree.

/** Boxes around all that is seen of them; an edge in common is enough. */
export const boxesMeet = (a: Node, b: Node) => box.overlap(a.worldBox(), b.worldBox());
/** All that is seen of a thing lies in the box around an area. */
export const liesIn = (thing: Node, area: Node) => box.contains(area.worldBox(), thing.worldBox());
/** The place of a thing does, however far the thing itself reaches. */
export const standsIn = (thing: Node, area: Node) => box.holds(area.worldBox(), thing.toWorld());
export const distanceBetween = (a: Node, b: Node) => point.distance(a.toWorld(), b.toWorld());

/** Moves a thing to a point of the world. */
export function placeInWorld(node: Node, at: Point) {
  node.position = node.parent?.fromWorld(at) ?? at;
}

/** Moves a window; what is seen through it stays where it is. */
export function moveWindow(window: Node, seen: Node, { x, y }: Point) {
  window.moveBy({ x, y });
  seen.moveBy({ x: -x, y: -y });
}
