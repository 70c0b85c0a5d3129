import { Drawing, type Node, type Point, type Touch } from '#engine';
import { listen } from '../gestures/listening';
import { strokeLine } from '../polygons/polyline';
import { Pen } from './Pen';

/** The finger leaves a line as long as it is down. The level judges the stroke while it is drawn. */
export class DrawGraphics extends Pen {
  touchNode!: Node;
  /** The stroke so far, in the touch node's space. */
  touchPosList: Point[] = [];
  canDraw = false;
  isTouch = false;
  onDrawStartCallBack = (_touch: Touch) => {};
  onDrawMoveCallBack = (_touch: Touch) => {};
  onDrawEndCallBack = (_touch: Touch) => {};

  override onLoad() {
    listen(this, this.touchNode, {
      start: touch => this.canDraw && this.beginStroke(touch),
      move: touch => this.canDraw && this.isTouch && this.extendStroke(touch),
      lift: touch => this.canDraw && this.endStroke(touch),
    });
  }

  clear() {
    this.drawPen.clear();
    this.touchPosList = [];
  }

  private get drawPen(): Drawing {
    return this.node.get(Drawing)!;
  }

  private beginStroke(touch: Touch) {
    this.isTouch = true;
    this.touchPosList.push(this.touchNode.fromWorld(touch.point));
    this.onDrawStartCallBack(touch);
  }

  private extendStroke(touch: Touch) {
    const from = this.touchPosList.at(-1)!;
    const to = this.touchNode.fromWorld(touch.point);
    strokeLine(this.drawPen, from, to);
    this.touchPosList.push(to);
    this.onDrawMoveCallBack(touch);
  }

  private endStroke(touch: Touch) {
    this.isTouch = false;
    this.clear();
    this.onDrawEndCallBack(touch);
  }
}
