import type { Point } from '../tree/geometry';
import { point } from '../tree/geometry';
import { Collider } from './collider';
import { convexPieces, type Piece } from './pieces';

/** Without a size of its own it covers its node. */
export class BoxCollider extends Collider {
  width = 0;
  height = 0;

  pieces(): Piece[] {
    const { node, offset } = this;
    const width = this.width || node.width;
    const height = this.height || node.height;
    const left = offset.x - (this.width ? 0.5 : node.anchorX) * width;
    const bottom = offset.y - (this.height ? 0.5 : node.anchorY) * height;
    const [right, top] = [left + width, bottom + height];
    return [
      [
        { x: left, y: bottom },
        { x: right, y: bottom },
        { x: right, y: top },
        { x: left, y: top },
      ],
    ];
  }

  protected override isLike(was: this) {
    return super.isLike(was) && this.width === was.width && this.height === was.height;
  }
}

/** Without a radius it is as wide as its node. */
export class CircleCollider extends Collider {
  radius = 0;

  pieces(): Piece[] {
    return [{ ...this.offset, radius: this.radius || this.node.width / 2 }];
  }

  protected override isLike(was: this) {
    return super.isLike(was) && this.radius === was.radius;
  }
}

/** Any polygon that doesn't cross itself; to change it, assign a new list. */
export class PolygonCollider extends Collider {
  points: readonly Point[] = [];

  pieces(): Piece[] {
    return convexPieces(this.points).map(piece => piece.map(p => point.add(p, this.offset)));
  }

  override outlines(): Piece[] {
    return [this.points.map(p => point.add(p, this.offset))];
  }

  protected override isLike(was: this) {
    return super.isLike(was) && this.points === was.points;
  }
}
