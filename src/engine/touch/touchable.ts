import { Component } from '../tree/component';
import type { Touch } from './handlers';

/** A component that takes the touches on its node by itself and keeps them from the nodes above. */
export abstract class Touchable extends Component {
  /** Whether it takes touches now. */
  get takesTouches(): boolean {
    return this.enabled;
  }
  /** Runs after the handlers on the same node. */
  touched(_touch: Touch): void {}
}
