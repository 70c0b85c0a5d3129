/*
 * Turns written scores into looping sounds while loading. For every bar, `music` lays down two
 * bass notes, a broken chord and the tune, all timed in eighths from the start of the bar, and
 * collects them in one list of tones.
 */
import { marimba, note } from '../../tools/sound/notes.ts';
import type { Sound, Tone } from '../../tools/sound/synth.ts';

interface Score {
  /** Seconds from one eighth to the next. */
  eighth: number;
  /** One bar a line: the bass note, the chord that is broken under the tune, the tune in eighths ("." is a rest). */
  bars: [bass: string, chord: string, tune: string][];
}

/** A tune on wooden bars over soft plucks, going round without end. */
function music({ eighth, bars }: Score): Sound {
  const tones: Tone[] = [];
  bars.forEach(([bass, chord, tune], bar) => {
    const eighths = tune.split(' ');
    // A bar is always eight eighths, so at 0.29 the second bar starts at 2.32. A tune with more
    // than eight entries would spill into the next bar.
    const start = bar * 8 * eighth;
    tones.push({ at: start, pitch: note(bass), rise: 0.02, fade: eighth * 7, loud: 0.9 });
    tones.push({ at: start + eighth * 5, pitch: note(bass), rise: 0.02, fade: eighth * 3, loud: 0.5 });
    const broken = chord.split(' ');
    for (let i = 0; i < 8; i++) {
      // The chord goes first, second, third, second, twice a bar: E4 G4 C5 G4. A chord with fewer
      // than three notes falls back to the bass.
      const pluck = note(broken[[0, 1, 2, 1][i % 4] ?? 0] ?? bass);
      tones.push({
        at: start + i * eighth,
        wave: 'triangle',
        pitch: pluck,
        fade: eighth * 2.5,
        loud: i % 4 ? 0.16 : 0.22,
      });
    }
    eighths.forEach((name, i) => {
      if (name !== '.') tones.push(...marimba(name, start + i * eighth, 0.9, i % 2 ? 0.5 : 0.6));
    });
  });
  // The loop is the exact length of the bars, 8 * 8 * 0.29 = 18.56 seconds for the title, so the
  // beat carries on across the seam.
  return { tones, loop: bars.length * 8 * eighth, volume: 0.4 };
}

const titleMusic = music({
  eighth: 0.29,
  bars: [
    ['C3', 'E4 G4 C5', 'E5 . G5 . C6 . G5 .'],
    ['A2', 'E4 A4 C5', 'A5 . G5 E5 . . C5 .'],
    ['F2', 'F4 A4 C5', 'A5 . C6 . A5 . F5 .'],
    ['G2', 'D4 G4 B4', 'G5 . . D5 E5 . D5 .'],
    ['C3', 'E4 G4 C5', 'E5 . G5 . C6 . D6 .'],
    ['A2', 'E4 A4 C5', 'E6 . D6 C6 . . A5 .'],
    ['F2', 'F4 A4 C5', 'C6 . A5 . G5 . E5 .'],
    ['G2', 'D4 G4 B4', 'D5 . E5 . D5 . . .'],
  ],
});

const playMusic = music({
  eighth: 0.34,
  bars: [
    ['F2', 'F4 A4 C5', 'C5 . . . A5 . G5 .'],
    ['D3', 'F4 A4 D5', 'F5 . . . D5 . . .'],
    ['Bb2', 'F4 Bb4 D5', 'D5 . . F5 . . G5 .'],
    ['C3', 'E4 G4 C5', 'E5 . . . C5 . . .'],
    ['A2', 'E4 A4 C5', 'C5 . . E5 . . A5 .'],
    ['D3', 'F4 A4 D5', 'G5 . F5 . D5 . . .'],
    ['G2', 'D4 G4 Bb4', 'Bb4 . . D5 . . F5 .'],
    ['C3', 'E4 G4 C5', 'E5 . . . G4 . . .'],
  ],
});

export default { 'music-title': titleMusic, 'music-play': playMusic };
