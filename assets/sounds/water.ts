import type { Sound } from '../../tools/sound/synth.ts';
import { air, bubble, rounds } from '../../tools/sound/tones.ts';

/** Water and air. */
export default {
  splash: {
    tones: [
      ...[air(0, 0.01, 0.5, { below: 2600 }), air(0.03, 0.02, 0.4, { above: 3000, loud: 0.4 })],
      ...rounds([0.16, 0.27, 0.35], [bubble], i => 1 + i * 0.2),
    ],
  },
  pour: {
    volume: 0.8,
    tones: [
      air(0, 0.1, 0.3, { hold: 0.7, below: 1500, loud: 0.3 }),
      ...rounds(
        [0, 0.08, 0.15, 0.26, 0.33, 0.42, 0.5, 0.6, 0.67, 0.77, 0.86, 0.95],
        [bubble],
        i => 0.7 + i * 0.05 + (i % 3) * 0.1,
      ),
    ],
  },
  shower: {
    volume: 0.6,
    tones: [air(0, 0.15, 0.5, { hold: 1.4, above: 1800 }), air(0, 0.15, 0.5, { hold: 1.4, below: 900, loud: 0.4 })],
  },
} satisfies Record<string, Sound>;
