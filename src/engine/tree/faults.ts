import type { Component } from './component';

type Report = (error: unknown, where: string) => void;
let report: Report = (error, where) => console.error(`error in ${where}`, error);

/** What game code throws is reported, and the rest of the frame runs on; a test reports by failing. */
export const faults = {
  use(other: Report) {
    report = other;
  },
  report(error: unknown, where: string) {
    report(error, where);
  },
};

export const whereIs = (component: Component) => `${component.node?.path ?? 'no node'} (${component.name})`;

/** Runs a piece of game code; returns undefined when it throws. */
export function guarded<T>(where: () => string, act: () => T): T | undefined {
  try {
    return act();
  } catch (error) {
    report(error, where());
    return undefined;
  }
}

type Step = 'onLoad' | 'onEnable' | 'start' | 'update' | 'lateUpdate' | 'onDisable' | 'onDestroy';

/** Calls a lifecycle method of a component, if it has it. */
export function callStep(component: Component, step: Step, seconds = 0) {
  try {
    component[step]?.(seconds);
  } catch (error) {
    report(error, `${whereIs(component)}.${step}`);
  }
}
