import { Component, type Node, type Prefab } from '#engine';
import { playEffectAt } from '#lines';

/** Holds the effects of a level, and plays them by their numbers. */
export class EffectComponent extends Component {
  effects: Prefab[] = [];

  playEffect(index: number, at: Node) {
    playEffectAt(this.effects[index], this.node, at);
  }
}
