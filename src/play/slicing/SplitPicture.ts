import { audio, copy, instantiate, type Node, type Point, type Prefab, point, sound, stage, type Touch } from '#engine';
import { castRay, PolygonCollider } from '#physics';
import { trackFinger } from '../gestures/gesture';
import { PhysicsOpenComponent } from '../lines/PhysicsOpenComponent';
import { splitPolygon } from '../polygons/polygon';
import { SplitTexture } from './SplitTexture';

/** Only colliders with a tag in this range are cut. */
const SLICEABLE = { from: 1, to: 99 };

/** A swipe anywhere on the screen is a straight cut: each convex piece that it crosses falls into two. */
export class SplitPicture extends PhysicsOpenComponent {
  /** The picture to cut; it carries a `SplitTexture`. */
  splitSpritePrefabs!: Prefab;
  /** Anchored at its left end; it is stretched along the swipe and stays as the mark of a cut. */
  splitLine!: Prefab;
  canSplit = true;
  /** The pieces that cuts have made. */
  protected splitTexList: SplitTexture[] = [];
  /** The swipes that cut something, in this node's space. */
  protected readonly touchList: [start: Point, end: Point][] = [];
  private curLine: Node | null = null;

  get lineNum() {
    return this.touchList.length;
  }

  override onLoad() {
    super.onLoad();
    const rules = { when: () => this.canSplit };
    trackFinger(this, stage.canvas!, rules, {
      start: touch => this.onTouchStart(touch),
      move: touch => this.onTouchMove(touch),
      lift: (touch, counts) => counts && this.onTouchEnd(touch),
    });
  }

  /** Called after each swipe that cut something, with the number of them so far. */
  protected onSplitCallBack(_lineNum: number) {}

  protected onCloneNodeCallBack(piece: Node) {
    this.splitTexList.push(piece.get(SplitTexture)!);
  }

  /** Cuts along a line between two points of the world; true if it cut anything. */
  cut(start: Point, end: Point) {
    const colliders = castRay(start, end)
      .map(hit => hit.collider)
      .filter(collider => collider instanceof PolygonCollider)
      .filter(({ tag }) => tag >= SLICEABLE.from && tag <= SLICEABLE.to);
    return colliders.map(collider => this.checkCutPolygon(start, end, collider)).includes(true);
  }

  /** Positive when `c` lies left of the line from `a` to `b`. */
  ab_cross_ac(a: Point, b: Point, c: Point) {
    return this.cross(b.x - a.x, b.y - a.y, c.x - a.x, c.y - a.y);
  }

  cross(x1: number, y1: number, x2: number, y2: number) {
    return point.cross({ x: x1, y: y1 }, { x: x2, y: y2 });
  }

  private checkCutPolygon(start: Point, end: Point, { node, points }: PolygonCollider) {
    const halves = splitPolygon(points, node.fromWorld(start), node.fromWorld(end));
    if (!halves.length) return false;
    this.splitTexList = this.splitTexList.filter(piece => piece.node !== node);
    for (const half of halves) {
      const piece = copy(node);
      piece.get(PolygonCollider)!.points = half;
      this.onCloneNodeCallBack(node.parent!.addChild(piece));
    }
    node.destroy();
    return true;
  }

  private onTouchStart(touch: Touch) {
    this.curLine ??= this.node.addChild(instantiate(this.splitLine));
    Object.assign(this.curLine, this.node.fromWorld(touch.point), { width: 0, zIndex: 1 });
  }

  private onTouchMove(touch: Touch) {
    const way = point.sub(touch.point, touch.start);
    Object.assign(this.curLine!, { width: point.length(way), angle: point.angle(way) });
  }

  private onTouchEnd({ start, point: end }: Touch) {
    if (!this.cut(start, end)) {
      this.curLine!.width = 0;
      return;
    }
    audio.effect(sound('swish'));
    this.touchList.push([this.node.fromWorld(start), this.node.fromWorld(end)]);
    this.curLine = null;
    this.onSplitCallBack(this.lineNum);
  }

  // ---- fixed names; the game itself never calls them

  dot(x1: number, y1: number, x2: number, y2: number) {
    return point.dot({ x: x1, y: y1 }, { x: x2, y: y2 });
  }
}
