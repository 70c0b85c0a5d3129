// ---- fixed names; the game itself never uses them

import { type Color, Component, Drawing, Node, OverlapPolygon, type Point } from '#engine';
import { dotsAlong, edgesAround, lengthOf } from '../polygons/polyline';

/** What a point of a drawing is: wrong, right, or one that must be passed. */
export enum ponitType {
  错误 = 0,
  正确 = 1,
  必要 = 2,
}

const DOT = 5;

/** A dotted line around the polygon that its node carries, as a hint what to draw. */
export class MyTip extends Component {
  /** Dots drawn per second. */
  dropSpeed = 40;
  /** The space between two dots. */
  dottedLineGap = 7;
  starDottedLineColors: Color[] = ['#000000', '#E9B60A', '#09D44C', '#CE3E3D'];
  drawPoints: readonly Point[] = [];
  /** The corner furthest to the left, the upper one of two. */
  startPointIndex = 0;
  drawTotalLength = 0;
  private drawNode!: Node;

  override onLoad() {
    this.drawPoints = this.node.get(OverlapPolygon)!.points;
    for (const [i, { x, y }] of this.drawPoints.entries()) {
      const first = this.drawPoints[this.startPointIndex]!;
      if (x < first.x || (x === first.x && y > first.y)) this.startPointIndex = i;
    }
    const { drawPoints, startPointIndex } = this;
    const edges = edgesAround([...drawPoints.slice(startPointIndex), ...drawPoints.slice(0, startPointIndex)]);
    this.drawTotalLength = lengthOf(edges);
    this.drawNode = this.node.addChild(new Node('drawNode'));
    const pen = this.drawNode.addComponent(Drawing, { fillColor: this.starDottedLineColors[ponitType.错误] });
    const dots = dotsAlong(edges, 2 * DOT + this.dottedLineGap);
    const drop = () => {
      const { x, y } = dots.shift()!;
      pen.circle(x, y, DOT);
      pen.fill();
    };
    this.every(1 / this.dropSpeed, drop, dots.length);
  }
}
