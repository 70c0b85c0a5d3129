import type { EventName } from '#engine';

// How a level's file says what a player does. Moves are plain data, so that the same list plays in a test and with
// real touches in a browser.

type Pair = readonly [x: number, y: number];

/**
 * Where a finger goes:
 * - the middle of a node, by its name: "cup", "cup/handle", or "cup > lid" for a lid anywhere in the cup
 * - a point of the level, with the origin in its middle
 * - `pointOn(…)` or `field(…)`
 */
export type Spot = string | Pair | { on: string; at: Pair } | { field: string };

/** A point in a node's own space, wherever the node has been moved, turned or shuffled to. */
export const pointOn = (name: string, x: number, y: number): Spot => ({ on: name, at: [x, y] });

/**
 * What a field or getter of one of the level's scripts holds at that moment, as in "answer" or "cards.0.twin": for
 * scenes that chance arranges. As a spot it is a node, a component or a point of the level; as a sign it must be true.
 */
export const field = (path: string) => ({ field: path });

/** Points around a centre for a stroke, between two angles in degrees, counter-clockwise from the right. */
export function arc([x, y]: Pair, radius: number, from: number, to: number): Spot[] {
  const steps = Math.max(1, Math.ceil(Math.abs(to - from) / 15));
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = ((from + ((to - from) * i) / steps) * Math.PI) / 180;
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });
}

/** What a player waits for: an event by its name, `field(…)`, or one of the four below. */
export type Sign =
  | EventName
  | { field: string; is?: string | number | boolean }
  | { shown: string }
  | { gone: string }
  | { near: [Spot, Spot]; within: number };

export const shown = (name: string): Sign => ({ shown: name });
export const gone = (name: string): Sign => ({ gone: name });
export const near = (a: Spot, b: Spot, within = 30): Sign => ({ near: [a, b], within });
export const fieldIs = (path: string, value: string | number | boolean): Sign => ({ field: path, is: value });

interface Leading {
  through?: readonly Spot[];
  /** From the middle of the dragged thing to the point of it that is led to the spots, such as a tool's tip. */
  tip?: Pair;
  /** Px a second. */
  speed?: number;
}

export type Move =
  | { do: 'tap'; at: Spot }
  | ({ do: 'drag'; from: Spot; to?: Spot; by?: Pair; quick?: boolean } & Leading)
  | { do: 'press'; at: Spot; finger: number }
  | { do: 'slide'; finger: number; to: Spot }
  | { do: 'lift'; finger: number }
  | { do: 'rub'; over: Spot; with?: Spot; tip: Pair; gap: number; until?: Sign }
  | { do: 'multiTouch'; ways: Spot[][] }
  | { do: 'wait'; seconds: number }
  | { do: 'until'; sign: Sign; limit: number }
  | { do: 'repeatUntil'; sign: Sign; moves: Move[] }
  | { do: 'when'; sign: Sign; moves: Move[] };

export type Moves = readonly (Move | readonly Move[])[];

/** Presses and lifts on the spot. */
export const tap = (at: Spot): Move => ({ do: 'tap', at });

type Way = { to: Spot } | { by: Pair };

/** Presses a thing, leads it to a spot or by a distance, perhaps through further spots, and lets go. */
export const drag = (from: Spot, way: Way & Leading): Move => ({ do: 'drag', from, ...way });

/** A quick drag. */
export const swipe = (from: Spot, way: Way): Move => ({ do: 'drag', from, ...way, quick: true });

/** Draws a line through all these spots. */
export const stroke = (...spots: Spot[]): Move => drag(spots[0]!, { through: spots.slice(1, -1), to: spots.at(-1)! });

/** Several fingers land at once, follow a way each, and lift at once: a pinch, a spread, a tap with two. */
export const multiTouch = (...ways: Spot[][]): Move => ({ do: 'multiTouch', ways });

export const hold = (at: Spot, seconds: number): Move[] => [press(at, 1), wait(seconds), lift(1)];

/** A finger lands and stays down, while others do something else or until a sign comes. Taps and drags use finger 1. */
export const press = (at: Spot, finger = 1): Move => ({ do: 'press', at, finger });
export const slide = (finger: number, to: Spot): Move => ({ do: 'slide', finger, to });
export const lift = (finger = 1): Move => ({ do: 'lift', finger });

/**
 * Rubs all of a thing in lines that lie `gap` apart, and stops early at the win or at `until`. With a tool the finger
 * presses the tool, whose working point lies at `tip` from its middle.
 */
export const rub = (over: Spot, how: { with?: Spot; tip?: Pair; gap?: number; until?: Sign } = {}): Move => ({
  do: 'rub',
  over,
  tip: [0, 0],
  gap: 20,
  ...how,
});

export const wait = (seconds: number): Move => ({ do: 'wait', seconds });

/** Waits for a sign, for at most `limit` seconds. */
export const until = (sign: Sign, limit = 30): Move => ({ do: 'until', sign, limit });

export const repeat = (count: number, ...moves: Moves): Move[] =>
  Array.from({ length: count }, () => moves.flat()).flat();

/** Repeats moves until a sign comes or the level is won; their spots are looked for anew in every round. */
export const repeatUntil = (sign: Sign, ...moves: Moves): Move => ({ do: 'repeatUntil', sign, moves: moves.flat() });

/** Plays moves only if a sign is there at that moment. */
export const when = (sign: Sign, ...moves: Moves): Move => ({ do: 'when', sign, moves: moves.flat() });
