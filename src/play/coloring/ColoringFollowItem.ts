import { Component, Drawing } from '#engine';
import { cornersOf, trace } from '../polygons/polygon';

/** Draws a board's polygon with the colours and the line of its node's `Drawing`. */
export class ColoringFollowItem extends Component {
  override start() {
    this.draw();
  }

  draw() {
    const drawing = this.node.get(Drawing)!;
    drawing.clear();
    trace(drawing, cornersOf(this.node));
    drawing.fill();
    drawing.stroke();
  }
}
