import type { Tone } from './synth.ts';

const steps = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 };

/** "A4" is 440 Hz; "#" and "b" stand before the octave. */
export function note(name: string) {
  const [, letter = '', sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`"${name}" is no note`);
  const halfTones = steps[letter as keyof typeof steps] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
  return 440 * 2 ** (halfTones / 12 + Number(octave) - 4);
}

/** Wooden bars ring with their fourth harmonic for a moment. */
export const marimba = (name: string, at = 0, fade = 0.6, loud = 1): Tone[] => [
  { at, pitch: note(name), fade, loud },
  { at, pitch: note(name) * 4, fade: fade * 0.3, loud: loud * 0.25 },
];

/** Metal rings long, and its overtones fit no scale. */
export const chime = (name: string, at = 0, fade = 1, loud = 1): Tone[] => [
  { at, pitch: note(name), fade, loud },
  { at, pitch: note(name) * 2.76, fade: fade * 0.5, loud: loud * 0.35 },
  { at, pitch: note(name) * 5.4, fade: fade * 0.2, loud: loud * 0.15 },
];
