import { sound } from '#engine';

// The build packs a sound only if its name stands whole in the code.
const NOTES = `
  note-G3 note-A3 note-B3
  note-C4 note-D4 note-E4 note-F4 note-G4 note-A4 note-B4
  note-C5 note-D5 note-E5 note-F5 note-G5 note-A5 note-B5
  note-C6 note-D6 note-E6 note-F6 note-G6 note-A6 note-B6
  note-C7`
  .trim()
  .split(/\s+/)
  .map(sound);

const MIDDLE_KEYNOTE = NOTES.indexOf(sound('note-C6'));

/** One step up the scale for each coin, so that the last coin lands on the keynote. */
export function noteOfCoin(count: number, all: number) {
  const last = all > MIDDLE_KEYNOTE ? NOTES.length - 1 : MIDDLE_KEYNOTE;
  return NOTES[Math.max(0, last - (all - count))];
}
