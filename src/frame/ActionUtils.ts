import { type Node, stopTweensOf, type Tween, tween } from '../engine';

export class ActionUtils {
  /** A shake that dies away and ends where it began: `shackAction(0.1, 10)(tween(node))`. */
  static shackAction(seconds: number, way: number) {
    return (part: Tween<Node>) => {
      for (const share of [1, 0.8, 0.6, 0.4, 0.2]) {
        const step = way * share;
        part.by(seconds * share, { x: step, y: step }).by(seconds * share, { x: -step, y: -step });
      }
      return part;
    };
  }

  // ---- fixed names; the game itself never calls them

  /** Stops the node's tweens and pulses it between two scales forever. */
  static showScaleForever(node: Node, a: number, b: number) {
    stopTweensOf(node);
    tween(node).forever(part => part.to(0.6, { scale: a }).to(0.6, { scale: b }));
  }
}
