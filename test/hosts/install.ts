import { vi } from 'vitest';
import type { device } from '../../src/engine';
import type { Double } from './doubles/Double';

const noShell = new WeakMap<object, typeof device.shell>();

/** Puts a host where the game looks for it, in place of the last one. */
export function install(double: Double | undefined, into: typeof device) {
  vi.unstubAllGlobals();
  if (!noShell.has(into)) noShell.set(into, into.shell);
  const { nativeShell = noShell.get(into), ...globals } = double?.globals ?? {};
  into.shell = nativeShell as typeof device.shell;
  for (const [name, object] of Object.entries(globals)) vi.stubGlobal(name, object);
}

/** A promise's state, as a text that a test can compare. */
export function watch(promise: Promise<unknown>) {
  const outcome: { state: 'open' | 'resolved' | 'rejected'; value?: unknown } = { state: 'open' };
  promise.then(
    value => Object.assign(outcome, { state: 'resolved', value }),
    value => Object.assign(outcome, { state: 'rejected', value }),
  );
  return outcome;
}
