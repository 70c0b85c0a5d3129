import { onReset } from '../reset';
import { Component, hasEnded } from '../tree/component';
import { guarded, whereIs } from '../tree/faults';

/** Every event's name with its arguments. The engine sends none; each folder of the game adds its own in `events.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Events {}
export type EventName = keyof Events;
export type EventHandler<Name extends EventName> = (...args: Events[Name]) => void;
/** Handlers by the names of their events, for `onAll`. */
export type EventHandlers = { [Name in EventName]?: EventHandler<Name> };

interface Listener {
  /** Written as a method, so that handlers of any event fit. */
  handler(...args: unknown[]): void;
  target: unknown;
  once: boolean;
  gone: boolean;
}

let listeners = new Map<EventName, Listener[]>();

function drop(name: EventName, which: (listener: Listener) => boolean) {
  const all = listeners.get(name);
  if (!all) return;
  const kept = all.filter(listener => {
    listener.gone ||= which(listener);
    return !listener.gone;
  });
  kept.length ? listeners.set(name, kept) : listeners.delete(name);
}

/** The one event bus of the run. A component's listeners end when it is destroyed. */
export const bus = {
  /** Subscribing the same name, handler and target twice holds them once. The handler runs with the target as its `this`. */
  on<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown, once = false) {
    const all = listeners.get(name) ?? [];
    if (all.some(listener => listener.handler === handler && listener.target === target)) return;
    // a new list, so that an emit in progress keeps the old one
    listeners.set(name, [...all, { handler, target, once, gone: false }]);
  },
  onAll(handlers: EventHandlers, target?: unknown) {
    const subscribe = <Name extends EventName>(name: Name) => bus.on(name, handlers[name]!, target);
    (Object.keys(handlers) as EventName[]).forEach(subscribe);
  },
  once<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown) {
    bus.on(name, handler, target, true);
  },
  off<Name extends EventName>(name: Name, handler?: EventHandler<Name>, target?: unknown) {
    drop(name, listener => !handler || (listener.handler === handler && listener.target === target));
  },
  offTarget(target: unknown) {
    for (const name of [...listeners.keys()]) drop(name, listener => listener.target === target);
  },
  /** Calls every listener at once, in the order of subscription. */
  emit<Name extends EventName>(name: Name, ...args: Events[Name]) {
    for (const listener of listeners.get(name) ?? []) {
      if (listener.gone || hasEnded(listener.target)) continue;
      if (listener.once) drop(name, other => other === listener);
      const { handler, target } = listener;
      guarded(
        () => `${target instanceof Component ? whereIs(target) : 'a listener'}, event "${name}"`,
        () => handler.apply(target, args),
      );
    }
  },
  isHeard: (name: EventName) => listeners.has(name),
  /** Removes all listeners. */
  clear() {
    listeners = new Map();
  },
};
onReset(bus.clear);
