/** Maps the share of the time to the share of the distance, both 0 to 1. */
export type Easing = (t: number) => number;

export const linear: Easing = t => t;
/** The easing for marks, bubbles and everything that pops up. */
export const pop: Easing = t => (t >= 1 ? 1 : 1 - 2 ** (-10 * t));
export const cubicIn: Easing = t => t ** 3;
export const quintOut: Easing = t => 1 - (1 - t) ** 5;
export const quadInOut: Easing = t => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2);
export const smooth: Easing = t => t * t * (3 - 2 * t);

const BACK = 1.70158;
export const backIn: Easing = t => (BACK + 1) * t ** 3 - BACK * t * t;
export const backOut: Easing = t => 1 - backIn(1 - t);

export const bounceOut: Easing = t => {
  const curve = 7.5625;
  if (t < 4 / 11) return curve * t * t;
  if (t < 8 / 11) return curve * (t - 6 / 11) ** 2 + 0.75;
  if (t < 10 / 11) return curve * (t - 9 / 11) ** 2 + 0.9375;
  return curve * (t - 10.5 / 11) ** 2 + 0.984375;
};
