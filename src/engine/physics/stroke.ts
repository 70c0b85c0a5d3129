import { type AABB, Chain, type FixtureOpt, type Shape, type Body as Solid, type TransformValue } from 'planck';
import { type Point, point } from '../tree/geometry';
import { type Piece, strokePieces, withoutDetours } from './pieces';
import { PolygonCollider } from './shapes';

/** Shapes of one filter group always meet, whatever their masks say. */
const STROKES = 1;

/** A thick line with round ends. It knows its corners, so nothing that slides along it catches there. */
class Line extends Chain {
  constructor(points: Point[], radius: number) {
    super(points);
    this.m_radius = radius;
  }
  override computeAABB(box: AABB, place: TransformValue, part: number) {
    super.computeAABB(box, place, part);
    box.extend(this.m_radius);
  }
}

/** A solid line along its points, like one drawn with a finger. A single point is a disc. */
export class StrokeCollider extends PolygonCollider {
  width = 8;

  override pieces(): Piece[] {
    return strokePieces(this.path(), this.width);
  }

  override outlines(): Piece[] {
    return this.pieces();
  }

  protected override shapes(toSolid: (p: Point) => Point, scale: number, solid: Solid): Shape[] {
    const path = this.path();
    if (path.length < 2) return super.shapes(toSolid, scale, solid);
    const line = new Line(path.map(toSolid), (this.width / 2) * scale);
    // a `Line` has no mass and meets no other one, so a falling stroke has thin polygons inside for these two jobs
    return solid.isDynamic() ? [line, ...super.shapes(toSolid, scale, solid)] : [line];
  }

  /** The polygons meet only other strokes: a sliding box would catch at their joints. */
  protected override filterOf(shape: Shape): FixtureOpt {
    return { filterGroupIndex: STROKES, ...(shape.getType() === 'polygon' && { filterMaskBits: 0 }) };
  }

  protected override isLike(was: this) {
    return super.isLike(was) && this.width === was.width;
  }

  private path() {
    return withoutDetours(this.points).map(p => point.add(p, this.offset));
  }
}
