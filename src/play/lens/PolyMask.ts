import { Component, Drawing, Mask, OverlapCircle } from '#engine';
import { cornersOf, trace } from '../polygons/polygon';

/** Cuts its node's mask in the form of the overlap shape that the node carries, a polygon or a disc. */
export class PolyMask extends Component {
  /** Redraws the mask in every frame, for a shape that moves or changes. */
  reflashEveryFrame = false;

  private get mask(): Mask {
    return this.node.get(Mask)!;
  }
  private get stencil(): Drawing {
    return this.node.get(Drawing)!;
  }

  override start() {
    this.draw();
  }

  override lateUpdate() {
    if (this.reflashEveryFrame) this.draw();
  }

  draw() {
    if (!this.mask.enabled) return;
    this.clear();
    const { stencil, node } = this;
    const corners = cornersOf(node);
    const disc = node.get(OverlapCircle);
    if (corners.length) trace(stencil, corners);
    else if (disc) stencil.circle(disc.offset.x, disc.offset.y, disc.radius);
    else return;
    stencil.fill();
  }

  /** Closes the mask, so that nothing shows through it. */
  clear() {
    this.stencil.clear();
  }
}
