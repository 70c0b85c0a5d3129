import { clock } from '../engine';

/** Makes a handler ignore calls within `seconds` of the last accepted one. Each object has its own lock. */
export function clickLock(seconds: number) {
  return <This extends object, Args extends unknown[]>(
    handler: (this: This, ...args: Args) => void,
    _context: ClassMethodDecoratorContext<This>,
  ) => {
    const lastCalls = new WeakMap<This, number>();
    return function (this: This, ...args: Args) {
      const passed = clock.now() - (lastCalls.get(this) ?? Number.NEGATIVE_INFINITY);
      // a clock that was set back locks nobody out
      if (passed >= 0 && passed < seconds * 1000) return;
      lastCalls.set(this, clock.now());
      handler.apply(this, args);
    };
  };
}
