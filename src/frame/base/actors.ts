// ---- fixed names; the game itself never uses them

import { Component, Node, type Point, type Touch } from '../../engine';

/** A part of a game that runs once a frame. */
export class BaseSystem extends Component {
  gameUpdate(_seconds: number) {}
}

/** Steers an actor. */
export class BaseActorController extends BaseSystem {
  touchDir: Point = { x: 0, y: 0 };
  touchNode: Node | null = null;
  controlNode: Node | null = null;
  isTouch = false;

  onTouchStart(_touch: Touch) {}
  onTouchMove(_touch: Touch) {}
  onTouchEnd(_touch: Touch) {}
}

/** Steers by the touches on a node. */
export class ActorTouchController extends BaseActorController {
  setTouchNode(node: Node) {
    this.touchNode = node;
    node.on('start', this.onTouchStart, this);
    node.on('move', this.onTouchMove, this);
    node.on('end', this.onTouchEnd, this);
  }
  setControlNode(node: Node) {
    this.controlNode = node;
  }
  override onDestroy() {
    this.touchNode?.off({ target: this });
  }
}

export class BaseActor extends BaseSystem {
  /** The direction it faces; up at first. */
  dir: Point = { x: 0, y: 1 };
  controller: BaseActorController | null = null;
}

export class ActorManager extends BaseSystem {
  readonly actorTable = new Map<string, BaseActor>();

  /** Attaches an actor to the node and stores it under the node's id. */
  createActor(node = new Node('actor')) {
    const actor = node.addComponent(BaseActor);
    this.actorTable.set(node.id, actor);
    return actor;
  }
}

export class GameMapSystem extends BaseSystem {}
