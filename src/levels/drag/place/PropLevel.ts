import { linear, type Node, type Touch } from '#engine';
import { type DragRules, draggable } from '#gestures';
import { ClassicLevel } from '#level';

/** A level with props that click and snap back when they are let go in the wrong place. */
export abstract class PropLevel extends ClassicLevel {
  protected prop(node: Node, rules: DragRules) {
    return draggable(this, node, { home: 0.1, easing: linear, miss: () => this.onBtnSound(), ...rules });
  }

  /** Shows the wrong mark under the finger. */
  protected wrongTouch(touch: Touch) {
    this.gameError(this.errorNode!.parent!.fromWorld(touch.point));
  }
}
