import { box, type Point, point } from '../tree/geometry';

export interface Disc extends Point {
  radius: number;
}
/** The shapes that the solver takes: discs and convex polygons. */
export type Piece = Disc | Point[];

/** The solver takes no polygon with more corners. */
const MOST_CORNERS = 12;

/** How far a simplified line may stray from its points, in px. */
const DETOUR = 0.5;

const cross = (a: Point, b: Point, c: Point) => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);

const area = (corners: readonly Point[]) =>
  corners.reduce((sum, p, i) => sum + point.cross(p, corners[(i + 1) % corners.length]!), 0) / 2;

/** Roughly, for a convex polygon. */
export function thickness(corners: readonly Point[]) {
  const { width, height } = box.around(corners);
  return Math.abs(area(corners)) / Math.hypot(width, height) || 0;
}

/** Whether a straight cut from one corner to another runs only through the inside. */
function canCut(corners: readonly Point[], from: number, to: number) {
  const count = corners.length;
  const a = corners[from]!;
  const b = corners[to]!;
  const before = corners[(from + count - 1) % count]!;
  const after = corners[(from + 1) % count]!;
  const inside =
    cross(before, a, after) >= 0
      ? cross(a, b, before) > 0 && cross(b, a, after) > 0
      : !(cross(a, b, after) >= 0 && cross(b, a, before) >= 0);
  if (!inside) return false;
  return corners.every((c, i) => {
    const next = (i + 1) % count;
    if (i === from || i === to || next === from || next === to) return true;
    const d = corners[next]!;
    return cross(a, b, c) * cross(a, b, d) > 0 || cross(c, d, a) * cross(c, d, b) > 0;
  });
}

/** The shortest cut that takes away a dent, or one across a round shape of many corners. */
function findCut(corners: readonly Point[]): [number, number] | null {
  const count = corners.length;
  let best: [number, number] | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (let i = 0; i < count; i++) {
    const corner = corners[i]!;
    if (cross(corners[(i + count - 1) % count]!, corner, corners[(i + 1) % count]!) >= 0) continue;
    for (let step = 2; step < count - 1; step++) {
      const j = (i + step) % count;
      const length = point.distance(corner, corners[j]!);
      if (length >= shortest || !canCut(corners, i, j)) continue;
      shortest = length;
      best = [Math.min(i, j), Math.max(i, j)];
    }
  }
  return best ?? (count > MOST_CORNERS ? [0, count >> 1] : null);
}

function cutUp(corners: Point[]): Point[][] {
  if (corners.length < 3) return [];
  const cut = findCut(corners);
  if (!cut) return [corners];
  const [from, to] = cut;
  return [...cutUp(corners.slice(from, to + 1)), ...cutUp([...corners.slice(to), ...corners.slice(0, from + 1)])];
}

/** Cuts any polygon without crossings, in either direction of rotation, into convex ones. */
export function convexPieces(points: readonly Point[]): Point[][] {
  const corners = points.filter((p, i) => point.distance(p, points[(i + 1) % points.length]!) > 0.1);
  return cutUp(area(corners) < 0 ? corners.reverse() : corners);
}

/** Simplifies a line: drops points that lie on a straight stretch, and the jitter of a finger. */
export function withoutDetours(points: readonly Point[]): Point[] {
  const first = points[0];
  const last = points.at(-1);
  if (!first || !last) return [];
  let furthest = 0;
  let most = DETOUR;
  for (const [i, p] of points.entries()) {
    const detour = point.toLine(p, first, last);
    if (detour <= most) continue;
    most = detour;
    furthest = i;
  }
  if (!furthest) return point.distance(first, last) > DETOUR ? [first, last] : [first];
  return [...withoutDetours(points.slice(0, furthest + 1)).slice(0, -1), ...withoutDetours(points.slice(furthest))];
}

/** A line as thick pieces with round ends. */
export function strokePieces(points: readonly Point[], width: number): Piece[] {
  const radius = width / 2;
  const [first] = points;
  if (first && points.length === 1) return [{ ...first, radius }];
  return points.slice(1).map((end, i) => {
    const start = points[i]!;
    const along = point.angle(point.sub(end, start));
    const cap = (centre: Point, from: number) =>
      [0, 45, 90, 135, 180].map(turn => point.add(centre, point.turned({ x: radius, y: 0 }, along + from + turn)));
    return [...cap(end, -90), ...cap(start, 90)];
  });
}
