import { bus, type Point, point, type Touch } from '#engine';
import { Daub } from './Daub';

/** The least way between two reports of the stroke's direction. */
const STEP = 10;

/** A wipe layer with a choice of brush; the flat one also reports the stroke's direction. */
export class DaubComponent extends Daub {
  /** 0 is the round brush, anything else the flat one. */
  daubType = 0;
  previousAngle = 45;
  startPoint: Point | null = null;
  dir: Point = { x: 0, y: 0 };

  override onTouchStart(touch: Touch) {
    if (this.stamp(touch)) this.startPoint = touch.point;
  }

  override onTouchMove(touch: Touch) {
    const at = this.stamp(touch);
    if (!at || !this.daubType || !this.startPoint) return;
    const length = point.distance(touch.point, this.startPoint);
    console.log('len == ', length);
    if (length <= STEP) return;
    this.dir = point.times(at, 1 / length);
    this.previousAngle = point.angle(point.sub(touch.point, this.startPoint));
    bus.emit('daub_rotate', this.dir);
    this.startPoint = touch.point;
  }

  /** Stamps the flat brush: a bar across the stroke. */
  daubPolygon(at: Point) {
    const p = this.brushAt(at);
    const { stencil, raduis, previousAngle } = this;
    const corners = [
      [-0.5, 1],
      [0.5, 1],
      [0.5, -1],
      [-0.5, -1],
    ].map(([x, y]) => point.add(p, point.turned({ x: x! * raduis, y: y! * raduis }, previousAngle)));
    stencil.moveTo(corners[3]!.x, corners[3]!.y);
    for (const corner of corners.slice(0, 3)) stencil.lineTo(corner.x, corner.y);
    stencil.close();
    stencil.fill();
    this.measure(p);
  }

  protected override toLayer(touch: Touch): Point {
    const p = this.node.fromWorld(touch.point);
    this.checkCollision(touch.point);
    return point.add({ x: Math.floor(p.x), y: Math.floor(p.y) }, this.cameraNode?.position ?? { x: 0, y: 0 });
  }

  private stamp(touch: Touch): Point | null {
    const at = this.toLayer(touch);
    if (!this.getCanDraw(at)) return null;
    this.daubType ? this.daubPolygon(at) : this.daubCircle(at);
    return at;
  }
}
