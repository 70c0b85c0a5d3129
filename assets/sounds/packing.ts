import { marimba } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';
import { air, rounds } from '../../tools/sound/tones.ts';

/** Piles of clothes and suitcases. */
export default {
  'cloth-flop': { volume: 0.7, tones: [{ pitch: [260, 120], fade: 0.12 }, air(0, 0, 0.1, { above: 900, loud: 0.3 })] },
  'pile-done': { volume: 0.8, tones: ['C5', 'E5', 'G5', 'C6'].flatMap((name, i) => marimba(name, i * 0.06, 0.3)) },
  'soft-bump': { volume: 0.25, tones: [{ pitch: [320, 220], fade: 0.05 }] },
  'case-shut': {
    volume: 0.8,
    tones: [
      { pitch: [170, 70], fade: 0.18 },
      ...rounds(
        [0.2, 0.32],
        [{ pitch: [1500, 900], fade: 0.03 }, air(0, 0, 0.02, { above: 3000, loud: 0.6 })],
        () => 1,
      ),
    ],
  },
} satisfies Record<string, Sound>;
