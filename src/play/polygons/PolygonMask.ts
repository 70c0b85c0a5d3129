import { Component, Drawing, Mask, part } from '#engine';
import { cornersOf, trace } from './polygon';

/** Shows its node's children only inside the node's `PolygonCollider` or `OverlapPolygon`. */
export class PolygonMask extends Component {
  override start() {
    this.draw();
  }

  /** Call it after the polygon's points have changed. */
  draw() {
    const stencil = this.node.get(Drawing)!;
    stencil.clear();
    trace(stencil, cornersOf(this.node));
    stencil.fill();
  }
}

/** All that a node needs beside its polygon to be masked by it. */
export const polygonMask = () => [part(Mask, { shape: 'drawing' }), part(Drawing), part(PolygonMask)];
