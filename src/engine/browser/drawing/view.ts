import type { Container } from 'pixi.js';
import { DEGREE, type Point } from '../../tree/geometry';
import type { Node } from '../../tree/node';

/** What the screen shows of a node. */
export abstract class View<D extends Container = Container> {
  /** The parent view; null when its node has left the tree. */
  parent: View | null = null;
  /** A wrapper between this view and its parent, used when another camera shows the node. */
  lens: Container | null = null;
  /** The node's change count at the last sync. */
  changes = -1;

  constructor(
    readonly node: Node,
    readonly display: D,
  ) {}

  /** False when the node has become something that this view can't show. */
  abstract fits(): boolean;
  /** Copies what has changed; `sharp` is the number of device pixels per design px. */
  abstract copy(sharp: number): void;

  end() {
    this.display.destroy();
    this.lens?.destroy();
  }

  get outermost(): Container {
    return this.lens ?? this.display;
  }

  /** PixiJS compares the values itself, so a node that doesn't move costs next to nothing. */
  protected copyPlace() {
    this.place(this.node, this.node.angle);
  }

  /** Shows the node at a place of its parent's space, until the next copy. */
  place({ x, y }: Point, angle: number) {
    this.display.position.set(x, -y);
    this.display.rotation = -angle * DEGREE;
  }
}

/** The resolution that a scale needs. It goes in steps, so that a growing text isn't redrawn each frame. */
export function enlarged({ scaleX, scaleY }: { scaleX: number; scaleY: number }) {
  const scale = Math.max(Math.abs(scaleX), Math.abs(scaleY));
  return scale <= 1.25 ? 1 : 2 ** Math.ceil(Math.log2(scale));
}
