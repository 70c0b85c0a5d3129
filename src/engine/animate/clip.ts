import { type Easing, linear } from '../time/easings';
import { TOLERANCE } from '../time/time';
import { type Color, mixColors } from '../tree/color';
import type { Class, Component } from '../tree/component';
import type { Node } from '../tree/node';
import { Asset, type Place } from '../tree/scene';

declare module '../load/resources' {
  interface Resources {
    clip: Clip;
  }
}

/** A keyframe: the time in seconds, the value, and the easing from the key before. */
export type Key<V> = readonly [seconds: number, value: V, easing?: Easing];
type Keys<T> = { [K in keyof T]?: NonNullable<T[K]> extends (...args: never[]) => unknown ? never : Key<T[K]>[] };

/** The keyed values of one node below the player's, or of a component there. */
export interface Track {
  /** Names joined by "/"; an empty one is the player's own node. */
  readonly path: string;
  readonly type: Class<Component> | null;
  readonly values: Readonly<Record<string, readonly Key<unknown>[]>>;
  /** Between equal keys other code may change the value: a story leaves a figure where the player has put it. */
  readonly yields?: boolean;
}

export function track(path: string, values: Keys<Place & Pick<Node, 'name'>>): Track;
export function track<C extends Component>(path: string, type: Class<C>, values: Keys<C>): Track;
export function track(path: string, typeOrValues: object, values?: object): Track {
  return {
    path,
    type: values ? (typeOrValues as Class<Component>) : null,
    values: (values ?? typeOrValues) as Track['values'],
  };
}

/** Keys of a track at even distances: `evenly(1, { angle: [0, 30, 0] })` goes up and down again within a second. */
export function evenly<const V extends Record<string, readonly unknown[]>>(
  seconds: number,
  values: V,
  easing?: Easing,
) {
  const keys = (steps: readonly unknown[]) =>
    steps.map((value, i): Key<unknown> => [(seconds * i) / (steps.length - 1), value, easing]);
  return Object.fromEntries(Object.entries(values).map(([name, steps]) => [name, keys(steps)])) as {
    [K in keyof V]: Key<V[K][number]>[];
  };
}

/** Calls a method on every component of the player's node that has it. */
export type ClipEvent = readonly [seconds: number, operation: string, ...args: unknown[]];

interface ClipParts {
  tracks?: readonly Track[];
  events?: readonly ClipEvent[];
  /** Without it the clip is as long as its last key or event says. */
  seconds?: number;
  /** How often it plays; Infinity is a loop. */
  times?: number;
}

/** Values and calls laid out over time. */
export class Clip extends Asset {
  readonly tracks: readonly Track[];
  /** In the order of their time. */
  readonly events: readonly ClipEvent[];
  readonly seconds: number;
  readonly times: number;

  constructor(
    readonly name: string,
    { tracks = [], events = [], seconds, times = 1 }: ClipParts,
  ) {
    super();
    this.tracks = tracks;
    this.events = [...events].sort((a, b) => a[0] - b[0]);
    const keys = tracks.flatMap(each => Object.values(each.values).flat());
    this.seconds = seconds ?? Math.max(0, ...[...keys, ...events].map(([at]) => at));
    this.times = times;
  }
}

export const clip = (name: string, parts: ClipParts) => new Clip(name, parts);

const isColor = (value: unknown): value is Color => typeof value === 'string' && /^#[\da-f]{6,8}$/i.test(value);

/** Numbers and colours go evenly from key to key; everything else changes at its key. */
export function valueAt(keys: readonly Key<unknown>[], seconds: number): unknown {
  const next = keys.findIndex(([at]) => at > seconds + TOLERANCE);
  if (next === 0) return keys[0]![1];
  const [from, a] = keys.at(next < 0 ? -1 : next - 1)!;
  if (next < 0) return a;
  const [to, b, easing = linear] = keys[next]!;
  const share = easing(Math.max(0, seconds - from) / (to - from));
  if (typeof a === 'number' && typeof b === 'number') return a + (b - a) * share;
  return isColor(a) && isColor(b) ? mixColors(a, b, share) : a;
}
