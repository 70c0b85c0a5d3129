import { chime, marimba, note } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';
import { air, rounds } from '../../tools/sound/tones.ts';

/** Machines and bells. */
export default {
  camera: {
    tones: [
      ...rounds([0, 0.09], [air(0, 0, 0.03, { above: 1800 }), { pitch: [1500, 900], fade: 0.03 }]),
      { wave: 'saw', pitch: [190, 260], at: 0.13, rise: 0.03, hold: 0.12, fade: 0.06, below: 1500, loud: 0.35 },
    ],
  },
  electric: {
    volume: 0.7,
    tones: rounds(
      [0, 0.11, 0.17, 0.33, 0.4],
      [
        { wave: 'saw', pitch: 118, hold: 0.05, fade: 0.05, hoarse: 0.5, above: 500 },
        air(0, 0, 0.02, { above: 3000, loud: 0.5 }),
      ],
      i => 1 + (i % 2) * 0.2,
    ),
  },
  ding: { volume: 0.8, tones: chime('E6', 0, 0.9) },
  bell: { tones: [...chime('A5', 0, 1.4), ...chime('A4', 0, 1.4, 0.4)] },
  phone: {
    volume: 0.8,
    tones: rounds(
      [0, 0.7],
      rounds([0, 0.06, 0.12, 0.18, 0.24, 0.3, 0.36, 0.42], chime('B5', 0, 0.12), i => (i % 2 ? 1.26 : 1)),
    ),
  },
  tick: {
    volume: 0.7,
    tones: rounds(
      [0, 0.5, 1, 1.5],
      [{ pitch: [1900, 1500], fade: 0.04 }, air(0, 0, 0.012, { above: 2500, loud: 0.4 })],
      i => (i % 2 ? 0.75 : 1),
    ),
  },
  'time-flies': {
    volume: 0.8,
    tones: [
      ...rounds([0, 0.3, 0.55, 0.75, 0.91, 1.04, 1.15, 1.24, 1.32, 1.39], [{ pitch: [1900, 1500], fade: 0.04 }], i =>
        i % 2 ? 0.75 : 1,
      ),
      ...['C5', 'E5', 'G5', 'B5', 'D6', 'G6'].flatMap((name, i) => chime(name, 0.9 + i * 0.1, 0.7, 0.4)),
    ],
  },
  honk: {
    volume: 0.8,
    tones: rounds(
      [0, 0.22],
      ['F4', 'A4'].map(name => ({ wave: 'saw', pitch: note(name), rise: 0.02, hold: 0.08, fade: 0.08, below: 1800 })),
    ),
  },
  clink: {
    volume: 0.8,
    tones: [
      ...chime('G6', 0, 0.5),
      ...chime('C7', 0.03, 0.6),
      ...marimba('C5', 0.25),
      ...marimba('Eb5', 0.4),
      ...marimba('G5', 0.5),
      ...marimba('Bb5', 0.65, 0.9),
    ],
  },
  drum: {
    tones: [
      ...rounds(
        [0, 0.16],
        [{ pitch: [190, 90], fade: 0.25 }, air(0, 0, 0.04, { below: 2000, loud: 0.3 })],
        i => 1 - i * 0.2,
      ),
      air(0.36, 0, 0.6, { above: 4500, loud: 0.5 }),
    ],
  },
} satisfies Record<string, Sound>;
