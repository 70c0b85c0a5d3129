import { Component } from '../tree/component';
import { box, matrix, type Point, point } from '../tree/geometry';
import { enter, leave } from './detection';
import { type Outline, outline } from './outline';

/** A shape that reports overlaps without pushing anything. It scales and turns with its node. */
export abstract class OverlapShape extends Component {
  static override readonly copiesAll = true;
  /** A tag by which a level's rules recognise this shape. */
  tag = 0;
  /** From the anchor of its node. */
  offset: Point = { x: 0, y: 0 };
  /** The node groups that this shape ignores. */
  ignores: string[] = [];

  /** Its index in the order of loading; pairs are reported in that order. */
  order = 0;

  override onLoad() {
    this.order = enter(this);
  }
  override onDestroy() {
    leave(this);
  }

  /** Its current outline in world space. */
  abstract outline(): Outline;

  protected inWorld(points: readonly Point[]): Point[] {
    const place = this.node.matrix;
    return points.map(p => matrix.apply(place, point.add(p, this.offset)));
  }
}

/** Without a size of its own it covers its node. */
export class OverlapBox extends OverlapShape {
  width = 0;
  height = 0;

  outline() {
    const { node, width, height } = this;
    const area = width || height ? { x: -width / 2, y: -height / 2, width, height } : node.rect;
    return outline(this.inWorld(box.corners(area)));
  }
}

/** Without a radius it is as wide as its node. */
export class OverlapCircle extends OverlapShape {
  radius = 0;

  outline() {
    const { a, b, c, d } = this.node.matrix;
    const scale = Math.max(Math.hypot(a, b), Math.hypot(c, d));
    return outline(this.inWorld([{ x: 0, y: 0 }]), (this.radius || this.node.width / 2) * scale);
  }
}

/** Any polygon that doesn't cross itself. */
export class OverlapPolygon extends OverlapShape {
  points: Point[] = [];

  outline() {
    return outline(this.inWorld(this.points));
  }
}
