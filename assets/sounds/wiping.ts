import type { Sound } from '../../tools/sound/synth.ts';
import { rounds } from '../../tools/sound/tones.ts';

/** Tools that run while they are held. */
export default {
  mower: {
    volume: 0.5,
    loop: 0.48,
    tones: rounds(
      [0, 0.06, 0.12, 0.18, 0.24, 0.3, 0.36, 0.42],
      [{ wave: 'saw', pitch: [130, 105], rise: 0.01, hold: 0.02, fade: 0.06, hoarse: 0.3, below: 1100 }],
    ),
  },
} satisfies Record<string, Sound>;
