import { instantiate, type Node, NodePool, type Point, type Prefab, screen } from '#engine';

/** The falling things of a level: those in play, and a pool of those that have left the window. */
export class Downpour {
  readonly inPlay = new Set<Node>();
  private readonly pool = new NodePool();

  constructor(
    private readonly prefab: Prefab,
    private readonly layer: Node,
  ) {}

  add(at: Point): Node {
    const thing = this.pool.take() ?? instantiate(this.prefab);
    thing.position = at;
    this.inPlay.add(thing);
    return this.layer.add(thing);
  }

  takeBack(thing: Node) {
    this.inPlay.delete(thing);
    this.pool.put(thing);
  }

  takeBackFallen() {
    for (const thing of this.inPlay) {
      if (thing.y + this.layer.y < -screen.visible.height / 2 - thing.height) this.takeBack(thing);
    }
  }

  /** Pooled nodes have no parent, so they don't go with the level. */
  destroy() {
    this.pool.clear();
  }
}
