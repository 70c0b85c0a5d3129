import { type Drawing, type Node, OverlapPolygon, type Point, point } from '#engine';
import type { PolygonCollider } from '#physics';
import { edgesAround } from './polyline';

/** The corners of the polygon that a node carries, of either kind, in the node's space. */
export function cornersOf(node: Node): Point[] {
  // the collider is looked up by name, so that a level without physics doesn't load the solver
  const shape = (node.get('PolygonCollider') as PolygonCollider | null) ?? node.get(OverlapPolygon);
  return shape?.points.map(corner => point.add(corner, shape.offset)) ?? [];
}

export const worldCornersOf = (node: Node) => cornersOf(node).map(corner => node.toWorld(corner));

/** Adds a closed path to a drawing, ready to be filled or stroked. */
export function trace(drawing: Drawing, [first, ...rest]: readonly Point[]) {
  if (!first) return;
  drawing.moveTo(first.x, first.y);
  for (const { x, y } of rest) drawing.lineTo(x, y);
  drawing.close();
}

/** Positive when the corners run counter-clockwise. */
export const signedArea = (corners: readonly Point[]) =>
  edgesAround(corners).reduce((sum, [a, b]) => sum + point.cross(a, b) / 2, 0);

/** In px: a corner this near to a cut lies on it. */
const ON_THE_LINE = 1e-6;

/** The two halves of a convex polygon on either side of the endless line through two points; none if it misses. */
export function splitPolygon(corners: readonly Point[], from: Point, to: Point): Point[][] {
  const way = point.unit(point.sub(to, from));
  const distance = (corner: Point) => {
    const leftwards = point.cross(way, point.sub(corner, from));
    return Math.abs(leftwards) < ON_THE_LINE ? 0 : leftwards;
  };
  const half = (side: number) =>
    edgesAround(corners).flatMap(([a, b]) => {
      const [atA, atB] = [distance(a) * side, distance(b) * side];
      return [...(atA >= 0 ? [a] : []), ...(atA * atB < 0 ? [point.between(a, b, atA / (atA - atB))] : [])];
    });
  const distances = corners.map(distance);
  return Math.min(...distances) < 0 && Math.max(...distances) > 0 ? [half(1), half(-1)] : [];
}
