import { Component, Drawing, type Node, OverlapPolygon, point } from '#engine';

/** Draws its node's mask from the node's overlap polygons, so that one outline both clips and takes hits. */
export class DropPaintMask extends Component {
  start() {
    this.draw();
  }

  draw() {
    const stencil = this.node.get(Drawing)!;
    stencil.clear();
    for (const corners of outlinesOn(this.node)) {
      const last = corners.at(-1)!;
      stencil.moveTo(last.x, last.y);
      for (const { x, y } of corners) stencil.lineTo(x, y);
      stencil.fill();
    }
  }
}

/** The corners of each overlap polygon on a node, in its own space. */
export const outlinesOn = (node: Node) =>
  node.components
    .filter(component => component instanceof OverlapPolygon)
    .map(({ points, offset }) => points.map(corner => point.add(corner, offset)));
