import { type Drawing, type Point, point } from '#engine';

export type Edge = readonly [from: Point, to: Point];

/** The edges of an open line through points. */
export const edgesAlong = (line: readonly Point[]): Edge[] => line.slice(1).map((to, i) => [line[i]!, to]);

/** The edges of a closed outline; the last leads back to the first corner. */
export const edgesAround = (corners: readonly Point[]) => edgesAlong([...corners, ...corners.slice(0, 1)]);

export const lengthOf = (edges: readonly Edge[]) => edges.reduce((sum, edge) => sum + point.distance(...edge), 0);

/** So many points at even distances, from the start of the first edge on; the end of the last gets none. */
export function spreadAlong(edges: readonly Edge[], count: number): Point[] {
  const gap = lengthOf(edges) / count;
  const points: Point[] = [];
  let passed = 0;
  for (const [from, to] of edges) {
    const length = point.distance(from, to);
    while (points.length < count && points.length * gap < passed + length)
      points.push(point.between(from, to, (points.length * gap - passed) / length));
    passed += length;
  }
  return points;
}

/** Points about `gap` apart, for a dotted line. */
export const dotsAlong = (edges: readonly Edge[], gap: number) => spreadAlong(edges, Math.round(lengthOf(edges) / gap));

/** Draws a straight line with the drawing's own colour and width. */
export function strokeLine(drawing: Drawing, from: Point, to: Point) {
  drawing.moveTo(from.x, from.y);
  drawing.lineTo(to.x, to.y);
  drawing.stroke();
}
