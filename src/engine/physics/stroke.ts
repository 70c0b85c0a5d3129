import { type AABB, Chain, type Shape, type Body as Solid, type TransformValue } from 'planck';
import { type Point, point } from '../tree/geometry';
import { type Piece, strokePieces, withoutDetours } from './pieces';
import { PolygonCollider } from './shapes';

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
    // a line has no mass, and two of them never meet
    if (solid.isDynamic() || path.length < 2) return super.shapes(toSolid, scale, solid);
    return [new Line(path.map(toSolid), (this.width / 2) * scale)];
  }

  protected override isLike(was: this) {
    return super.isLike(was) && this.width === was.width;
  }

  private path() {
    return withoutDetours(this.points).map(p => point.add(p, this.offset));
  }
}
