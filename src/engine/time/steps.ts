import { type Color, mixColors } from '../tree/color';
import { type Easing, linear } from './easings';
import { TOLERANCE } from './time';

/** One step of a tween. `run` takes the elapsed time and returns what is left over, or −1 while it isn't done. */
export interface Step {
  begin(): void;
  run(seconds: number): number;
}

type Values = Record<string, number | Color>;

/** A step with a duration: its progress goes from 0 to 1. */
export class Way implements Step {
  private at = 0;
  constructor(
    private readonly seconds: number,
    private readonly move: (share: number) => void,
    private readonly onBegin?: () => void,
  ) {}
  begin() {
    this.at = 0;
    this.onBegin?.();
  }
  run(seconds: number) {
    this.at += seconds;
    const over = this.at + TOLERANCE >= this.seconds;
    this.move(over ? 1 : this.at / this.seconds);
    return over ? Math.max(0, this.at - this.seconds) : -1;
  }
}

export class Act implements Step {
  constructor(private readonly call: () => void) {}
  begin() {}
  run(seconds: number) {
    this.call();
    return seconds;
  }
}

export class Sequence implements Step {
  private at = 0;
  private begun = false;
  constructor(
    readonly steps: Step[],
    /** A step may have stopped the whole tween: then none follows. */
    private readonly isOver: () => boolean,
  ) {}
  begin() {
    this.at = 0;
    this.begun = false;
  }
  run(seconds: number) {
    let left = seconds;
    while (this.at < this.steps.length) {
      if (this.isOver()) return -1;
      const step = this.steps[this.at]!;
      if (!this.begun) step.begin();
      this.begun = true;
      left = step.run(left);
      if (left < 0) return -1;
      this.begun = false;
      this.at++;
    }
    return left;
  }
}

export class Together implements Step {
  private open: Step[] = [];
  constructor(private readonly steps: Step[]) {}
  begin() {
    this.open = [...this.steps];
    for (const step of this.steps) step.begin();
  }
  run(seconds: number) {
    let least = seconds;
    this.open = this.open.filter(step => {
      const left = step.run(seconds);
      if (left >= 0) least = Math.min(least, left);
      return left < 0;
    });
    return this.open.length ? -1 : least;
  }
}

export class Repeat implements Step {
  private round = 0;
  constructor(
    private readonly step: Step,
    private readonly times: number,
  ) {}
  begin() {
    this.round = 0;
    this.step.begin();
  }
  run(seconds: number) {
    let left = seconds;
    while (this.round < this.times) {
      const before = left;
      left = this.step.run(left);
      if (left < 0) return -1;
      this.round++;
      this.step.begin();
      // an endless round that takes no time runs once a frame
      if (left === before && this.times === Number.POSITIVE_INFINITY) return -1;
    }
    return left;
  }
}

/** Each property goes from where it is when the step begins to its target. */
export function toTargets(values: Values, seconds: number, targets: (now: Values) => Values, easing: Easing = linear) {
  let from: Values = {};
  let to: Values = {};
  return new Way(
    seconds,
    share => {
      const eased = share >= 1 ? 1 : easing(share);
      for (const key of Object.keys(to)) {
        const a = from[key]!;
        const b = to[key]!;
        if (share >= 1) values[key] = b;
        else if (typeof b === 'string') values[key] = mixColors(a as Color, b, eased);
        else values[key] = (a as number) + (b - (a as number)) * eased;
      }
    },
    () => {
      to = targets(values);
      from = Object.fromEntries(Object.keys(to).map(key => [key, values[key]!]));
    },
  );
}

/** Adds its change to the current value, so that two such steps on one value sum up. */
export function byChange(
  values: Record<string, number>,
  seconds: number,
  change: Record<string, (share: number) => number>,
) {
  const from: Record<string, number> = {};
  const written: Record<string, number> = {};
  return new Way(
    seconds,
    share => {
      for (const key of Object.keys(change)) {
        from[key]! += values[key]! - written[key]!;
        values[key] = written[key] = from[key]! + change[key]!(share);
      }
    },
    () => {
      for (const key of Object.keys(change)) from[key] = written[key] = values[key]!;
    },
  );
}
