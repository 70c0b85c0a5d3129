import { Component } from '../tree/component';

/**
 * Shows its node's children only inside a shape: the node's rectangle, or what the `Drawing` on the same node
 * has filled. Disabled it shows everything.
 */
export class Mask extends Component {
  static override readonly copiesAll = true;
  shape: 'rectangle' | 'drawing' = 'rectangle';
  /** Shows only what lies outside. */
  inverted = false;

  /** Only rectangles decide where a touch may begin. */
  get cutsTouches() {
    return this.enabled && this.shape === 'rectangle' && !this.inverted;
  }
}
