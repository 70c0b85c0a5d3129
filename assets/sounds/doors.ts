import type { Sound } from '../../tools/sound/synth.ts';
import { air, rounds, step, thud } from '../../tools/sound/tones.ts';

/** Doors and steps. */
export default {
  knock: {
    tones: rounds([0, 0.17, 0.34], [{ pitch: [260, 170], fade: 0.09 }, air(0, 0, 0.03, { below: 1800, loud: 0.6 })]),
  },
  door: {
    tones: [
      ...rounds([0, 0.05], [air(0, 0, 0.03, { above: 1300 })]),
      {
        wave: 'saw',
        pitch: [70, 130, 95],
        at: 0.12,
        rise: 0.08,
        hold: 0.25,
        fade: 0.15,
        hoarse: 0.08,
        above: 500,
        loud: 0.5,
      },
      ...rounds([0.62], thud),
    ],
  },
  'car-open': {
    tones: [
      ...rounds([0, 0.06], [air(0, 0, 0.03, { above: 1000 }), { pitch: [400, 250], fade: 0.05 }]),
      air(0.1, 0.12, 0.2, { below: 900, loud: 0.4 }),
    ],
  },
  'car-close': {
    tones: [
      air(0, 0.1, 0.05, { below: 900, loud: 0.3 }),
      ...rounds([0.13], thud),
      air(0.15, 0, 0.04, { above: 1000, loud: 0.5 }),
    ],
  },
  step: { volume: 0.6, tones: step(0) },
  walk: { volume: 0.6, loop: 0.8, tones: rounds([0, 0.4], step(0), i => 1 - i * 0.12) },
  run: { volume: 0.7, loop: 0.44, tones: rounds([0, 0.22], step(0), i => 1.2 - i * 0.12) },
} satisfies Record<string, Sound>;
