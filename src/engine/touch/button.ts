import { type Tween, tween } from '../time/tween';
import type { Component } from '../tree/component';
import type { Node } from '../tree/node';
import type { Touch } from './handlers';
import { Touchable } from './touchable';

/** What a click calls: a handler of the nearest component of a class on the way up from the button. */
export class ButtonCall {
  constructor(
    readonly type: new () => Component,
    readonly handler: PropertyKey,
    readonly text: string,
  ) {}

  run(button: Node, touch: Touch) {
    for (let node: Node | null = button; node; node = node.parent) {
      const component = node.get(this.type) as unknown as Record<PropertyKey, unknown> | null;
      if (!component) continue;
      (component[this.handler] as (touch: Touch, text: string) => void).call(component, touch, this.text);
      return;
    }
    console.error(`button "${button.path}": no ${this.type.name} above it`);
  }
}

/** Clicked when a touch begins and ends on it. A disabled button still takes the touch, but doesn't click. */
export class Button extends Touchable {
  calls: ButtonCall[] = [];
  /** How much it grows while it is pressed. */
  grow = 1;
  /** The node that sinks while the button is pressed, and how far. */
  face: Node | null = null;
  sink = 10;
  private pressed = false;
  /** The node's normal scales, kept while a press changes them. */
  private rest: { scaleX: number; scaleY: number } | null = null;
  private growing: Tween<Node> | null = null;
  private listeners: { click: (touch: Touch) => void; target: unknown }[] = [];

  override get takesTouches() {
    return true;
  }

  /** A further click handler, set at run time. */
  onClick(click: (touch: Touch) => void, target?: unknown) {
    this.listeners.push({ click, target });
  }

  override touched(touch: Touch) {
    if (touch.phase === 'start') this.press(true);
    if (touch.phase !== 'end' && touch.phase !== 'cancel') return;
    this.press(false);
    if (touch.phase === 'end' && this.enabled) this.clicked(touch);
  }

  override onDisable() {
    this.press(false);
  }

  private clicked(touch: Touch) {
    const click = { ...touch, node: this.node };
    for (const call of this.calls) call.run(this.node, click);
    for (const { click: handler, target } of [...this.listeners]) handler.call(target, click);
  }

  private press(down: boolean) {
    if (down === this.pressed || (down && !this.enabled)) return;
    this.pressed = down;
    const { node, face, grow, sink } = this;
    if (face) face.y += down ? -sink : sink;
    if (grow === 1 || !node.isValid) return;
    // a quick second press comes while the button is still springing back
    this.growing?.stop();
    const { scaleX, scaleY } = (this.rest ??= { scaleX: node.scaleX, scaleY: node.scaleY });
    const factor = down ? grow : 1;
    this.growing = tween(node).to(0.1, { scaleX: scaleX * factor, scaleY: scaleY * factor });
    if (!down) this.growing.call(() => void (this.rest = null));
  }
}

/** Takes every touch on its rectangle that nothing in front of it takes. */
export class InputBlocker extends Touchable {}
