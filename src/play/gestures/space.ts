import { box, cameraOf, matrix, type Node, type Point, point, screen, viewOf } from '#engine';
import { STAGE } from '../level/level';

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

const within = (at: number, way: number, low: number, high: number) =>
  way > 0 ? Math.min(way, Math.max(0, high - at)) : Math.max(way, Math.min(0, low - at));

/** As much of a way as leaves a thing on the stage: from beyond, no finger could bring it back. */
export function onStage(thing: Node, way: Point): Point {
  const { width, height } = screen.visible;
  const { x, y } = matrix.apply(viewOf(cameraOf(thing)), thing.toWorld());
  return {
    x: within(x, way.x, 0, width),
    y: within(y, way.y, height / 2 + STAGE.bottom, height / 2 + STAGE.top),
  };
}

/** Moves a window over the stage; what is seen through it stays where it is. */
export function moveWindow(window: Node, seen: Node, way: Point) {
  const { x, y } = onStage(window, way);
  window.moveBy({ x, y });
  seen.moveBy({ x: -x, y: -y });
}
