import type { Component, Node, TouchHandler } from '../engine';

export interface TouchHandlers {
  start?: TouchHandler;
  move?: TouchHandler;
  /** Lifted on the node. */
  end?: TouchHandler;
  /** Lifted elsewhere, or the touch was taken away. */
  cancel?: TouchHandler;
  /** Both: the finger is gone. */
  lift?: TouchHandler;
}

/** Listens to a node for as long as the component lives. */
export function listen(owner: Component, node: Node, { lift, ...phases }: TouchHandlers) {
  for (const phase of ['start', 'move', 'end', 'cancel'] as const) {
    const handler = phases[phase];
    if (handler) node.on(phase, handler, owner);
    if (lift && (phase === 'end' || phase === 'cancel')) node.on(phase, lift, owner);
  }
}

/** The same, deaf while more than one finger is on the screen. */
export function listenToOne(owner: Component, node: Node, handlers: TouchHandlers) {
  const single = Object.entries(handlers).map(([phase, handler]: [string, TouchHandler]) => [
    phase,
    (touch: Parameters<TouchHandler>[0]) => {
      if (touch.fingers.length === 1) handler.call(owner, touch);
    },
  ]);
  listen(owner, node, Object.fromEntries(single));
}

/**
 * Listens to several nodes as one: who touches first is heard until the finger lifts, every other finger not at all.
 * Gives the way to add a node.
 */
export function listenToFirst(owner: Component) {
  let finger: number | null = null;
  const only = (handler?: TouchHandler) => (touch: Parameters<TouchHandler>[0]) => {
    if (touch.id === finger) handler?.call(owner, touch);
  };
  return (node: Node, { start, move, lift }: Pick<TouchHandlers, 'start' | 'move' | 'lift'>) =>
    listen(owner, node, {
      start: touch => {
        finger ??= touch.id;
        only(start)(touch);
      },
      move: only(move),
      lift: touch => {
        only(lift)(touch);
        if (touch.id === finger) finger = null;
      },
    });
}
