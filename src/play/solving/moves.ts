/**
 * Where a move goes: to the middle of a thing, by the name of its node ("cup", "cup/handle", or "cup > lid" for a lid
 * anywhere in the cup), or to a point of the level with its origin in the middle.
 */
export type Spot = string | [x: number, y: number];

/** What a hand does. Plain data, so that the same list plays in a test and with real touches in a browser. */
export type Move =
  | { do: 'tap'; at: Spot }
  | { do: 'drag'; from: Spot; to?: Spot; by?: [x: number, y: number]; through?: Spot[]; quick?: boolean }
  | { do: 'press'; at: Spot; finger: number }
  | { do: 'slide'; finger: number; to: Spot }
  | { do: 'lift'; finger: number }
  | { do: 'rub'; over: Spot; with?: Spot; tip: [x: number, y: number]; gap: number }
  | { do: 'together'; ways: Spot[][] }
  | { do: 'wait'; seconds: number }
  | { do: 'until'; event: string; limit: number };

export type Moves = readonly (Move | readonly Move[])[];

/** Press and lift on the spot. */
export const tap = (at: Spot): Move => ({ do: 'tap', at });

type Way = { to: Spot } | { by: [x: number, y: number] };

/** Press a thing, lead it to another one or by a way, perhaps through further spots, and let go. */
export const drag = (from: Spot, way: Way & { through?: Spot[] }): Move => ({ do: 'drag', from, ...way });

/** A quick stroke over a spot. */
export const swipe = (from: Spot, way: Way): Move => ({ do: 'drag', from, ...way, quick: true });

/** Several fingers land at once, follow a way each, and lift at once: a pinch, a spread, a tap with two. */
export const together = (...ways: Spot[][]): Move => ({ do: 'together', ways });

/** Press, stay, lift. */
export const hold = (at: Spot, seconds: number): Move[] => [press(at, 1), wait(seconds), lift(1)];

/** One finger of several stays down. */
export const press = (at: Spot, finger = 1): Move => ({ do: 'press', at, finger });
export const slide = (finger: number, to: Spot): Move => ({ do: 'slide', finger, to });
export const lift = (finger = 1): Move => ({ do: 'lift', finger });

/**
 * Parallel lines over all of a thing until the level is decided. With a tool the finger presses the tool,
 * whose working point lies at `tip` from its centre.
 */
export const rub = (
  over: Spot,
  { with: tool, tip = [0, 0], gap = 20 }: { with?: Spot; tip?: [number, number]; gap?: number } = {},
): Move => ({ do: 'rub', over, with: tool, tip, gap });

/** The same moves, so many times. */
export const repeat = (count: number, ...moves: (Move | Move[])[]): Move[] =>
  Array.from({ length: count }, () => moves.flat()).flat();

export const wait = (seconds: number): Move => ({ do: 'wait', seconds });
export const until = (event: string, limit = 30): Move => ({ do: 'until', event, limit });
