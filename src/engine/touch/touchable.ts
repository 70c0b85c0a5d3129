import { Component } from '../tree/component';
import type { Touch } from './handlers';

/** A component that handles the touches on its node and stops them from bubbling to its ancestors. */
export abstract class Touchable extends Component {
  static override readonly copiesAll = true;
  /** Whether it takes touches now. */
  get takesTouches(): boolean {
    return this.enabled;
  }
  /** Runs after the handlers on the same node. */
  touched(_touch: Touch): void {}
}

/** Sees every touch that begins on its node or below before the node that holds it does, and may take it over. */
export abstract class TouchWatcher extends Component {
  abstract watch(touch: Touch): void;
  /** Called when a mouse wheel over it turns, with the px downwards or to the right. */
  wheel(_distance: number): void {}
}

/** For what sticks out of a thing that handles touches: those on its own node reach that thing too. */
export class SticksOut extends TouchWatcher {
  override watch() {}
}
