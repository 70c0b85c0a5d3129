import type { Call, Schedule } from '../time/schedules';
import { after, cancel, cancelAll, every, isWaiting } from '../time/schedules';
import { type ComponentLife, destroyComponent, switchComponent } from './life';
import type { Node } from './node';

/**
 * A piece of behaviour on a node. Its steps are found by name at the moment of the call, so a level may
 * replace one on a single instance. It can be created without a node by a plain `new`.
 */
export class Component {
  /** When true a copy takes all the component's values; otherwise, as for scripts, only its described fields. */
  static readonly copiesAll: boolean = false;
  node!: Node;
  readonly life: ComponentLife = {
    enabled: true,
    loaded: false,
    running: false,
    started: false,
    valid: true,
    described: [],
  };
  private ownName = '';

  /** Called once its fields are set, before any other step: here a picture or a text gives its node a size. */
  fitNode?(): void;
  /** Called once, when its node is live for the first time. */
  onLoad?(): void;
  onEnable?(): void;
  /** Called once, before its first update and before the first touch can reach it. */
  start?(): void;
  update?(seconds: number): void;
  /** Called each frame after everything else has moved. */
  lateUpdate?(seconds: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  get name(): string {
    return this.ownName || this.constructor.name || 'Component';
  }
  set name(name: string) {
    this.ownName = name;
  }

  get enabled(): boolean {
    return this.life.enabled;
  }
  set enabled(on: boolean) {
    switchComponent(this, on);
  }

  /** False as soon as `destroy` has been called. */
  get isValid(): boolean {
    return this.life.valid;
  }

  /** Calls back once after a delay in seconds; 0 is the next frame. */
  after(seconds: number, call: Call): Schedule {
    return after(this, seconds, call);
  }

  /** Calls back at an interval in seconds, `times` calls in all; the first comes one interval from now. */
  every(seconds: number, call: Call, times = Number.POSITIVE_INFINITY): Schedule {
    return every(this, seconds, call, times);
  }

  /** Settles after so many seconds, or never when the component ends before. */
  wait(seconds: number): Promise<void> {
    return new Promise(resolve => after(this, seconds, resolve));
  }

  /** Cancels one scheduled call, or all of them. */
  cancel(which?: Call | Schedule) {
    which ? cancel(this, which) : cancelAll(this);
  }

  isWaiting(call: Call): boolean {
    return isWaiting(this, call);
  }

  destroy() {
    destroyComponent(this);
  }
}

// biome-ignore lint/suspicious/noExplicitAny: abstract bases can be looked up as well
export type Class<C> = abstract new (...args: any[]) => C;

/** True when a listener's target is a component that has been destroyed. */
export const hasEnded = (target: unknown) => target instanceof Component && !target.isValid;
