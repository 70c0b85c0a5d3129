import { marimba } from '../../tools/sound/notes.ts';
import type { Sound } from '../../tools/sound/synth.ts';

const scale = [3, 4, 5, 6, 7].flatMap(octave => [...'CDEFGAB'].map(letter => `${letter}${octave}`));

/** The scale that a path climbs, from "note-G3" to "note-C7". */
export default Object.fromEntries(
  scale
    .slice(scale.indexOf('G3'), scale.indexOf('C7') + 1)
    .map(name => [`note-${name}`, { volume: 0.75, tones: marimba(name, 0, 0.35) }]),
) satisfies Record<string, Sound>;
