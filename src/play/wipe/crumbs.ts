import type { Color, Effect, Fields, Particles } from '#engine';

/** What flies from the brush where it finds something to wipe. */
export interface Shedding {
  effect: Effect;
  look: Fields<Particles>;
}

const fading = (color: Color) => ({ startColor: color, endColor: `${color}00` as Color });

/** Little clouds: dust, foam, wool. */
export const puffs = (color: Color): Shedding => ({
  effect: 'dust',
  look: { amount: 4, speed: 260, spread: 180, size: 24, endSize: 46, ...fading(color) },
});

/** Bits that tumble down: clippings, flakes, chalk. */
export const crumbs = (...colors: Color[]): Shedding => ({
  effect: 'confetti',
  look: { amount: 5, lasts: 0.6, speed: 620, gravity: 2000, size: 20, endSize: 10, colors },
});

export const drops = (color: Color = '#6CC4EE'): Shedding => ({
  effect: 'water',
  look: { amount: 4, lasts: 0.6, speed: 380, size: 26, ...fading(color) },
});

/** Sparks of shine: wax, polish. */
export const glints = (): Shedding => ({ effect: 'stars', look: { amount: 2, lasts: 0.5, speed: 260, size: 36 } });
