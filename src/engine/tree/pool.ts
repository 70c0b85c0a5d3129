import type { Node } from './node';

/** Keeps nodes that are needed again and again. The one put in last comes out first. */
export class NodePool {
  private nodes: Node[] = [];

  get size() {
    return this.nodes.length;
  }

  take(): Node | null {
    return this.nodes.pop() ?? null;
  }

  /** Stores a node: detaches it and stops the tweens and schedules on it and its descendants. */
  put(node: Node) {
    if (!node.isValid || this.nodes.includes(node)) return;
    node.removeFromParent();
    for (const each of node.all()) {
      each.stopTweens();
      for (const component of each.components) component.cancel();
    }
    this.nodes.push(node);
  }

  /** Destroys the stored nodes. */
  clear() {
    for (const node of this.nodes.splice(0)) node.destroy();
  }
}
