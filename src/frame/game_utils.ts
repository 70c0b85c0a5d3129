import { clamp, random } from '../engine';

/** Pads a number with zeros: level 7 is "007" in analytics names. */
export function getNumFromat(value: number, width: number) {
  return `${value}`.padStart(width, '0');
}

/** Draws an index with a chance in proportion to its weight; −1 when all weights are 0. */
export function getWeightIndex<T>(list: readonly T[], weightOf: (entry: T) => number) {
  const weights = list.map(entry => Math.max(0, weightOf(entry) || 0));
  let rest = random() * weights.reduce((sum, weight) => sum + weight, 0);
  let last = -1;
  for (const [index, weight] of weights.entries()) {
    if (weight === 0) continue;
    last = index;
    rest -= weight;
    if (rest < 0) break;
  }
  return last;
}

// ---- fixed names; the game itself never calls them

export const range = clamp;
