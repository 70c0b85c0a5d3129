import type { Sound } from '../../tools/sound/synth.ts';
import { air, bubble } from '../../tools/sound/tones.ts';

/** Drawn lines and the calf. */
export default {
  'countdown-tick': {
    volume: 0.6,
    tones: [{ pitch: [1500, 1200], fade: 0.05 }, air(0, 0, 0.012, { above: 2500, loud: 0.4 })],
  },
  'water-plop': { volume: 0.5, tones: [bubble] },
  'calf-glad': {
    tones: [
      { wave: 'saw', pitch: [240, 300, 290], rise: 0.05, hold: 0.08, fade: 0.1, below: 1100 },
      { wave: 'saw', at: 0.26, pitch: [290, 400, 380], rise: 0.08, hold: 0.2, fade: 0.25, below: 1300 },
    ],
  },
  'calf-sad': {
    tones: [{ wave: 'saw', at: 0.3, pitch: [300, 270, 180], rise: 0.1, hold: 0.35, fade: 0.4, below: 900 }],
  },
} satisfies Record<string, Sound>;
