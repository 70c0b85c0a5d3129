import { chime, marimba } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';
import { air, rounds, spring } from '../../tools/sound/tones.ts';

/** Buttons, answers and rewards. */
export default {
  click: { volume: 0.6, tones: [{ pitch: [1000, 700], fade: 0.07 }, air(0, 0, 0.015, { above: 2500, loud: 0.3 })] },
  right: { tones: [...marimba('E5'), ...marimba('G5', 0.09), ...marimba('C6', 0.18, 0.8)] },
  wrong: {
    volume: 0.9,
    tones: rounds([0, 0.17], [{ wave: 'saw', pitch: [262, 250], rise: 0.01, hold: 0.05, fade: 0.18, below: 900 }], i =>
      i ? 0.75 : 1,
    ),
  },
  win: {
    tones: [
      ...[...marimba('G4'), ...marimba('C5', 0.12), ...marimba('E5', 0.24), ...marimba('G5', 0.36)],
      ...[...chime('C6', 0.52, 1.2), ...marimba('E5', 0.52, 1), ...marimba('C5', 0.52, 1), ...marimba('G4', 0.52, 1)],
    ],
  },
  star: { volume: 0.8, tones: [...chime('E6', 0, 0.5), ...chime('B6', 0.07, 0.8)] },
  coin: { volume: 0.7, tones: [...chime('B5', 0, 0.15), ...chime('E6', 0.07, 0.5)] },
  magic: {
    volume: 0.8,
    tones: ['C6', 'D6', 'E6', 'G6', 'A6', 'C7', 'E7'].flatMap((name, i) => chime(name, i * 0.055, 0.5 + i * 0.05)),
  },
  // the wooden letters of the title
  ...Object.fromEntries(
    ['C5', 'D5', 'E5', 'G5', 'A5', 'C6', 'D6'].map((name, i) => [
      `letter-${i + 1}`,
      { volume: 0.7, tones: marimba(name, 0, 0.5) },
    ]),
  ),
  // a thing in the scene that was touched, by its size
  ...Object.fromEntries(
    [
      ['touched-small', 1.9],
      ['touched', 1.25],
      ['touched-big', 0.75],
    ].map(([name, tune]) => [name, { volume: 0.45, tones: rounds([0], [spring], () => Number(tune)) }]),
  ),
  message: { volume: 0.8, tones: [...marimba('A5', 0, 0.3), ...marimba('D6', 0.11, 0.6)] },
} satisfies Record<string, Sound>;
