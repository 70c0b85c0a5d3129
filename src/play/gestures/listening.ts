import { Button, type Component, call, type Node, part, type Touch, type TouchHandler } from '#engine';

export interface TouchHandlers {
  start?: TouchHandler;
  move?: TouchHandler;
  /** The finger lifted on the node. */
  end?: TouchHandler;
  /** The finger lifted elsewhere, or the touch was taken away. */
  cancel?: TouchHandler;
  /** Called for both `end` and `cancel`. */
  lift?: TouchHandler;
}

type HandlerOf<C extends Component> = Parameters<typeof call<C>>[1];

/** Makes its node a button: a click calls a handler of the level, with `text`. `grow` is its scale while pressed. */
export const clicks = <C extends Component>(level: new () => C, handler: HandlerOf<C>, { text = '', grow = 1 } = {}) =>
  part(Button, { calls: [call(level, handler, text)], grow });

/** Listens to a node for as long as the component lives. Returns a function that stops the listening. */
export function listen(owner: Component, node: Node, { lift, ...phases }: TouchHandlers) {
  for (const phase of ['start', 'move', 'end', 'cancel'] as const) {
    const handler = phases[phase];
    if (handler) node.on(phase, handler, owner);
    if (lift && (phase === 'end' || phase === 'cancel')) node.on(phase, lift, owner);
  }
  return () => {
    for (const handler of [lift, ...Object.values(phases)]) if (handler) node.off({ handler, target: owner });
  };
}

/** Like `listen`, but ignores touches while more than one finger is on the screen. */
export function listenToOne(owner: Component, node: Node, handlers: TouchHandlers) {
  const alone = (handler: TouchHandler) => (touch: Touch) => {
    if (touch.fingers.length === 1) handler.call(owner, touch);
  };
  const phases = Object.entries(handlers).map(([phase, handler]) => [phase, alone(handler)]);
  listen(owner, node, Object.fromEntries(phases));
}

/**
 * Listens to several nodes as one: the finger that touches first is heard until it lifts, every other one not at all.
 * Returns a function that adds a node.
 */
export function listenToFirst(owner: Component) {
  let finger: number | null = null;
  const only = (handler?: TouchHandler) => (touch: Touch) => {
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
