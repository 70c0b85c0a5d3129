import { type Box, box, inPolygon, type Point, point } from '../tree/geometry';

/** A disc or a polygon in the world, with the upright rectangle around it. */
export interface Outline {
  readonly around: Box;
  /** The corners; a disc has its centre alone. */
  readonly points: readonly Point[];
  readonly radius: number;
}

export function outline(points: readonly Point[], radius = 0): Outline {
  const { x, y, width, height } = box.around(points);
  return {
    around: { x: x - radius, y: y - radius, width: width + 2 * radius, height: height + 2 * radius },
    points,
    radius,
  };
}

/** Shapes that only touch count as overlapping, despite rounding errors. */
const TOUCH = 1e-6;

type Edge = readonly [Point, Point];
const edges = ({ points }: Outline): Edge[] => points.map((p, i) => [p, points[(i + 1) % points.length]!]);

function cross([a, b]: Edge, [c, d]: Edge) {
  const side = (p: Point, q: Point, r: Point) => Math.sign(point.cross(point.sub(q, p), point.sub(r, p)));
  return side(a, b, c) * side(a, b, d) < 0 && side(c, d, a) * side(c, d, b) < 0;
}

function near(one: Edge, other: Edge, reach: number) {
  if (cross(one, other)) return true;
  return one.some(p => point.toLine(p, ...other) <= reach) || other.some(p => point.toLine(p, ...one) <= reach);
}

/** Whether two outlines have a point in common; polygons may be concave. */
export function overlaps(a: Outline, b: Outline): boolean {
  if (!a.points.length || !b.points.length || !box.overlap(a.around, b.around)) return false;
  const reach = a.radius + b.radius + TOUCH;
  if (inPolygon(a.points[0]!, b.points) || inPolygon(b.points[0]!, a.points)) return true;
  const others = edges(b);
  return edges(a).some(one => others.some(other => near(one, other, reach)));
}
