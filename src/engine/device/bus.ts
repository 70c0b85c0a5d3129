import { onReset } from '../reset';
import { Component, hasEnded } from '../tree/component';
import { guarded, whereIs } from '../tree/faults';

// biome-ignore lint/suspicious/noExplicitAny: an event's arguments are whatever its sender and its listeners agree on
export type BusHandler = (...args: any[]) => void;
interface Listener {
  handler: BusHandler;
  target: unknown;
  once: boolean;
  gone: boolean;
}

let listeners = new Map<string, Listener[]>();

function drop(name: string, which: (listener: Listener) => boolean) {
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
  on(name: string, handler: BusHandler, target?: unknown, once = false) {
    const all = listeners.get(name) ?? [];
    if (all.some(listener => listener.handler === handler && listener.target === target)) return;
    // a new list, so that an emit in progress keeps the old one
    listeners.set(name, [...all, { handler, target, once, gone: false }]);
  },
  once(name: string, handler: BusHandler, target?: unknown) {
    bus.on(name, handler, target, true);
  },
  off(name: string, handler?: BusHandler, target?: unknown) {
    drop(name, listener => !handler || (listener.handler === handler && listener.target === target));
  },
  offTarget(target: unknown) {
    for (const name of [...listeners.keys()]) drop(name, listener => listener.target === target);
  },
  /** Calls every listener at once, in the order of subscription. */
  emit(name: string, ...args: unknown[]) {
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
  isHeard: (name: string) => listeners.has(name),
  /** Removes all listeners. */
  clear() {
    listeners = new Map();
  },
};
onReset(bus.clear);
