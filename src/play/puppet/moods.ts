/*
 * Turns the name of a mood into the motions that animate a puppet's face. A face or action word
 * goes through moodOf, which tries the moods themselves before the aliases. faceMotions then looks
 * the mood up and returns motions for the eyes, mouth, head tilt, sign and stars. The moving
 * values are computed from the elapsed seconds and the animation's length, so no state is kept
 * between frames.
 */
import { float, keys, type Motion, type Picture, pic, show } from '#engine';
import { type Eyes, eyesPicture, type Mouth, mouthPicture } from './features';

export interface Expression {
  eyes: Eyes;
  mouth: Mouth;
  /** The mouth alternates with this one. */
  otherMouth?: Mouth;
  /** An icon that floats beside the head. */
  sign?: Picture;
  /** Of the head, in degrees. */
  tilt?: number;
  /** Stars circle the head. */
  stars?: boolean;
}

/**
 * The satisfies check tests each entry against Expression but keeps the exact keys, from which
 * Mood is made, so a new entry here is at once a valid mood.
 */
const known = {
  standard: { eyes: 'open', mouth: 'smile' },
  happy: { eyes: 'happy', mouth: 'grin', tilt: 4 },
  laugh: { eyes: 'tight', mouth: 'laugh', tilt: -6 },
  proud: { eyes: 'closed', mouth: 'smirk', sign: pic('sparkles'), tilt: 7 },
  amazed: { eyes: 'stars', mouth: 'laugh' },
  love: { eyes: 'hearts', mouth: 'grin', sign: pic('red-heart'), tilt: 7 },
  kiss: { eyes: 'closed', mouth: 'pucker', sign: pic('red-heart'), tilt: 6 },
  blush: { eyes: 'shy', mouth: 'smile', tilt: -7 },
  wink: { eyes: 'wink', mouth: 'grin', tilt: 5 },
  yum: { eyes: 'happy', mouth: 'tongue', tilt: 4 },
  chew: { eyes: 'happy', mouth: 'full', otherMouth: 'small' },
  talk: { eyes: 'open', mouth: 'grin', otherMouth: 'smile' },
  whistle: { eyes: 'up', mouth: 'pucker', sign: pic('musical-note'), tilt: 6 },
  sly: { eyes: 'sly', mouth: 'smirk', tilt: -5 },
  think: { eyes: 'up', mouth: 'flat', sign: pic('red-question-mark'), tilt: 8 },
  idea: { eyes: 'wide', mouth: 'grin', sign: pic('light-bulb'), tilt: 4 },
  surprise: { eyes: 'wide', mouth: 'gasp', sign: pic('red-exclamation-mark') },
  afraid: { eyes: 'scared', mouth: 'wail', sign: pic('sweat-droplets'), tilt: -5 },
  sweat: { eyes: 'worried', mouth: 'wavy', sign: pic('sweat-droplets'), tilt: -3 },
  sad: { eyes: 'sad', mouth: 'frown', tilt: -7 },
  cry: { eyes: 'crying', mouth: 'wail', tilt: 4 },
  angry: { eyes: 'angry', mouth: 'teeth', sign: pic('anger-symbol'), tilt: -3 },
  cross: { eyes: 'angry', mouth: 'frown' },
  bored: { eyes: 'bored', mouth: 'flat', tilt: -4 },
  sick: { eyes: 'queasy', mouth: 'wavy', tilt: -6 },
  cold: { eyes: 'frozen', mouth: 'teeth', sign: pic('snowflake') },
  yawn: { eyes: 'closed', mouth: 'gasp', tilt: 7 },
  sleep: { eyes: 'closed', mouth: 'small', sign: pic('zzz'), tilt: 6 },
  dizzy: { eyes: 'spirals', mouth: 'wavy', stars: true, tilt: 8 },
} satisfies Record<string, Expression>;
export type Mood = keyof typeof known;
/**
 * The same object under a wider type, so that faceMotions can read sign or otherMouth from a mood
 * that doesn't set them.
 */
export const moods: Record<Mood, Expression> = known;

/** Other face names: the mood that comes with an action, and variants that story scripts use. */
const aliases: Record<string, Mood> = {
  depressed1: 'sad',
  surprise1: 'surprise',
  underatk: 'surprise',
  lie1: 'surprise',
  lie2: 'dizzy',
  faint: 'dizzy',
  fallinlove: 'love',
  wakeup: 'surprise',
  wakeup1: 'sad',
  water: 'afraid',
  water1: 'sad',
  holddog: 'love',
  holdalpaca: 'love',
  beholded: 'happy',
  dance: 'happy',
  sniff: 'think',
  run: 'afraid',
  cakehit: 'surprise',
  cheer: 'happy',
  clap: 'happy',
  hug: 'happy',
  eat: 'chew',
  shiver: 'cold',
  tremble: 'afraid',
  totter: 'sweat',
  stomp: 'angry',
  tiptoe: 'sly',
  slip: 'afraid',
  sneeze: 'yawn',
};

/** The mood that a face or action name stands for, if any. */
export const moodOf = (word: string): Mood | undefined => (word in moods ? (word as Mood) : aliases[word]);

const STAR_ORBIT = 76;
const BLINK_SECONDS = 0.13;
/** Shorter animations don't blink: they would do it too often. */
const SHORTEST_BLINKING = 2;
const MOUTH_SECONDS = 0.18;

/**
 * Built once and put into each starry face as it is, so callers share these motion objects and
 * must not change them.
 */
const circlingStars = [0, 1, 2].flatMap((i): Motion[] => {
  // One full turn per animation, with the stars a third of a turn apart, so each ends where it
  // began and a loop shows no jump. At 0 seconds star0 is at 76, 0 and star1, 120 degrees further,
  // at about -38, 17.
  const turn = (seconds: number, length: number) => 2 * Math.PI * (seconds / length + i / 3);
  return [
    ...show(`star${i}`),
    { part: `star${i}`, value: 'x', at: (seconds, length) => STAR_ORBIT * Math.cos(turn(seconds, length)) },
    { part: `star${i}`, value: 'y', at: (seconds, length) => 20 * Math.sin(turn(seconds, length)) },
  ];
});

export function faceMotions(mood: Mood): Motion[] {
  const { eyes, mouth, otherMouth = mouth, sign, tilt = 0, stars } = moods[mood];
  // Only open eyes blink. For other eyes both pictures are the same, so the choice between them
  // shows nothing.
  const [usual, blinking] = [eyesPicture(eyes), eyesPicture(eyes === 'open' ? 'closed' : eyes)];
  // Without an otherMouth both pictures are equal and the mouth keeps still. With one, 0.2 seconds
  // gives index 1 and 0.4 seconds gives 2 % 2, index 0 again.
  const mouths = [mouthPicture(mouth), mouthPicture(otherMouth)];
  // The blink fills the last 0.13 seconds: with a length of 3 it starts after 2.87. A length of
  // exactly 2 has none.
  const blinks = (seconds: number, length: number) => length > SHORTEST_BLINKING && seconds > length - BLINK_SECONDS;
  // Tilt and sign get a value in every mood, 0 or false where the mood names none. The icon's
  // picture and floating are added only if there is an icon.
  return [
    { part: 'eyes', value: 'picture', at: (seconds, length) => (blinks(seconds, length) ? blinking : usual) },
    { part: 'mouth', value: 'picture', at: seconds => mouths[Math.floor(seconds / MOUTH_SECONDS) % 2]! },
    { part: 'tilt', value: 'angle', at: () => tilt },
    { part: 'sign', value: 'active', at: () => !!sign },
    ...(sign ? [...keys('sign', { picture: [sign] }), ...float('sign', 6)] : []),
    ...(stars ? circlingStars : []),
  ];
}
