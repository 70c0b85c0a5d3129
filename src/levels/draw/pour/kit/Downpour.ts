import { instantiate, type Node, NodePool, type Point, type Prefab, point, screen } from '#engine';
import { Body, physics } from '#physics';

/** In px/s. Nothing this slow jumps over a line, so the solver need not trace its way. */
const FASTEST = 450;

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
    return this.layer.addChild(thing);
  }

  /** Call it every frame. Tracing a crowd that is jammed between lines would take seconds a frame. */
  brake() {
    physics.tracesWays = false;
    for (const thing of this.inPlay) {
      const body = thing.get(Body)!;
      const speed = point.length(body.velocity);
      if (speed > FASTEST) body.velocity = point.times(body.velocity, FASTEST / speed);
    }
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
    physics.tracesWays = true;
  }
}
