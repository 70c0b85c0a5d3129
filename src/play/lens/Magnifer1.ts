import { Component, type Node, type Point, point, Skeleton, type Touch } from '#engine';
import { follow } from '../gestures/follow';
import { listen } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';

/** A lens with a copy of some figures in it, which stays in place while the lens moves. */
export class Magnifer1 extends Component {
  /** The lens. */
  forwardNode!: Node;
  /** The parent of the copies inside the lens. */
  reverseNode!: Node;
  forwardNodeStartPos: Point = { x: 0, y: 0 };
  reverseNodeStartPos: Point = { x: 0, y: 0 };
  canDrag = false;
  onTouchStartCallBack = (_touch: Touch) => {};
  onTouchEndCallBack = (_touch: Touch) => {};

  /** Puts the copies where the figures are, and holds both still. */
  syncReverseNodePosition(nodes: Node[]) {
    for (const [i, node] of nodes.entries()) {
      const twin = this.reverseNode.children[i];
      if (!twin) continue;
      placeInWorld(twin, node.toWorld());
      twin.scaleX = node.scaleX;
      twin.scaleY = node.scaleY;
      const both = [node.get(Skeleton), twin.get(Skeleton)];
      if (both.every(Boolean)) for (const skeleton of both) skeleton!.speed = 0;
    }
    this.init();
  }

  init() {
    this.forwardNodeStartPos = this.forwardNode.position;
    this.reverseNodeStartPos = this.reverseNode.position;
    this.node.off({ target: this });
    const start = (touch: Touch) => this.canDrag && this.onTouchStartCallBack(touch);
    const move = (touch: Touch) => {
      if (!this.canDrag) return;
      follow(this.forwardNode, touch);
      const way = point.sub(this.forwardNode.position, this.forwardNodeStartPos);
      this.reverseNode.position = point.sub(this.reverseNodeStartPos, way);
    };
    const lift = (touch: Touch) => this.canDrag && this.onTouchEndCallBack(touch);
    listen(this, this.node, { start, move, lift });
  }
}
