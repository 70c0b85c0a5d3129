import { chime, marimba } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';
import { air, rounds } from '../../tools/sound/tones.ts';

/** Matching boards and gear chains. */
export default {
  'line-linked': { volume: 0.8, tones: [...marimba('G5', 0, 0.2), ...marimba('D6', 0.07, 0.35)] },
  ratchet: {
    volume: 0.7,
    tones: rounds(
      [0, 0.05, 0.1, 0.17],
      [{ pitch: [900, 600], fade: 0.04 }, air(0, 0, 0.015, { above: 2500, loud: 0.5 })],
      i => 1 + i * 0.12,
    ),
  },
  'music-box': {
    volume: 0.8,
    tones: ['E6', 'G6', 'C7', 'B6', 'G6', 'A6', 'F6', 'D6', 'G6', 'C7'].flatMap((name, i) =>
      chime(name, i * 0.24, 0.7, 0.6),
    ),
  },
} satisfies Record<string, Sound>;
