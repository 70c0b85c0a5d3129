/*
 * Builds a table of named sound effects as plain data for a synthesizer. A sound is a list of
 * tones that carry their own start times in seconds, so layers overlap freely and their order in
 * the list does not set when they start. Small tone recipes are declared first, and the entries
 * use them as they are or pass them through `rounds`, which repeats them at given times and shifts
 * their pitch. Everything is worked out once on loading, and the uneven patterns come from fixed
 * arithmetic, so they are the same on every run.
 */
import { chime, marimba, note } from '../tools/sound/notes.ts';
import type { Sound, Tone } from '../tools/sound/synth.ts';
import { playMusic, titleMusic } from './music.ts';

/**
 * `more` is spread last, so it can replace any of the defaults, even `wave` or `pitch`. There is
 * no `hold` unless a caller passes one, as `pour` does with 0.7. The pitch of 900 also gives
 * `rounds` a number to multiply: in a round tuned to 0.8 it becomes 720.
 */
const air = (at: number, rise: number, fade: number, more: Partial<Tone> = {}): Tone => ({
  wave: 'noise',
  pitch: 900,
  at,
  rise,
  fade,
  ...more,
});

/** The same tones again and again, at these times; `tune` may change each round's pitch. */
const rounds = (times: number[], tones: Tone[], tune = (_round: number) => 1): Tone[] =>
  times.flatMap((time, round) =>
    tones.map(tone => {
      // A pitch may be one number or a list, and wrapping then flattening makes both a list: 118
      // becomes [118], and [150, 80] stays as it is. Multiplying keeps the ratios within a tone,
      // so in an odd round of `electric` 118 becomes 141.6. `tune` runs once for every number in
      // the list, not once a round, so it must give the same answer for the same round.
      const pitches = [tone.pitch].flat().map(pitch => pitch * tune(round));
      // The tone's own `at` is an offset within the round, and a missing one counts as 0. The
      // result is a fresh copy, so shared tones such as `thud` stay unchanged and rounds can be
      // nested: in `phone`, the inner round at 0.42 comes again at 0.7 + 0.42 = 1.12. A long fade
      // is not cut off by the next round.
      return { ...tone, at: time + (tone.at ?? 0), pitch: pitches as Tone['pitch'] };
    }),
  );

/**
 * The sounds below call this with 0 and let `rounds` move the copies. In `walk` the second foot is
 * tuned to 0.88, so 150 and 80 become 132 and 70.4. Its steps at 0 and 0.4 with a loop of 0.8
 * leave the same gap across the seam; change the times and the loop together, or the gait limps.
 */
const step = (at: number): Tone[] => [
  { at, pitch: [150, 80], fade: 0.09 },
  air(at, 0.005, 0.06, { below: 1200, loud: 0.5 }),
];

/**
 * Shared by many sounds, from `rumble` and `smash` to `door` and `car-close`, so a change here is
 * heard in all of them. `rumble` tunes it by 0.8, 1.04, 0.88, 1.12, 0.96, 0.8 and 1.04, which
 * keeps neighbouring blows from sounding alike.
 */
const thud: Tone[] = [{ wave: 'triangle', pitch: [190, 70], fade: 0.3 }, air(0, 0, 0.08, { below: 700, loud: 0.6 })];
/**
 * `scuffle` plays this three times at factors 1, 1.15 and 1.3, so the opening pitch climbs from
 * 520 to 598 and 676.
 */
const bonk: Tone[] = [{ pitch: [520, 300], fade: 0.16 }, air(0, 0, 0.03, { below: 2500, loud: 0.5 })];
/**
 * This is a single tone, not a list, so callers wrap it in brackets. Rise and fade take 0.125
 * seconds while `boing` repeats it every 0.09, so the bounces run into each other. The sixth
 * bounce has factor 1.3, which lifts the middle pitch from 400 to 520.
 */
const spring: Tone = { wave: 'triangle', pitch: [190, 400, 230], rise: 0.015, fade: 0.11 };
/**
 * Also a single tone. In `pour` the factor climbs for three rounds and then drops back a little:
 * 0.7, 0.85, 1, then 0.85 again. Over twelve rounds it still works its way up to 1.45, like a
 * vessel filling, where the pitches are 507.5 and 1450.
 */
const bubble: Tone = { pitch: [350, 1000], rise: 0.005, fade: 0.08 };
/**
 * `laugh` reads the factor for each of its five times from a list of five, so the second "ha"
 * starts at 300 * 1.12 = 336. A time added without a factor falls back to 1.
 */
const ha: Tone[] = [
  { wave: 'saw', pitch: [300, 360, 270], rise: 0.02, hold: 0.03, fade: 0.09, below: 1500 },
  air(0, 0.01, 0.06, { below: 2200, loud: 0.15 }),
];
/**
 * Two layers that start together, the softer one at two thirds of the other's opening pitch.
 * `rounds` scales both alike, so that ratio holds: the second bark starts at 349.8 and 233.2. The
 * first bark is over after 0.172 seconds, well before the second at 0.26.
 */
const woof: Tone[] = [
  { wave: 'saw', pitch: [330, 520, 210], rise: 0.012, hold: 0.04, fade: 0.12, below: 1700, hoarse: 0.12 },
  { pitch: [220, 300, 130], rise: 0.01, hold: 0.03, fade: 0.12, loud: 0.6 },
];
/**
 * Two bursts 12 milliseconds apart, the second longer and a fifth quieter, and `loud` scales both.
 * `cheer` strews 34 of these: for i = 1 the start is 0.1 + 0.038 + 0.012 = 0.15 and the loudness
 * 0.5 + 0.36 = 0.86, so the second burst comes at 0.162 with 0.688. As one clap is a list, `cheer`
 * has to flatten the result.
 */
const clap = (at: number, loud = 1): Tone[] => [
  air(at, 0, 0.05, { above: 1100, loud }),
  air(at + 0.012, 0, 0.09, { above: 900, loud: loud * 0.8 }),
];

/** All sounds by name. A story or a level may know one by another name: see `otherNames`. */
export const sounds: Record<string, Sound> = {
  // buttons, answers and rewards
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
  sad: { tones: [...marimba('G4'), ...marimba('F4', 0.2), ...marimba('Eb4', 0.4), ...marimba('D4', 0.6, 1)] },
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
  message: { volume: 0.8, tones: [...marimba('A5', 0, 0.3), ...marimba('D6', 0.11, 0.6)] },

  // things that move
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

  // water and air
  splash: {
    tones: [
      ...[air(0, 0.01, 0.5, { below: 2600 }), air(0.03, 0.02, 0.4, { above: 3000, loud: 0.4 })],
      ...rounds([0.16, 0.27, 0.35], [bubble], i => 1 + i * 0.2),
    ],
  },
  pour: {
    volume: 0.8,
    tones: [
      air(0, 0.1, 0.3, { hold: 0.7, below: 1500, loud: 0.3 }),
      ...rounds(
        [0, 0.08, 0.15, 0.26, 0.33, 0.42, 0.5, 0.6, 0.67, 0.77, 0.86, 0.95],
        [bubble],
        i => 0.7 + i * 0.05 + (i % 3) * 0.1,
      ),
    ],
  },
  shower: {
    volume: 0.6,
    tones: [air(0, 0.15, 0.5, { hold: 1.4, above: 1800 }), air(0, 0.15, 0.5, { hold: 1.4, below: 900, loud: 0.4 })],
  },

  // machines and bells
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

  // doors and steps
  knock: {
    tones: rounds([0, 0.17, 0.34], [{ pitch: [260, 170], fade: 0.09 }, air(0, 0, 0.03, { below: 1800, loud: 0.6 })]),
  },
  door: {
    tones: [
      ...rounds([0, 0.05], [air(0, 0, 0.03, { above: 1300 })]),
      {
        wave: 'saw',
        pitch: [70, 130, 95],
        at: 0.12,
        rise: 0.08,
        hold: 0.25,
        fade: 0.15,
        hoarse: 0.08,
        above: 500,
        loud: 0.5,
      },
      ...rounds([0.62], thud),
    ],
  },
  'car-open': {
    tones: [
      ...rounds([0, 0.06], [air(0, 0, 0.03, { above: 1000 }), { pitch: [400, 250], fade: 0.05 }]),
      air(0.1, 0.12, 0.2, { below: 900, loud: 0.4 }),
    ],
  },
  'car-close': {
    tones: [
      air(0, 0.1, 0.05, { below: 900, loud: 0.3 }),
      ...rounds([0.13], thud),
      air(0.15, 0, 0.04, { above: 1000, loud: 0.5 }),
    ],
  },
  step: { volume: 0.6, tones: step(0) },
  walk: { volume: 0.6, loop: 0.8, tones: rounds([0, 0.4], step(0), i => 1 - i * 0.12) },
  run: { volume: 0.7, loop: 0.44, tones: rounds([0, 0.22], step(0), i => 1.2 - i * 0.12) },

  // voices
  bark: { tones: rounds([0, 0.26], woof, i => 1 + i * 0.06) },
  meow: {
    volume: 0.9,
    tones: [
      { wave: 'saw', pitch: [480, 800, 430], rise: 0.1, hold: 0.22, fade: 0.3, below: 2200 },
      { pitch: [960, 1600, 860], rise: 0.12, hold: 0.2, fade: 0.2, loud: 0.5 },
    ],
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

  'music-title': titleMusic,
  'music-play': playMusic,
};

/**
 * The values must be keys of `sounds`. The type is only string to string, so the compiler does not
 * notice when a sound is renamed there and not here. Keys match by exact spelling and case, as in
 * `Caropen`, and a name that is not listed gives undefined.
 */
export const otherNames: Record<string, string> = {
  DialogBox: 'pop',
  Walk: 'walk',
  Run: 'run',
  OpenDoor: 'door',
  TroCake: 'splash',
  Break: 'snap',
  Sigh: 'sigh',
  Eat: 'crunch',
  TakeaBath: 'shower',
  PhoneCall: 'phone',
  Onlookers: 'murmur',
  TrashCan: 'trash',
  Fight: 'scuffle',
  Bar: 'clink',
  TimeGoby: 'time-flies',
  Attack: 'bonk',
  Shock: 'gasp',
  Slap: 'clap',
  Knock: 'knock',
  Clock: 'tick',
  Broken: 'smash',
  Caropen: 'car-open',
  Carclose: 'car-close',
  button_click: 'click',
  vantu_kel_bgmusic: 'music-title',
  vantu_kel_game_bgmusic: 'music-play',
};
