import { Component } from '#engine';
import { BaseLevel } from './BaseLevel';

/** A script that stands on the root beside a `BaseLevel`; its scene lists `levelBase(BaseLevel, …)`. */
export abstract class BesideBase extends Component {
  protected get base() {
    return this.node.get(BaseLevel)!;
  }

  /** Gestures pause while this is false. */
  takesMoves() {
    return this.base.takesMoves();
  }
}
