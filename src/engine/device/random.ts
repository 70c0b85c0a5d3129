let state = 1;

/** One evenly spread number from 0 up to, not including, 1. All game code draws from here. */
export function random(): number {
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
}

/** The same seed repeats the whole run. */
export function seed(value: number) {
  state = value | 0;
}

/** A whole number from `min` to `max`, both included. */
export const randomInt = (min: number, max: number) => min + Math.floor(random() * (max - min + 1));

/** A random entry of a list that isn't empty. */
export const pick = <T>(list: readonly T[]): T => list[randomInt(0, list.length - 1)]!;

/** A copy of the list in random order. */
export function shuffle<T>(list: readonly T[]): T[] {
  const mixed = [...list];
  for (let i = mixed.length - 1; i > 0; i--) {
    const other = randomInt(0, i);
    [mixed[i], mixed[other]] = [mixed[other]!, mixed[i]!];
  }
  return mixed;
}
