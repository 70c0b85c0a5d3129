/*
 * Makes two pipette noises at three pitches from shared tone lists.
 */
import type { Sound, Tone } from '../../tools/sound/synth.ts';
import { air, bubble, rounds } from '../../tools/sound/tones.ts';

const slurp: Tone[] = [
  { wave: 'triangle', pitch: [260, 620], rise: 0.03, hold: 0.1, fade: 0.12, loud: 0.6 },
  ...rounds([0.02, 0.1, 0.18], [bubble], i => 0.8 + i * 0.15),
];
const plop: Tone[] = [
  { pitch: [700, 220, 420], rise: 0.005, fade: 0.2 },
  air(0.04, 0.02, 0.22, { below: 1800, loud: 0.3 }),
];
/**
 * A single round at 0 keeps the timing and scales only the pitch. Factors multiply: the last
 * bubble of `slurp-3` gets 1.1 * 1.5 = 1.65.
 */
const tuned = (tones: Tone[], factor: number) => ({ volume: 0.8, tones: rounds([0], tones, () => factor) });

/** The fuller the pipette, the higher it sounds. */
export default {
  'slurp-1': tuned(slurp, 1),
  'slurp-2': tuned(slurp, 1.25),
  'slurp-3': tuned(slurp, 1.5),
  'plop-1': tuned(plop, 1),
  'plop-2': tuned(plop, 1.25),
  'plop-3': tuned(plop, 1.5),
} satisfies Record<string, Sound>;
