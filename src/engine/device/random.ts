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
