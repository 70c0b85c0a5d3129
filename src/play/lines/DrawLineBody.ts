import {
  type Color,
  Drawing,
  inPolygon,
  instantiate,
  type Node,
  needs,
  node,
  type Point,
  part,
  point,
  type Touch,
} from '#engine';
import { Body, type BodyKind, holdPhysicsOn, PolygonCollider, physics, StrokeCollider } from '#physics';
import { Pen } from '../drawing/Pen';
import { type Gesture, trackFinger } from '../gestures/gesture';
import { strokeLine } from '../polygons/polyline';
import { ink, sun } from '../scenery/palette';

/** The collider tag of every drawn line. */
export const LINE_TAG = 0;
/** The least distance between two stored points of a stroke, in px. */
const POINT_GAP = 20;
/** A frame of more seconds than this removes all lines. */
const LONGEST_FRAME = 0.2;
/** What falls is wood. */
const TIMBER: Color = '#B9753F';
/** The width of the ink rim of a finished line; half of it lies outside the collider. */
const RIM = 4;

/**
 * Turns strokes of a finger into solid lines of the physics world. A script extends it and overrides the hooks, or
 * holds it and replaces them on the instance.
 */
export class DrawLineBody extends Pen {
  bodyType: BodyKind = 'static';
  /** Shows the stroke in progress. Its node takes the touches, so it is as large as the area to draw in. */
  drawPen = needs(Drawing);
  lineBodyLayer!: Node;
  friction = 0.2;
  /** Its position is added to every touch: the camera of a scene that scrolls. */
  offsetNode?: Node | null;
  lineWidth = 12;
  /** Without it, lines that stay in the air are yellow, and those that fall are brown. */
  lineColor?: Color;
  /** The most points that a stroke may have. */
  maxLength = 120;
  canDraw = true;
  /** True until a stroke has become a line. */
  isFirstDrawEnd = true;

  protected phyMgr = physics;
  protected isPhyEnable = false;
  protected drawDebugFlags = 0;
  protected drawPenOldLine: Drawing | null = null;
  protected touchNode: Node | null = null;
  /** The stroke in progress, in world space. */
  protected drawPoints: Point[] = [];
  protected lines: Body[] = [];
  /** The points of each of `lines`, in the space of its node. */
  protected lineLocalPoints: Point[][] = [];
  protected banAreaNodes: readonly Node[] = [];
  /** The finger was last seen in a ban area. This outlives the stroke. */
  protected lastIsBan = false;
  /** A ban area has kept points from the stroke in progress. */
  protected isHeldBack = false;
  /** What a player who has only tapped should know. */
  advice?: string = '别光点，画一条线！';
  private gesture: Gesture | null = null;
  private releasePhysics = () => {};
  /** Where the lines stood when they were last drawn. */
  private drawnAt = '';

  override get invites() {
    return this.isFirstDrawEnd;
  }

  onDrawStartCallBack(_touch: Touch) {}
  onDrawMoveCallBack(_touch: Touch) {}
  onDrawEndCallBack(_touch: Touch) {}
  /** The stroke had too many points and is dropped. */
  onDrawFailCallBack(_touch: Touch) {}
  onFirstDrawEndCallBack(_touch: Touch) {}

  /** Starts a new attempt. */
  init() {
    this.isFirstDrawEnd = true;
    this.cleanAllLine();
    this.setCanDraw(true);
  }

  setCanDraw(canDraw: boolean) {
    this.canDraw = canDraw;
  }

  override onLoad() {
    this.banAreaNodes = [];
    this.initPhysics();
    this.initTouchEvent();
    this.initDrawPen();
  }

  override update(seconds: number) {
    this.updateLine();
    if (seconds <= LONGEST_FRAME) return;
    this.cleanAllLine();
    console.error('[DrawLineBody] --> 帧率过低，清除所有线条');
  }

  /** The physics step comes after `update`: without this a falling line would be shown a frame behind its body. */
  override lateUpdate() {
    this.updateLine();
  }

  /** Each node must carry a `PolygonCollider`; it needs no body. */
  setBanAreaNodes(nodes: readonly Node[]) {
    this.banAreaNodes = nodes;
  }

  override onDestroy() {
    this.gesture?.stop();
    this.releasePhysics();
  }

  onTouchStart(touch: Touch) {
    if (!this.canDraw) return;
    this.drawPen.clear();
    this.drawPoints = [];
    const at = this.pointOf(touch);
    this.isHeldBack = this.getTouchPointIsBan(at);
    if (this.isHeldBack) return;
    this.drawPoints.push(at);
    this.onDrawStartCallBack(touch);
  }

  onTouchMove(touch: Touch) {
    if (!this.canDraw) return;
    const at = this.pointOf(touch);
    const last = this.drawPoints.at(-1);
    if (last && last.x === at.x && last.y === at.y) return;
    if (this.getTouchPointIsBan(at)) {
      this.lastIsBan = this.isHeldBack = true;
      return;
    }
    if (!last) {
      this.drawPoints.push(at);
      // the line begins here, so nothing before it holds it back
      this.lastIsBan = false;
      return;
    }
    const gap = point.distance(last, at);
    // after a ban area the stroke goes on only near its end, so that it can't jump across
    if (this.lastIsBan && gap > POINT_GAP) {
      this.isHeldBack = true;
      return;
    }
    this.drawLine(last, at);
    if (this.lastIsBan || gap >= POINT_GAP) {
      this.drawPoints.push(at);
      this.onDrawMoveCallBack(touch);
    }
    this.lastIsBan = false;
  }

  onTouchEnd(touch: Touch) {
    if (!this.canDraw) return;
    this.drawPen.clear();
    const count = this.drawPoints.length;
    if (count < 2 && this.isHeldBack) {
      // else every stroke that begins fast would leave no line from now on
      this.lastIsBan = this.getTouchPointIsBan(this.pointOf(touch));
      return;
    }
    if (count > this.maxLength) {
      this.drawPoints = [];
      this.onDrawFailCallBack(touch);
      console.error(`[DrawLineBody] --> 绘制线段失败, 绘制线段长度(${count}) 超过阈值(${this.maxLength})`);
      return;
    }
    if (count > 1) this.advice = undefined;
    const line = this.genLineBody(this.drawPoints);
    this.lines.push(line);
    this.lineLocalPoints.push(this.drawPoints.map(at => line.node.fromWorld(at)));
    this.onDrawEndCallBack(touch);
    if (!this.isFirstDrawEnd) return;
    this.isFirstDrawEnd = false;
    this.onFirstDrawEndCallBack(touch);
  }

  /** Draws the finished lines where their bodies stand, and forgets those that a level has destroyed. */
  updateLine() {
    const pen = this.drawPenOldLine;
    if (!pen) return;
    this.lineLocalPoints = this.lineLocalPoints.filter((_, i) => this.lines[i]!.node.isValid);
    this.lines = this.lines.filter(line => line.node.isValid);
    const places = this.lines.map(({ node }) => [node.id, node.isLive, node.angle, node.toSpaceOf(pen.node)]);
    const standAt = JSON.stringify(places);
    if (standAt === this.drawnAt) return;
    this.drawnAt = standAt;

    pen.clear();
    for (const [i, { node }] of this.lines.entries()) {
      const points = this.lineLocalPoints[i]!;
      if (!node.isLive || points.length < 2) continue;
      for (const [k, local] of points.entries()) {
        const { x, y } = node.toSpaceOf(pen.node, local);
        k ? pen.lineTo(x, y) : pen.moveTo(x, y);
      }
    }
    Object.assign(pen, { lineColor: ink, lineWidth: this.lineWidth + RIM }).stroke();
    Object.assign(pen, { lineColor: this.penColor ?? sun, lineWidth: this.lineWidth - RIM }).stroke();
  }

  /** Shows under the finger already, so that one knows what the line will do. */
  private get penColor() {
    return this.lineColor ?? (this.bodyType === 'dynamic' ? TIMBER : undefined);
  }

  protected initPhysics() {
    this.isPhyEnable = this.phyMgr.on;
    this.releasePhysics = holdPhysicsOn();
  }

  /** Only one finger draws, and only if drawing was allowed when it came down. */
  protected initTouchEvent() {
    this.touchNode = this.drawPen.node;
    this.gesture = trackFinger(
      this,
      this.touchNode,
      { always: true, when: () => this.canDraw },
      {
        start: touch => this.onTouchStart(touch),
        move: touch => this.onTouchMove(touch),
        lift: touch => this.onTouchEnd(touch),
      },
    );
  }

  protected initDrawPen() {
    Object.assign(this.drawPen, { lineColor: this.penColor ?? ink, lineWidth: this.lineWidth });
    this.drawPenOldLine = this.drawPen.node
      .addChild(instantiate(node('finished lines', {}, part(Drawing))))
      .get(Drawing);
  }

  cleanAllLine() {
    for (const line of this.lines) line.node.destroy();
    this.lines = [];
    this.lineLocalPoints = [];
    this.updateLine();
    // a stroke that was frozen half-way would stay on the pen
    if (!this.canDraw) this.drawPen.clear();
  }

  getTouchPointIsBan(at: Point): boolean {
    return this.banAreaNodes.some(area => {
      const { points, offset } = area.get(PolygonCollider)!;
      return inPolygon(point.sub(area.fromWorld(at), offset), points);
    });
  }

  protected drawLine(from: Point, to: Point) {
    const pen = this.drawPen;
    strokeLine(pen, pen.node.fromWorld(from), pen.node.fromWorld(to));
  }

  /** A tap shows nothing, so its body has no collider and stays where it is. */
  protected genLineBody(points: readonly Point[]): Body {
    const line = this.lineBodyLayer.addChild(instantiate(node('line')));
    if (points[0]) line.position = this.lineBodyLayer.fromWorld(points[0]);
    if (points.length < 2) return line.addComponent(Body, { kind: this.bodyType, gravityScale: 0 });
    const { friction, lineWidth: width } = this;
    line.addComponent(StrokeCollider, { points: points.map(at => line.fromWorld(at)), width, friction, tag: LINE_TAG });
    return line.addComponent(Body, { kind: this.bodyType });
  }

  private pointOf(touch: Touch): Point {
    return point.add(touch.point, this.offsetNode ?? { x: 0, y: 0 });
  }

  // ---- fixed names; the game itself never calls them

  setMaxLen(points: number) {
    this.maxLength = points;
  }

  setDebug(flags: number) {
    this.phyMgr.debugFlags = this.drawDebugFlags = flags;
  }
}
