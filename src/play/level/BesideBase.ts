import { Component } from '#engine';
import { BaseLevel } from './BaseLevel';
import type { LevelScript } from './levelScript';

/** A script that stands on the root beside a `BaseLevel`; its scene lists `levelBase(BaseLevel, …)`. */
export abstract class BesideBase extends Component implements LevelScript {
  protected get base() {
    return this.node.get(BaseLevel)!;
  }

  takesMoves() {
    return this.base.takesMoves();
  }

  get isWon() {
    return this.base.isWon;
  }
}
