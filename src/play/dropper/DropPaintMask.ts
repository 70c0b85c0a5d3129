import { Component, Drawing, type Node, OverlapPolygon, point } from '#engine';
import { trace } from '../polygons/polygon';

/** Draws its node's mask from the node's overlap polygons, so that one outline both clips and takes hits. */
export class DropPaintMask extends Component {
  override start() {
    this.draw();
  }

  draw() {
    const stencil = this.node.get(Drawing)!;
    stencil.clear();
    for (const corners of outlinesOn(this.node)) {
      trace(stencil, corners);
      stencil.fill();
    }
  }
}

/** The corners of each overlap polygon on a node, in its own space. */
export const outlinesOn = (node: Node) =>
  node.components
    .filter(component => component instanceof OverlapPolygon)
    .map(({ points, offset }) => points.map(corner => point.add(corner, offset)));
