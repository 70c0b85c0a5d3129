import { linear, type Node } from '#engine';
import { type DragRules, draggable } from '#gestures';
import { ClassicLevel } from '#level';

/** A level with props that click and snap back when they are let go in the wrong place. */
export abstract class PropLevel extends ClassicLevel {
  protected prop(node: Node, rules: DragRules) {
    return draggable(this, node, { home: 0.1, easing: linear, miss: () => this.onBtnSound(), ...rules });
  }
}
