import { onReset } from '../reset';
import type { Color } from '../tree/color';
import { Component } from '../tree/component';
import { guarded } from '../tree/faults';
import { type Point, point } from '../tree/geometry';
import { hasTime } from '../tree/life';
import { Node } from '../tree/node';
import { type Easing, linear } from './easings';
import { Act, byChange, Repeat, Sequence, type Step, Together, toTargets, Way } from './steps';
import { FRAME, time } from './time';

type Keys<T, V> = {
  [K in keyof T]-?: T[K] extends V ? (V extends T[K] ? K : T[K] extends Color ? K : never) : never;
}[keyof T];
/** The numbers and colours of a target. */
export type Targets<T> = { [K in Keys<T, number> | Keys<T, Color>]?: T[K] };
/** The numeric fields of a target. */
export type Changes<T> = { [K in Keys<T, number>]?: number };

// biome-ignore lint/suspicious/noExplicitAny: a tween reaches its target's values by name
type Loose = any;

/** "scale" stands for both scales, so that a mirrored node stays mirrored under a factor. */
function spread(changes: object): Record<string, number> {
  const { scale, ...rest } = changes as Record<string, number>;
  return scale === undefined ? rest : { ...rest, scaleX: scale, scaleY: scale };
}

/**
 * Changes a target's values over time, one step after the other. It starts by itself in the next frame.
 * Any number run on one target at once; the one started last writes last.
 */
export class Tween<T extends object> {
  private readonly steps: Step[] = [];
  private readonly sequence = new Sequence(this.steps, () => this.isOver);
  /** How many steps at its beginning only set values. */
  private sets = 0;
  private listed = false;
  private over = false;
  private born = 0;
  private ended: (() => void)[] = [];

  constructor(
    readonly target: T,
    /** The tween stops when its owner ends. */
    private readonly owner: Node | Component | null,
    /** The tween that this one is a part of. */
    private readonly whole: Tween<T> | null = null,
  ) {}

  /** It has come to its end, was stopped, or its owner has ended. */
  get isOver(): boolean {
    return this.whole ? this.whole.isOver : this.over || this.owner?.isValid === false;
  }

  private get node(): Node | null {
    return (this.owner instanceof Component ? this.owner.node : this.owner) ?? null;
  }

  private append(step: Step) {
    this.steps.push(step);
    if (!this.listed && !this.over) {
      this.listed = true;
      this.born = time.frame;
      running.push(this);
    }
    return this;
  }

  /** Animates to these values. */
  to(seconds: number, values: Targets<T>, easing: Easing = linear) {
    const targets = spread(values);
    return this.append(toTargets(this.target as Loose, seconds, () => targets, easing));
  }

  /** Animates by these amounts, added frame by frame. */
  by(seconds: number, changes: Changes<T>, easing: Easing = linear) {
    const shares = Object.entries(spread(changes)).map(([key, change]) => [
      key,
      (share: number) => (share >= 1 ? change : change * easing(share)),
    ]);
    return this.append(byChange(this.target as Loose, seconds, Object.fromEntries(shares)));
  }

  /** Animates to a multiple of the values at the start of the step. */
  times(seconds: number, factors: Changes<T>, easing: Easing = linear) {
    const all = Object.entries(spread(factors));
    const targets = (now: Loose) => Object.fromEntries(all.map(([key, factor]) => [key, now[key] * factor]));
    return this.append(toTargets(this.target as Loose, seconds, targets, easing));
  }

  wait(seconds: number) {
    return this.append(new Way(seconds, () => {}));
  }

  call(act: () => void) {
    return this.append(new Act(act));
  }

  /** Sets values at once, where it stands first even before the next frame. */
  set(values: Partial<T>) {
    const write = () => Object.assign(this.target, values);
    if (!this.whole && this.steps.length === this.sets) {
      this.sets++;
      write();
    }
    // an older tween may still write before this one's turn comes
    return this.call(write);
  }

  show() {
    return this.set({ active: true } as Loose);
  }

  hide() {
    return this.call(() => void ((this.target as Loose).active = false));
  }

  /** Destroys the node. */
  remove() {
    return this.call(() => this.node?.destroy());
  }

  /** Calls back each frame with the progress, 0 to 1. */
  each(seconds: number, move: (share: number) => void, easing: Easing = linear) {
    return this.append(new Way(seconds, share => move(share >= 1 ? 1 : easing(share))));
  }

  /** Runs several tweens in parallel; the step ends with the longest. */
  together(...parts: ((part: Tween<T>) => unknown)[]) {
    return this.append(new Together(parts.map(part => this.part(part))));
  }

  repeat(times: number, part: (part: Tween<T>) => unknown) {
    return this.append(new Repeat(this.part(part), times));
  }

  forever(part: (part: Tween<T>) => unknown) {
    return this.repeat(Number.POSITIVE_INFINITY, part);
  }

  /** Moves by an offset in hops of a given height. */
  jump(seconds: number, { x, y }: Point, height: number, hops = 1) {
    const hop = (share: number) => {
      const f = share >= 1 ? 0 : (share * hops) % 1;
      return 4 * height * f * (1 - f);
    };
    const change = { x: (share: number) => x * share, y: (share: number) => y * share + hop(share) };
    return this.append(byChange(this.target as Loose, seconds, change));
  }

  /** Moves along a Bézier curve with two control points. */
  curve(seconds: number, first: Point, second: Point, end: Point, easing: Easing = linear) {
    const place = this.target as Loose;
    let start = { x: 0, y: 0 };
    const move = (share: number) =>
      void Object.assign(place, point.onCurve(share >= 1 ? 1 : easing(share), start, first, second, end));
    return this.append(new Way(seconds, move, () => void (start = { x: place.x, y: place.y })));
  }

  /** Blinks a number of times, and ends visible. */
  blink(seconds: number, times: number) {
    const show = (share: number) => void ((this.target as Loose).active = share >= 1 || (share * times) % 1 >= 0.5);
    return this.append(new Way(seconds, show));
  }

  /** Settles at the end; never when the tween is stopped before. */
  done(): Promise<void> {
    return new Promise(resolve => void this.ended.push(resolve));
  }

  stop() {
    this.over = true;
  }

  private part(build: (part: Tween<T>) => unknown): Step {
    const part = new Tween(this.target, this.owner, this);
    part.listed = true;
    build(part);
    return part.sequence;
  }

  step() {
    const { node } = this;
    if (this.isOver || this.born === time.frame || (node && !hasTime(node))) return;
    const left = guarded(
      () => `a tween of ${node?.path ?? 'a value'}`,
      () => this.sequence.run(FRAME),
    );
    if (this.over || (left !== undefined && left < 0)) return;
    this.over = true;
    for (const settle of this.ended) settle();
  }
}

let running: Tween<Loose>[] = [];

/** Starts a tween on a node, a component or a plain record; a record's tween can end with an owner. */
export function tween<T extends object>(target: T, owner?: Node | Component): Tween<T> {
  const holder = owner ?? target;
  return new Tween(target, holder instanceof Node || holder instanceof Component ? holder : null);
}

export function stopTweens(node: Node) {
  for (const each of running) {
    if (each.target === node || (each.target instanceof Component && each.target.node === node)) each.stop();
  }
}

/** Stops the tweens of a plain record or a single component. */
export function stopTweensOf(target: object) {
  for (const each of running) if (each.target === target) each.stop();
}

export function runTweens() {
  const count = running.length;
  for (let i = 0; i < count; i++) running[i]!.step();
  running = running.filter(each => !each.isOver);
}

onReset(() => {
  running = [];
});
