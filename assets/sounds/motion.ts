import { chime } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';
import { air, bonk, rounds, spring, thud } from '../../tools/sound/tones.ts';

/** Things that move. */
export default {
  whoosh: {
    volume: 0.7,
    tones: [air(0, 0.16, 0.3, { below: 1400 }), air(0.05, 0.12, 0.2, { above: 2500, loud: 0.2 })],
  },
  swish: { volume: 0.6, tones: [air(0, 0.06, 0.14, { above: 2200 })] },
  pop: { volume: 0.8, tones: [{ pitch: [320, 1100], fade: 0.1 }] },
  jump: { volume: 0.7, tones: [{ wave: 'triangle', pitch: [260, 330, 720], rise: 0.01, hold: 0.05, fade: 0.16 }] },
  boing: { volume: 0.8, tones: rounds([0, 0.09, 0.18, 0.27, 0.36, 0.45], [spring], i => 1 + i * 0.06) },
  thud: { tones: thud },
  bonk: { tones: bonk },
  rumble: { tones: rounds([0, 0.11, 0.19, 0.32, 0.41, 0.55, 0.7], thud, i => 0.8 + ((i * 3) % 5) * 0.08) },
  snap: { tones: [air(0, 0, 0.05, { above: 1500 }), { pitch: [2000, 700], fade: 0.04 }] },
  smash: {
    tones: [
      ...[air(0, 0, 0.25, { above: 2000 }), ...thud],
      ...['D7', 'G6', 'B6', 'E7', 'A6', 'F7'].flatMap((name, i) => chime(name, 0.03 + i * 0.06, 0.25, 0.5)),
    ],
  },
  bang: {
    tones: [
      { pitch: [260, 50], fade: 0.35 },
      air(0, 0, 0.4, { below: 1600 }),
      air(0.06, 0.02, 0.5, { above: 4000, loud: 0.2 }),
    ],
  },
  crunch: {
    tones: rounds(
      [0, 0.06, 0.2, 0.25, 0.41, 0.47],
      [air(0, 0.004, 0.05, { above: 700 }), { pitch: [240, 120], fade: 0.05 }],
    ),
  },
  wipe: {
    volume: 0.6,
    tones: rounds(
      [0, 0.2],
      [air(0, 0.07, 0.12, { above: 1400 }), { pitch: [900, 1300], rise: 0.05, fade: 0.1, loud: 0.15 }],
    ),
  },
  scuffle: {
    tones: [
      ...rounds([0, 0.3, 0.52], bonk, i => 1 + i * 0.15),
      ...rounds([0.14, 0.42, 0.66], thud),
      ...rounds([0.6, 0.69], [spring]),
    ],
  },
  trash: {
    tones: [
      ...thud,
      ...rounds(
        [0, 0.13, 0.21, 0.27],
        [...chime('F5', 0, 0.2), air(0, 0, 0.04, { above: 1200, loud: 0.5 })],
        i => 1 + (i % 2) * 0.12,
      ),
    ],
  },
} satisfies Record<string, Sound>;
