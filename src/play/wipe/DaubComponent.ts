import { bus, type Point, point, type Touch } from '#engine';
import { trace } from '../polygons/polygon';
import { Daub } from './Daub';

/** The least way of the finger between two "daub_rotate" events. */
const STEP = 10;

/** A wipe layer with a choice of brush; the flat one also sends "daub_rotate", to turn a tool's picture. */
export class DaubComponent extends Daub {
  /** 0 is the round brush, anything else the flat one. */
  daubType = 0;
  previousAngle = 45;
  startPoint: Point | null = null;
  /** Points from the layer's middle to the brush; only its angle matters. */
  dir: Point = { x: 0, y: 0 };
  /** Where the flat brush was last in this stroke. */
  private lastBar: Point | null = null;

  override onTouchStart(touch: Touch) {
    this.lastBar = null;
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
    if (this.isFinish) return;
    const p = this.brushAt(at);
    const from = this.lastBar ?? p;
    const steps = Math.ceil(point.distance(from, p) / (this.raduis / 2));
    for (let i = 1; i < steps; i++) {
      const passed = point.between(from, p, i / steps);
      this.stampBar(passed, point.angle(point.sub(p, from)));
      this.addPointPath(point.sub(passed, this.displayNode.position));
    }
    this.lastBar = p;
    this.stampBar(p, this.previousAngle);
    this.measure(p);
  }

  private stampBar(p: Point, angle: number) {
    const { stencil, raduis } = this;
    const corners = [
      [-0.5, 1],
      [0.5, 1],
      [0.5, -1],
      [-0.5, -1],
    ].map(([x, y]) => point.add(p, point.turned({ x: x! * raduis, y: y! * raduis }, angle)));
    trace(stencil, corners);
    stencil.fill();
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
