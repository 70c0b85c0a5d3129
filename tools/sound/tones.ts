/*
 * Describes tones as plain data; nothing is synthesised here. Some are constants, others are
 * functions of the time at which they begin, and `rounds` repeats a list of them at several times.
 * The noise in them comes from `air`, whose last argument can replace any of its defaults.
 */
import type { Tone } from './synth.ts';

export const air = (at: number, rise: number, fade: number, more: Partial<Tone> = {}): Tone => ({
  wave: 'noise',
  pitch: 900,
  at,
  rise,
  fade,
  ...more,
});

/** The same tones again and again, at these times; `tune` may change each round's pitch. */
export const rounds = (times: number[], tones: Tone[], tune = (_round: number) => 1): Tone[] =>
  times.flatMap((time, round) =>
    tones.map(tone => {
      // A pitch is one number or a list, and `flat` makes a list of both. With a `tune` of 2,
      // [150, 80] becomes [300, 160].
      const pitches = [tone.pitch].flat().map(pitch => pitch * tune(round));
      // The tone's own time counts from its round: 0.012 in a round at 0.5 gives 0.512.
      return { ...tone, at: time + (tone.at ?? 0), pitch: pitches as Tone['pitch'] };
    }),
  );

export const step = (at: number): Tone[] => [
  { at, pitch: [150, 80], fade: 0.09 },
  air(at, 0.005, 0.06, { below: 1200, loud: 0.5 }),
];

export const thud: Tone[] = [
  { wave: 'triangle', pitch: [190, 70], fade: 0.3 },
  air(0, 0, 0.08, { below: 700, loud: 0.6 }),
];
export const bonk: Tone[] = [{ pitch: [520, 300], fade: 0.16 }, air(0, 0, 0.03, { below: 2500, loud: 0.5 })];
export const spring: Tone = { wave: 'triangle', pitch: [190, 400, 230], rise: 0.015, fade: 0.11 };
export const bubble: Tone = { pitch: [350, 1000], rise: 0.005, fade: 0.08 };
export const ha: Tone[] = [
  { wave: 'saw', pitch: [300, 360, 270], rise: 0.02, hold: 0.03, fade: 0.09, below: 1500 },
  air(0, 0.01, 0.06, { below: 2200, loud: 0.15 }),
];
export const woof: Tone[] = [
  { wave: 'saw', pitch: [330, 520, 210], rise: 0.012, hold: 0.04, fade: 0.12, below: 1700, hoarse: 0.12 },
  { pitch: [220, 300, 130], rise: 0.01, hold: 0.03, fade: 0.12, loud: 0.6 },
];
export const clap = (at: number, loud = 1): Tone[] => [
  air(at, 0, 0.05, { above: 1100, loud }),
  air(at + 0.012, 0, 0.09, { above: 900, loud: loud * 0.8 }),
];
