import {
  box,
  burst,
  Component,
  Drawing,
  inPolygon,
  type Node,
  type Point,
  point,
  stage,
  type Touch,
  time,
} from '#engine';
import { listen } from '../gestures/listening';
import type { Shedding } from './crumbs';

const ORIGIN: Point = { x: 0, y: 0 };
/** The least frames between two bursts of crumbs. */
const SHEDDING_PAUSE = 3;
/** How far a picture's outline may reach beyond its box. */
const OVERHANG = 4;

/**
 * A picture that is rubbed off, or rubbed in: its node's mask is cut open by a round brush, and the layer tells its
 * level how much of the picture the brush has reached.
 */
export class Daub extends Component {
  displayNode!: Node;
  /** The brush works at this node instead of at the finger. */
  offsetNode?: Node | null;
  /** The node whose touches wipe; by default the layer's own. */
  touchNode?: Node | null;
  /** The camera, when a moving one shows the layer. */
  cameraNode?: Node | null;
  /** The shape of a picture that doesn't fill its box, from its middle: only what lies inside must be wiped. */
  outline?: Point[];
  /** What flies from the brush: `crumbs`, `drops`, `puffs` or `glints`. */
  sheds?: Shedding;
  /** The brush radius. Setting it after `init` doesn't change the sample points. */
  raduis = 32;
  canDraw = true;
  isFinish = false;
  /** From the finger, or from the offset node, to the brush. */
  offset = ORIGIN;
  /** −1 while the layer is seen mirrored. */
  dirX = 1;
  dirY = 1;
  /** The sample points by which the wiped share is measured. */
  pList: Point[] = [];
  pointNum = 0;
  /** The sample points that the brush has reached. */
  pathList = new Set<Point>();
  /** Called at every stroke with the share of the picture that has been reached, up to exactly 1. */
  onDaubCallBack = (_at: Point, _ratio: number) => {};
  /** Called whenever the finger passes over the layer, also when nothing can be wiped. */
  onDaubCollisionCallBack = () => {};
  /** A condition beside `canDraw`, asked before every stroke. */
  isAllowed = () => true;
  private listens = true;
  private nextShedding = 0;
  /** Where the brush was last, and the start of the touch that led it there. */
  private lastStamp: { at: Point; touchStart: Point } | null = null;

  override onLoad() {
    if (!this.pointNum) this.init(this.raduis, this.offset);
    const start = (touch: Touch) => this.listens && this.node.isLive && this.onTouchStart(touch);
    const move = (touch: Touch) => this.listens && this.node.isLive && this.onTouchMove(touch);
    for (const node of this.touched()) listen(this, node, { start, move });
    this.listenToTools(move);
  }

  override onDestroy() {
    for (const node of [...this.touched(), stage.root]) node.off({ target: this });
  }

  /** The drawing that cuts the layer's mask. */
  protected get stencil(): Drawing {
    return this.node.get(Drawing)!;
  }

  /** Sets the brush, lays out the sample points and undoes all wiping. */
  init(radius = 32, offset = ORIGIN) {
    const { width, height } = this.displayNode;
    this.raduis = radius;
    this.offset = offset;
    this.pList = [];
    for (let row = 0; row <= Math.floor(height / radius); row++) {
      for (let column = 1; column <= Math.floor(width / radius); column++) {
        const p = { x: column * radius - width / 2, y: height / 2 - row * radius };
        if (!this.outline || inPolygon(p, this.outline)) this.pList.push(p);
      }
    }
    this.pointNum = this.pList.length;
    this.reset();
  }

  /** Undoes all wiping; brush, offset and sample points stay as they are. */
  reset() {
    this.isFinish = false;
    this.lastStamp = null;
    this.pathList.clear();
    this.stencil.clear();
  }

  onTouchStart(touch: Touch) {
    this.wipeAt(touch);
  }

  onTouchMove(touch: Touch) {
    this.wipeAt(touch);
  }

  getCanDraw(_at: Point) {
    return this.canDraw && !this.isFinish && this.isAllowed();
  }

  checkCollision(inWorld: Point) {
    const { rect } = this.displayNode;
    if (box.holds(rect, this.displayNode.fromWorld(inWorld))) this.onDaubCollisionCallBack();
  }

  /** Wipes a round spot at a point of the layer. */
  daubCircle(at: Point) {
    if (this.isFinish) return;
    const p = this.roundBrushAt(at);
    this.stampCircle(p);
    this.measure(p);
  }

  /** Wipes a straight stroke between two points of the layer, for levels that lead the brush themselves. */
  daubLine(from: Point, to: Point) {
    if (this.isFinish) return;
    this.fillGap(this.roundBrushAt(from), this.roundBrushAt(to));
    this.daubCircle(to);
  }

  /** Marks the sample points within the brush; `at` counts from the middle of the picture. */
  addPointPath(at: Point) {
    const reached = this.pathList.size;
    for (const p of this.pList) if (point.distance(p, at) <= this.raduis) this.pathList.add(p);
    if (this.pathList.size > reached) this.shed(at);
  }

  checkInPoint(at: Point) {
    this.onDaubCallBack(at, this.pointNum ? this.pathList.size / this.pointNum : 1);
  }

  /** Wipes the rest at once; the layer then neither wipes nor reports until `init` or `reset`. */
  drawFinish() {
    this.isFinish = true;
    const { x, y, width, height } = this.displayNode.plainBox('parent');
    // the strokes would only take memory under the rectangle
    this.stencil.clear();
    this.stencil.rect(x - OVERHANG, y - OVERHANG, width + 2 * OVERHANG, height + 2 * OVERHANG);
    this.stencil.fill();
  }

  /** Levels that lead the brush themselves switch the layer's own touches off. */
  touchSwitch(on: boolean) {
    this.listens = on;
  }

  /** A touch as a point of the layer. */
  protected toLayer(touch: Touch): Point {
    const { node, dirX, dirY, cameraNode } = this;
    const scaled = (p: Point) => ({ x: p.x * node.scaleX, y: p.y * node.scaleY });
    const p = scaled(node.fromWorld(touch.point));
    const at = { x: Math.floor(p.x) * dirX, y: Math.floor(p.y) * dirY };
    this.checkCollision(touch.point);
    if (!cameraNode) return at;
    const main = stage.find('Canvas/Main Camera')?.position ?? ORIGIN;
    return scaled(point.add(at, point.sub(cameraNode.position, main)));
  }

  protected brushAt(p: Point): Point {
    const { offsetNode, offset } = this;
    return point.add(p, offsetNode ? point.sub(offsetNode.toWorld(offset), this.node.toWorld(p)) : offset);
  }

  protected measure(at: Point) {
    const fromPicture = point.sub(at, this.displayNode.position);
    this.addPointPath(fromPicture);
    this.checkInPoint(fromPicture);
  }

  private wipeAt(touch: Touch) {
    const at = this.toLayer(touch);
    const last = this.lastStamp;
    this.lastStamp = null;
    if (!this.getCanDraw(at)) return;
    this.lastStamp = { at: this.roundBrushAt(at), touchStart: touch.start };
    if (last?.touchStart === touch.start) this.fillGap(last.at, this.lastStamp.at);
    this.daubCircle(at);
  }

  private roundBrushAt(at: Point) {
    return this.brushAt({ x: at.x * this.dirX, y: at.y * this.dirY });
  }

  private shed(at: Point) {
    const { sheds, node } = this;
    if (!sheds || !node.parent || time.frame < this.nextShedding) return;
    this.nextShedding = time.frame + SHEDDING_PAUSE;
    const inWorld = node.toWorld(point.add(at, this.displayNode.position));
    burst(node.parent, sheds.effect, node.parent.fromWorld(inWorld), sheds.look);
  }

  private stampCircle({ x, y }: Point) {
    this.stencil.circle(x, y, this.raduis);
    this.stencil.fill();
  }

  /** Wipes between two points of a quick stroke. */
  private fillGap(from: Point, to: Point) {
    const steps = Math.ceil(point.distance(from, to) / this.raduis);
    for (let i = 1; i < steps; i++) {
      const p = point.between(from, to, i / steps);
      this.stampCircle(p);
      this.addPointPath(point.sub(p, this.displayNode.position));
    }
  }

  /** A tool in front of the layer takes the touch; the layer hears it at the root, after the tool has moved. */
  private listenToTools(wipe: (touch: Touch) => void) {
    const places = new Map<number, Point>();
    const placeOf = (touch: Touch) => (this.offsetNode ?? touch.node).toWorld();
    const move = (touch: Touch) => {
      const isHeardAlready = this.touched().some(node => node === touch.node || node.isAncestorOf(touch.node));
      const start = places.get(touch.id);
      if (!this.node.isLive || isHeardAlready || !start || point.distance(start, placeOf(touch)) === 0) return;
      const area = this.touchNode ?? this.node;
      if (this.offsetNode || box.holds(area.rect, area.fromWorld(touch.point))) wipe(touch);
    };
    listen(this, stage.root, { start: touch => places.set(touch.id, placeOf(touch)), move });
  }

  /** The nodes that the layer listens to directly: its touch node, and an offset node outside it. */
  private touched(): Node[] {
    const own = this.touchNode ?? this.node;
    const tool = this.offsetNode;
    return tool && tool !== own && !own.isAncestorOf(tool) ? [own, tool] : [own];
  }
}
