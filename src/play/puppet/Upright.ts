import { Component, point } from '#engine';

/** Keeps a sign readable when its figure lies down or looks the other way. */
export class Upright extends Component {
  override lateUpdate() {
    const { a, b, c, d } = this.node.parent!.matrix;
    const side = a * d - b * c < 0 ? -1 : 1;
    const turned = point.angle({ x: a * side, y: b * side });
    this.node.angle = -turned * side;
    this.node.scaleX = side * Math.abs(this.node.scaleX);
  }
}
