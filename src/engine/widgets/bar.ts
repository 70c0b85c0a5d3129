import { Component } from '../tree/component';
import { clamp } from '../tree/geometry';
import type { Node } from '../tree/node';

/** Shows a share of 1 by the length of a bar; what lies beyond 0 or 1 is kept and shown as empty or full. */
export class ProgressBar extends Component {
  static override readonly copiesAll = true;
  bar!: Node;
  side: 'width' | 'height' = 'width';
  private value = 0;
  /** The bar as it stands in the description is full. */
  private full: number | null = null;

  override onLoad() {
    this.fill();
  }

  get progress(): number {
    return this.value;
  }
  set progress(share: number) {
    this.value = share;
    if (this.life.loaded) this.fill();
  }

  private fill() {
    this.full ??= this.bar[this.side];
    this.bar[this.side] = this.full * clamp(this.value, 0, 1);
  }
}
