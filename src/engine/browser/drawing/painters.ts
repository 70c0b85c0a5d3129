import type { Container } from 'pixi.js';
import type { Class, Component } from '../../tree/component';

/** Shows one component of a node. What it draws counts from the node's anchor, with y down. */
export interface Painter {
  readonly display: Container;
  /** Once per drawn picture while the component shows; `sharp` is the number of device pixels per design px. */
  copy(sharp: number): void;
  /** True when the painter's output has its own colours and is not tinted by the node. */
  readonly isColored?: boolean;
  end?(): void;
}

// biome-ignore lint/suspicious/noExplicitAny: each entry fits its own class
const kinds: [type: Class<Component>, paint: (component: any) => Painter][] = [];

/** Registers the painter for a class of components. */
export function paintWith<C extends Component>(type: Class<C>, paint: (component: C) => Painter) {
  kinds.push([type, paint]);
}

export const isPainted = (component: Component) => kinds.some(([type]) => component instanceof type);

export function painterFor(component: Component): Painter | null {
  const kind = kinds.find(([type]) => component instanceof type);
  return kind ? kind[1](component) : null;
}

/** Tells whether any of a row of values has changed since the last call. */
export class Watch {
  private last: unknown[] = [];
  changed(...now: unknown[]) {
    const { last } = this;
    this.last = now;
    return now.length !== last.length || now.some((value, i) => value !== last[i]);
  }
}
