import { hasEnded } from '../tree/component';
import { guarded } from '../tree/faults';
import type { Point } from '../tree/geometry';
import type { Node } from '../tree/node';

/** `cancel`: the finger lifted outside the node, or the touch was taken away. */
export type TouchPhase = 'start' | 'move' | 'end' | 'cancel';

/** A finger on the screen. Points are screen points, y up; with the camera at rest they equal points of the world. */
export interface Finger {
  readonly id: number;
  readonly point: Point;
}

export interface Touch {
  readonly phase: TouchPhase;
  /** The finger's number. */
  readonly id: number;
  readonly point: Point;
  readonly start: Point;
  readonly previous: Point;
  /** The change since the previous event of the same finger. */
  readonly delta: Point;
  /** The node that took the touch. */
  readonly node: Node;
  /** The node whose handler runs. */
  readonly current: Node;
  /** All fingers on the screen, the lifting one included. */
  readonly fingers: readonly Finger[];
  /** Stops the event from bubbling further up. */
  stop(): void;
  /** Takes the touch away from the node that holds it, which gets a cancel; from now on it belongs to this one. */
  takeOver(node: Node): void;
  /** Leaves the touch to what lies behind the node that took it, which gets all of it from its start. */
  letThrough(): void;
}

export type TouchHandler = (touch: Touch) => void;

/** A handler on a node. */
export interface TouchEntry {
  phase: TouchPhase;
  handler: TouchHandler;
  target: unknown;
  once: boolean;
  gone: boolean;
}

export function addHandler(node: Node, phase: TouchPhase, handler: TouchHandler, target: unknown, once: boolean) {
  const { touchEntries: known } = node;
  if (known.some(e => e.phase === phase && e.handler === handler && e.target === target)) return;
  node.touchEntries = [...known, { phase, handler, target, once, gone: false }];
}

export function dropHandlers(node: Node, which: { phase?: TouchPhase; handler?: TouchHandler; target?: unknown }) {
  node.touchEntries = node.touchEntries.filter(entry => {
    const meant =
      (!which.phase || which.phase === entry.phase) &&
      (!which.handler || which.handler === entry.handler) &&
      (!('target' in which) || which.target === entry.target);
    entry.gone ||= meant;
    return !entry.gone;
  });
}

/**
 * Calls handlers in the order of registration; one that is removed meanwhile is skipped. A component's handlers end
 * with it, also on a node that lives on.
 */
export function callHandlers(node: Node, touch: Touch) {
  for (const entry of node.touchEntries) {
    const { target } = entry;
    if (hasEnded(target)) dropHandlers(node, { target });
    if (entry.gone || entry.phase !== touch.phase || !node.isValid) continue;
    if (entry.once) dropHandlers(node, entry);
    guarded(
      () => `${node.path}, touch ${touch.phase}`,
      () => entry.handler.call(target, touch),
    );
  }
}
