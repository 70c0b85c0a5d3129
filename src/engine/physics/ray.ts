import { type Point, point } from '../tree/geometry';
import { isRunning } from '../tree/life';
import { Collider } from './collider';
import type { Disc, Piece } from './pieces';
import { solids } from './world';

export interface RayHit {
  collider: Collider;
  /** The first crossing point, in world space. */
  point: Point;
}

const NEVER = Number.POSITIVE_INFINITY;

/** The shares of the way at which a line crosses something; nothing is crossed beyond 0 to 1. */
function crossEdge(from: Point, way: Point, a: Point, b: Point): number {
  const edge = point.sub(b, a);
  const turn = point.cross(way, edge);
  if (!turn) return NEVER;
  const start = point.sub(a, from);
  const along = point.cross(start, way) / turn;
  return along >= 0 && along <= 1 ? point.cross(start, edge) / turn : NEVER;
}

function crossCircle(from: Point, way: Point, disc: Disc): number[] {
  const start = point.sub(from, disc);
  const a = point.dot(way, way);
  const b = point.dot(start, way);
  const root = Math.sqrt(b * b - a * (point.dot(start, start) - disc.radius ** 2));
  return [(-b - root) / a, (-b + root) / a];
}

function firstCrossing(from: Point, to: Point, outline: Piece): number {
  const way = point.sub(to, from);
  const shares = Array.isArray(outline)
    ? outline.map((corner, i) => crossEdge(from, way, corner, outline[(i + 1) % outline.length]!))
    : crossCircle(from, way, outline);
  return Math.min(NEVER, ...shares.filter(share => share >= 0 && share <= 1));
}

/** Every collider whose outline lies between two points, once each, in the order of distance; also one it starts in. */
export function castRay(from: Point, to: Point): RayHit[] {
  const hits: { collider: Collider; share: number }[] = [];
  for (const { node } of solids.bodies) {
    const [start, end] = [node.fromWorld(from), node.fromWorld(to)];
    for (const collider of node.components) {
      if (!(collider instanceof Collider) || !isRunning(collider)) continue;
      const share = Math.min(...collider.outlines().map(outline => firstCrossing(start, end, outline)));
      if (share <= 1) hits.push({ collider, share });
    }
  }
  hits.sort((a, b) => a.share - b.share);
  return hits.map(({ collider, share }) => ({ collider, point: point.between(from, to, share) }));
}
