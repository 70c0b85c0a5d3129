import type { Sound } from '../../tools/sound/synth.ts';

/** A night in the woods. */
export default {
  tummyHowl: {
    tones: [
      { wave: 'saw', pitch: [70, 110, 60], rise: 0.1, hold: 0.2, fade: 0.2, below: 500 },
      { wave: 'triangle', pitch: [160, 420, 150], at: 0.3, rise: 0.2, hold: 0.3, fade: 0.4, below: 900 },
    ],
  },
  dawnChorus: {
    volume: 0.5,
    tones: [0, 0.14, 0.28, 0.7, 0.84].map(at => ({
      pitch: [2300, 3300, 2700],
      at,
      rise: 0.01,
      hold: 0.04,
      fade: 0.05,
    })),
  },
  angryBees: {
    volume: 0.5,
    tones: [{ wave: 'saw', pitch: [190, 260, 200], rise: 0.15, hold: 0.9, fade: 0.3, below: 1800 }],
  },
} satisfies Record<string, Sound>;
