import type { Node, Point, Sound, Touch } from '#engine';
import { follow, listenToFirst } from '#gestures';
import { type Reason, vantu_kel_level_base } from '#level';

/** Food and fire are brought together; either may be moved. What is let go elsewhere jumps home. */
export abstract class CookingLevel extends vantu_kel_level_base {
  fireNode!: Node;
  starNode!: Node;
  starSound!: Sound;
  protected _canTouchFlag = true;
  /** The node in the hand; it isn't cleared after the win. */
  protected _curTouchNode: Node | null = null;
  protected home: Point = { x: 0, y: 0 };
  protected readonly hold = listenToFirst(this);

  protected get canPlay() {
    return this.isGame && this._canTouchFlag;
  }

  /** Picks a node up; returns false when another one is held already. */
  protected take(node: Node) {
    if (this._curTouchNode) return false;
    this.onClickSound();
    this._curTouchNode = node;
    this.home = node.position;
    this.resetNodeParent(node);
    return true;
  }

  protected follow(touch: Touch) {
    if (this.canPlay) follow(touch.current, touch);
  }

  /** A wrong move: the mark shows at the finger, and what was held is home again. */
  protected putBack(touch: Touch, reason?: Reason) {
    this.showWrong(touch, reason);
    if (this._curTouchNode) this._curTouchNode.position = this.home;
    this._curTouchNode = null;
  }

  /** Brings a node to the front, just behind the wrong mark. */
  resetNodeParent(node: Node) {
    node.index = this.wrongNode.index = Number.POSITIVE_INFINITY;
  }
}
