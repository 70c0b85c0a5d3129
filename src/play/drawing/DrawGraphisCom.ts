import { box, Camera, type Drawing, type Node, type Point, point, type Touch } from '#engine';
import { listen } from '../gestures/listening';
import { strokeLine } from '../polygons/polyline';
import { Pen } from './Pen';

/**
 * A shape to trace: the line must pass all points of the path, in any order and in as many strokes as it takes.
 * Leaving the borders clears the line.
 */
export class DrawGraphisCom extends Pen {
  drawPen!: Drawing;
  /** Its children "p1", "p2" … lie on the shape. */
  pathNodeListParent!: Node;
  /** Its children "b1" … "b4" stand in the corners of where the line may go. */
  borderNodeListParent!: Node;
  touchNode!: Node;
  cameraNode?: Node | null;
  canDraw = false;
  /** How near the line must pass to each point of the path. */
  near = 60;
  /** The finger's last point, in the world. */
  currTouchPoint: Point = { x: 0, y: 0 };
  /** The path points that the line has still to pass. */
  protected pathNodeList: Node[] = [];
  /** The finger has left the borders. That counts once, however many moves it makes out there. */
  private isOutside = false;
  onSuccessCallBack = () => {};
  onFailCallBack = () => {};

  override onLoad() {
    this.initTouchEvent();
    this.initPathNodeList();
  }

  override onDestroy() {
    this.touchNode.off({ target: this });
  }

  init() {
    this.clearLine();
    this.initPathNodeList();
    this.canDraw = true;
  }

  checkResult() {
    return !this.pathNodeList.length;
  }

  clearLine() {
    this.drawPen.clear();
  }

  onTouchStart(touch: Touch) {
    if (!this.canDraw) return;
    const { cameraNode, touchNode } = this;
    this.currTouchPoint = touch.point;
    if (!cameraNode) return;
    const seen = touchNode.fromWorld(point.add(touch.point, cameraNode.position));
    this.currTouchPoint = touchNode.toWorld(point.times(seen, 1 / (cameraNode.get(Camera)?.zoom ?? 1)));
  }

  /** Whether a point of the world lies within the borders. */
  allows(at: Point) {
    return box.holds(box.around(this.borderNodeListParent.children.map(node => node.toWorld())), at);
  }

  private initTouchEvent() {
    const start = (touch: Touch) => {
      this.isOutside = false;
      this.onTouchStart(touch);
      this.pass(this.currTouchPoint);
    };
    const move = (touch: Touch) => {
      const from = this.currTouchPoint;
      this.onTouchStart(touch);
      this.pass(from);
    };
    listen(this, this.touchNode, { start, move });
  }

  private initPathNodeList() {
    this.pathNodeList = this.pathNodeListParent.children.filter(({ name }) => /^p\d+$/.test(name));
  }

  /** Draws the line from a point to the finger, and judges it. */
  private pass(from: Point) {
    if (!this.canDraw) return;
    const to = this.currTouchPoint;
    const pen = this.drawPen;
    strokeLine(pen, pen.node.fromWorld(from), pen.node.fromWorld(to));
    this.pathNodeList = this.pathNodeList.filter(node => point.toLine(node.toWorld(), from, to) > this.near);
    const wasOutside = this.isOutside;
    this.isOutside = !this.allows(to);
    if (this.checkResult()) {
      this.canDraw = false;
      this.onSuccessCallBack();
    } else if (this.isOutside) {
      this.init();
      if (!wasOutside) this.onFailCallBack();
    }
  }
}
