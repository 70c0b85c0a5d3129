import { keys, type Motion, pic } from '#engine';
import type { Character } from './cast';
import { type Eyes, eyesPicture, type Head, headPicture } from './heads';

/** How somebody feels: Minnow by one of nine faces, the others by their eyes, a tilted head and a small sign. */
interface Mood {
  cat: string;
  eyes?: Eyes;
  sign?: string;
  /** Degrees; the other way for some, so that not all do the same. */
  tilt?: number;
  stars?: boolean;
}

const known = {
  standard: { cat: 'grinning-cat' },
  happy: { cat: 'grinning-cat-with-smiling-eyes', eyes: 'happy', tilt: 5 },
  laugh: { cat: 'cat-with-tears-of-joy', eyes: 'tight', tilt: -6 },
  love: { cat: 'smiling-cat-with-heart-eyes', eyes: 'happy', sign: 'red-heart', tilt: 8 },
  sly: { cat: 'cat-with-wry-smile', tilt: -6 },
  kiss: { cat: 'kissing-cat', eyes: 'closed', sign: 'red-heart', tilt: 6 },
  afraid: { cat: 'weary-cat', eyes: 'wide', sign: 'sweat-droplets', tilt: -6 },
  surprise: { cat: 'weary-cat', eyes: 'wide', sign: 'red-exclamation-mark' },
  sad: { cat: 'crying-cat', eyes: 'closed', sign: 'droplet', tilt: -9 },
  angry: { cat: 'pouting-cat', eyes: 'tight', sign: 'anger-symbol', tilt: -4 },
  think: { cat: 'cat-with-wry-smile', sign: 'red-question-mark', tilt: 9 },
  idea: { cat: 'grinning-cat', sign: 'light-bulb', tilt: 4 },
  sleep: { cat: 'grinning-cat', eyes: 'closed', sign: 'zzz', tilt: 6 },
  dizzy: { cat: 'grinning-cat', eyes: 'tight', stars: true, tilt: 8 },
} satisfies Record<string, Mood>;
export type FaceWord = keyof typeof known;
const moods: Record<string, Mood> = known;

/** Words of the stories that stand for one of the moods. */
const words: Record<string, string> = {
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
};

const ORBIT = 76;

function dizzyStars(): Motion[] {
  const turn = (i: number, t: number) => 2 * Math.PI * (t + i / 3);
  return [0, 1, 2].flatMap(i => [
    ...keys(`star${i}`, { active: [true] }),
    { part: `star${i}`, value: 'x', at: (s: number, length: number) => ORBIT * Math.cos(turn(i, s / length)) } as const,
    { part: `star${i}`, value: 'y', at: (s: number, length: number) => 20 * Math.sin(turn(i, s / length)) } as const,
  ]);
}

/** The motions of a mood, or of a word that means one. */
export function faceOf({ head }: Character, word: string): Motion[] | undefined {
  const mood = moods[words[word] ?? word];
  if (!mood) return;
  const isCat = head.icon === 'grinning-cat';
  const { cat, eyes, sign, tilt, stars } = mood;
  const motions: Motion[] = [];
  if (tilt) motions.push(...keys('head', { angle: [isCat ? tilt / 2 : tilt] }));
  if (isCat) motions.push(...keys('face', { picture: [headPicture({ ...head, icon: cat })] }));
  // the other faces of the cat have eyes of their own
  if (!isCat || cat === head.icon) motions.push(...(eyes ? wear(head, eyes) : blink));
  if (sign && (!isCat || sign === 'zzz')) {
    motions.push(...keys('sign', { active: [true], picture: [pic(sign)], y: [0, 12, 0] }));
  }
  return stars ? [...motions, ...dizzyStars()] : motions;
}

const wear = (head: Head, eyes: Eyes) => keys('eyes', { active: [true], picture: [eyesPicture(head, eyes)] });

/** At the end of each round, unless that would be all the time. */
const blink: Motion[] = [
  { part: 'eyes', value: 'active', at: (seconds, length) => length > 2 && seconds > length - 0.13 },
];
