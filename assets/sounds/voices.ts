import { note } from '../../tools/sound/notes.ts';
import type { Sound, Tone } from '../../tools/sound/synth.ts';
import { air, clap, ha, rounds, woof } from '../../tools/sound/tones.ts';

/** Voices. */
export default {
  bark: { tones: rounds([0, 0.26], woof, i => 1 + i * 0.06) },
  meow: {
    volume: 0.9,
    tones: [
      { wave: 'saw', pitch: [480, 800, 430], rise: 0.1, hold: 0.22, fade: 0.3, below: 2200 },
      { pitch: [960, 1600, 860], rise: 0.12, hold: 0.2, fade: 0.2, loud: 0.5 },
    ],
  },
  quack: {
    tones: rounds(
      [0, 0.13],
      [
        { wave: 'saw', pitch: [720, 560, 470], rise: 0.01, hold: 0.05, fade: 0.05, below: 2400 },
        {
          wave: 'saw',
          pitch: [1440, 1130, 940],
          rise: 0.01,
          hold: 0.04,
          fade: 0.04,
          above: 900,
          below: 3200,
          loud: 0.5,
        },
      ],
      i => 1 - i * 0.08,
    ),
  },
  moo: {
    tones: [
      { wave: 'saw', pitch: [125, 175, 130], rise: 0.2, hold: 0.5, fade: 0.4, below: 650 },
      { wave: 'saw', pitch: [125, 175, 130], rise: 0.35, hold: 0.3, fade: 0.3, below: 1500, loud: 0.2 },
    ],
  },
  laugh: { tones: rounds([0, 0.16, 0.31, 0.46, 0.62], ha, i => [1, 1.12, 1.06, 1, 0.9][i] ?? 1) },
  sigh: {
    volume: 0.7,
    tones: [
      air(0, 0.2, 0.7, { below: 1300 }),
      { wave: 'triangle', pitch: [390, 330, 210], at: 0.1, rise: 0.12, hold: 0.1, fade: 0.6, below: 900, loud: 0.5 },
    ],
  },
  gasp: {
    tones: [
      air(0, 0.22, 0.05, { above: 1300, loud: 0.4 }),
      ...['B3', 'F4', 'B4', 'D5'].map(
        (name): Tone => ({
          wave: 'saw',
          pitch: note(name),
          at: 0.26,
          rise: 0.01,
          hold: 0.08,
          fade: 0.5,
          below: 1800,
          loud: 0.5,
        }),
      ),
    ],
  },
  clap: { tones: clap(0) },
  heartbeat: {
    tones: rounds(
      [0, 0.2, 0.85, 1.05],
      [
        { wave: 'triangle', pitch: [115, 75], rise: 0.01, fade: 0.17 },
        { pitch: [230, 150], rise: 0.01, fade: 0.12, loud: 0.6 },
      ],
      i => 1 - (i % 2) * 0.15,
    ),
  },
  murmur: {
    volume: 0.6,
    tones: Array.from(
      { length: 26 },
      (_, i): Tone => ({
        wave: 'saw',
        pitch: [150 + ((i * 37) % 110), 190 + ((i * 53) % 120), 140 + ((i * 29) % 100)],
        at: i * 0.055,
        rise: 0.04,
        hold: 0.04,
        fade: 0.14,
        below: 700 + ((i * 71) % 600),
      }),
    ),
  },
  cheer: {
    tones: [
      ...Array.from(
        { length: 9 },
        (_, i): Tone => ({
          wave: 'saw',
          pitch: [260 + i * 34, 430 + i * 45, 380 + i * 40],
          at: (i * 0.037) % 0.15,
          rise: 0.12,
          hold: 0.5,
          fade: 0.5,
          below: 1900,
          loud: 0.3,
        }),
      ),
      ...Array.from({ length: 34 }, (_, i) =>
        clap(0.1 + i * 0.038 + ((i * 7) % 5) * 0.006, 0.5 + ((i * 3) % 4) * 0.12),
      ).flat(),
    ],
  },
} satisfies Record<string, Sound>;
