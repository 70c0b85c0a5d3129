/*
 * Turns a word for an arm pose into motions for the parts that figure.ts builds: a hand, the item
 * in it, or the load in both arms. A pose is a function of the hand, so one entry serves either
 * side, and a caller joins the motions of both hands. The poses give their places to hand, which
 * makes them offsets from REST and mirrors them. handWords is the table for lookup by any string,
 * and ownHands adds to it.
 */
import { type Key, keys, type Motion, type Picture, pic, smooth } from '#engine';
import { addUnder } from './addUnder';
import { REST } from './figure';
import { canePicture, pillowPicture } from './things';

/** The first hand is on the side to which the puppet looks, the second one mirrors it. */
export type Which = 1 | 2;
/**
 * A larger x is further out on either side, so no pose has to write a minus sign for the second
 * hand.
 */
type Spot = readonly [x: number, y: number];

/** Moves a hand through places counted outward from the middle of the body and up from the hips. */
export function hand(which: Which, ...spots: (Spot | Key<Spot>)[]): Motion[] {
  // Flips x for the second hand, whose resting place is mirrored in the same way.
  const side = which === 1 ? 1 : -1;
  const part = `hand${which}`;
  const values = (i: 0 | 1) =>
    spots.map(spot => {
      // Offsets from the resting place at 100, 50. The spot 104, 48 of stand gives x 4 for the
      // first hand and −4 for the second, and y −2 for both.
      const to = (at: Spot) => (i ? at[1] - REST.hand.y : (at[0] - REST.hand.x) * side);
      // A plain spot has a number in second place, a timed key has a whole spot there. The key
      // 0.14 with 186, 210 becomes 0.14 with 86 for x and 0.14 with 160 for y.
      return typeof spot[1] === 'number' ? to(spot as Spot) : ([spot[0], to(spot[1]), smooth] as Key<number>);
    });
  // Both lists come from the same spots, so x and y have equally many keys and stay in step.
  return keys(part, { x: values(0) as number[], y: values(1) as number[] });
}

/** Shows a picture in both arms. */
export const inArms = (icon: Picture) => keys('load', { active: [true], picture: [icon] });
/** Shows a picture in one hand. */
export const inHand = (which: Which, icon: Picture) => keys(`item${which}`, { active: [true], picture: [icon] });

/** Shows a larger picture in one hand, shifted sideways by x. */
const held = (which: Which, icon: Picture, x: number) => [
  ...inHand(which, icon),
  ...keys(`item${which}`, { x: [x], scaleX: [1.25], scaleY: [1.25] }),
];

const hug: Spot = [52, 96];
const up: Spot = [142, 236];

/**
 * One spot holds the hand still. A list that ends on its first spot can start again without a
 * jump, so keep the two equal when changing one.
 */
const known = {
  stand: which => hand(which, [104, 48]),
  sit: which => hand(which, [74, 14]),
  kneel: which => hand(which, [70, 30]),
  kneel3: which => hand(which, [64, -34]),
  lie1: which => hand(which, up, [150, 210], up),
  lie2: which => hand(which, [140, 96]),
  // The hands lie at different heights here, so this pose is not a mirror image.
  sleep: which => hand(which, which === 1 ? [40, 150] : [60, 120]),
  talk: which => hand(which, [124, 128], [136, 158], [118, 136], [138, 150], [124, 128]),
  point: which => hand(which, [190, 176], [202, 180], [190, 176]),
  wave: which => hand(which, [136, 254], [172, 244], [136, 254], [172, 244], [136, 254]),
  catch: which => hand(which, [74, 210], [80, 222], [74, 210]),
  bouquet: which => [...hand(which, [34, 112]), ...inArms(pic('bouquet'))],
  hold: which => hand(which, hug),
  holdbox: which => [...hand(which, [72, 66]), ...inArms(pic('package'))],
  holdbox1: which => hand(which, [126, 120]),
  holdcloth: which => [...hand(which, [60, 90]), ...inArms(pic('coat'))],
  holddog: which => [...hand(which, [54, 60]), ...inArms(pic('dog'))],
  holdalpaca: which => hand(which, [120, 140], [126, 148], [120, 140]),
  holdthing: which => hand(which, [112, 112], [112, 118], [112, 112]),
  holdglass: which => [...hand(which, [96, 138], [96, 144], [96, 138]), ...inHand(which, pic('cup-with-straw'))],
  holditem: which => [...hand(which, [96, 138], [96, 144], [96, 138]), ...inHand(which, pic('hot-beverage'))],
  // The cane is lowered by 64 from the item's usual place, so that it reaches down from the hand.
  holdstick: which => [
    ...hand(which, [136, 100]),
    ...keys(`item${which}`, { active: [true], picture: [canePicture()], y: [-64] }),
  ],
  phone: which => [...hand(which, [120, 236], [122, 240], [120, 236]), ...inHand(which, pic('mobile-phone'))],
  // Both hands go up, but the first alone brings the camera. The shift of −52 takes it from beside
  // that hand, at 58, to near the middle between the two.
  camera: which => [...hand(which, [58, 222]), ...(which === 1 ? held(which, pic('camera'), -52) : [])],
  chopsticks: which => [...hand(which, [74, 190], [92, 130], [74, 190]), ...held(which, pic('chopsticks'), 0)],
  microphone: which => [...hand(which, [66, 172], [74, 180], [66, 172]), ...inHand(which, pic('microphone'))],
  clap: which => hand(which, [58, 150], [20, 150], [58, 150], [20, 150], [58, 150]),
  // Timed keys, as the steps are uneven: a quick move outward by 0.14, then a slower fall that
  // ends where stand has the hand.
  tropie: which => hand(which, [0, [70, 240]], [0.14, [186, 210]], [0.4, [150, 120]], [0.6, [104, 48]]),
  trocup: which => hand(which, [0, [70, 240]], [0.14, [186, 210]], [0.4, [150, 120]], [0.6, [104, 48]]),
  underatk: which => hand(which, [70, 262], [78, 270], [70, 262]),
  faint: which => hand(which, [116, 34]),
  fallinlove: which => hand(which, [34, 168], [40, 176], [34, 168]),
  wakeup: which => hand(which, up, [136, 226], up),
  wakeup1: which => hand(which, [82, 20]),
  water: which => hand(which, up, [150, 220], up),
  water1: which => hand(which, [126, 70], [120, 64], [126, 70], [120, 64], [126, 70]),
  walk: which => swing(which, [124, 70], [96, 42]),
  run: which => swing(which, [136, 140], [104, 66]),
  jump: which => hand(which, [108, 46], [100, 20], [140, 230], [140, 226], [108, 46]),
  dance: which => swing(which, up, [96, 90]),
  laugh: which => hand(which, [52, 66], [52, 76], [52, 66], [52, 76], [52, 66]),
  cheer: which => hand(which, [150, 262], [166, 280], [150, 262]),
  spread: which => hand(which, [196, 170], [196, 186], [196, 170]),
  shrug: which => hand(which, [104, 48], [166, 150], [166, 150], [104, 48]),
  hips: which => hand(which, [92, 66]),
  salute: which => hand(which, [112, 290]),
  think: which => hand(which, [40, 196]),
  eat: which => hand(which, [44, 214], [84, 150], [44, 214]),
  cry: which => hand(which, [74, 262], [82, 254], [74, 262]),
  cheeks: which => hand(which, [92, 232]),
  ears: which => hand(which, [122, 296]),
  fan: which => hand(which, [130, 230], [160, 210], [130, 230], [160, 210], [130, 230]),
  mop: which => hand(which, [110, 296], [70, 310], [110, 296]),
  raise: which => hand(which, [140, 290]),
  // Both arms share one load, so the first hand alone shows the pillow; used on the second hand
  // only, the pose has empty arms.
  pillow: which => [
    ...hand(which, [84, 70]),
    ...(which === 1 ? keys('load', { active: [true], picture: [pillowPicture()] }) : []),
  ],
  // inHand shows the picture, the second call places it. The lift of 96 belongs to the scale:
  // enlarged without it, the umbrella would also grow down past the hand.
  umbrella: which => [
    ...hand(which, [140, 276]),
    ...inHand(which, pic('umbrella')),
    ...keys(`item${which}`, { x: [10], y: [96], scaleX: [3.2], scaleY: [3.2] }),
  ],
  /** Leaves the hand to the body's action. */
  free: () => [],
  sniff: which => hand(which, [92, 30]),
} satisfies Record<string, (which: Which) => Motion[]>;
/**
 * Taken from known, not from handWords, whose keys are any string; so a misspelt pose fails to
 * compile.
 */
export type HandWord = keyof typeof known;

/**
 * The same object as known under a wider type, not a copy: a pose added here is found next to the
 * built-in ones.
 */
export const handWords: Record<string, (which: Which) => Motion[]> = known;

/** Poses that look right only on one hand. */
export const oneHanded: HandWord[] = [
  'point',
  'wave',
  'talk',
  'salute',
  'think',
  'eat',
  'fan',
  'mop',
  'raise',
  'phone',
  'microphone',
  'chopsticks',
  'umbrella',
  'holdglass',
  'holditem',
  'holdstick',
  'tropie',
  'trocup',
];

/** Adds a hand pose from a story's or level's own folder. The result is used like the name of any other. */
export const ownHands = (name: string, pose: (which: Which) => Motion[]) => addUnder(handWords, name, pose) as HandWord;

/** Swings the arms against each other: one goes ahead while the other comes back. */
function swing(which: Which, ahead: Spot, back: Spot) {
  // Three spots for either hand keep them opposed: in walk the first starts at 124, 70 while the
  // second starts at 96, 42, and they change over halfway.
  return which === 1 ? hand(which, ahead, back, ahead) : hand(which, back, ahead, back);
}
