/*
 * Two animal-like and bodily noises, written directly as saw tones without helpers.
 */
import type { Sound } from '../../tools/sound/synth.ts';

/**
 * The first two crows last 0.12 seconds, which leaves a short gap before the next.
 */
export default {
  burp: { tones: [{ wave: 'saw', pitch: [70, 105, 55], rise: 0.03, hold: 0.25, fade: 0.15, below: 700 }] },
  'cock-crow': {
    volume: 0.8,
    tones: [
      { wave: 'saw', pitch: [520, 600], rise: 0.02, hold: 0.06, fade: 0.04, below: 2600 },
      { wave: 'saw', pitch: [640, 720], at: 0.15, rise: 0.02, hold: 0.06, fade: 0.04, below: 2600 },
      { wave: 'saw', pitch: [760, 900, 620], at: 0.3, rise: 0.04, hold: 0.4, fade: 0.25, below: 2600 },
    ],
  },
} satisfies Record<string, Sound>;
