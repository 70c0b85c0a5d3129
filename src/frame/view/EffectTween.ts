/*
 * Animates a screen's node and returns promises that resolve when the tween ends. `open` remembers
 * its type for `close`, which reverses only `Scale` and otherwise resolves at once.
 */
import { backIn, backOut, type Node, tween } from '../../engine';

/** A screen's opening and closing transition. */
export enum eUITranstorm {
  None,
  Scale,
  MoveBotToTop,
}

/** Plays a screen's transitions. One that is cut off by the next never settles. */
export class EffectTween {
  type = eUITranstorm.None;

  constructor(readonly node: Node) {}

  async open(type: eUITranstorm) {
    this.type = type;
    if (type === eUITranstorm.Scale) await this.scaleOpen();
    if (type === eUITranstorm.MoveBotToTop) await this.moveBotToTopOpen();
  }

  async close() {
    if (this.type === eUITranstorm.Scale) await this.scaleClose();
  }

  scaleOpen() {
    return this.play({ scale: 0 }, node => node.to(0.5, { scale: 1 }, backOut));
  }

  scaleClose() {
    return this.play({ scale: 1 }, node => node.to(0.5, { scale: 0 }, backIn));
  }

  moveBotToTopOpen() {
    return this.play({ y: -500 }, node => node.to(0.2, { y: 0 }));
  }

  stopAllActions() {
    this.node.stopTweens();
  }

  private play(from: Partial<Node>, move: (node: ReturnType<typeof tween<Node>>) => void) {
    this.stopAllActions();
    // The start values apply immediately, so a closing that interrupts an opening at half size
    // first jumps to full scale.
    Object.assign(this.node, from);
    return new Promise<void>(resolve => {
      const moving = tween(this.node);
      move(moving);
      // Queued behind the movement, so the promise resolves only after the last step.
      moving.call(resolve);
    });
  }
}
