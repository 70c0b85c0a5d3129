/*
 * Sets up a level where a line on a pig's back lets a bouncing coin in. Two coins share the work:
 * one bounces on an endless clip until the finale hides it, and another inside the drawn part,
 * inactive until then, drops in. Both are nested under `pig`, so they use its coordinates and move
 * when it hops.
 */
import { ClipPlayer, clip, evenly, node, part, picture, smooth, sound, track } from '#engine';
import { friend } from '#puppet';
import { bedroom, counter, groundShadow, square } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The coin keeps bouncing off the piggy bank's back.

const line = [
  [-60, 150],
  [0, 155],
  [60, 150],
] as const;

/**
 * Starts and ends at 285, the coin's own `y`, so the endless loop has no jump where it repeats.
 */
const bounce = clip('bounce', {
  times: Number.POSITIVE_INFINITY,
  tracks: [track('', evenly(0.9, { y: [285, 225, 285] }, smooth))],
});
const bouncing = part(ClipPlayer, { clips: [bounce], playsOnLoad: true });
const coin = picture('coin', 'coin', square(0, 285, 100), bouncing);
const sore = picture('sore face', 'bank-pig-sore');
/**
 * The anchor near one end makes `scaleY` squash the saved coin towards that end, not its middle,
 * so it seems to sink in.
 */
const slot = drawnPart(
  {},
  picture('glad face', 'bank-pig-glad'),
  picture('saved coin', 'coin', { ...square(0, 215, 100), anchorY: 0.06, active: false }),
);
/** Reaches up to the coin: whoever drags that down to the back has shown where it goes in. */
const back = node('back', { y: 115, width: 520, height: 330 });
const pig = node('pig', {}, picture('china', 'bank-pig'), back, sore, slot, coin);
const saver = friend(
  'saver',
  { animal: 'mouse', wears: 'pyjamas', feels: 'think', looks: 'left' },
  { x: 270, y: -420, size: 300 },
);

/**
 * The saved coin comes down to y 156 at 0.6 s, next to the line's middle at 155, and is flat at
 * 0.9 s. The pig hops only from 1 s on, after the coin is gone.
 */
export default missingLine({
  title: '硬币从哪儿放进去？',
  line,
  color: '#493222',
  leeway: 128,
  near: 75,
  paper: back,
  pic1: sore,
  pic2: slot,
  subject: pig,
  hero: saver,
  bouncer: coin,
  bouncerSays: '叮！没有缝，进不去。',
  mark: { x: -200, y: -350 },
  finaleSound: sound('coin'),
  punchline: { at: 1.1, sound: sound('burp'), feels: 'laugh' },
  finale: [
    track('pig/coin', { active: [[0, false]] }),
    track('pig/drawn part/saved coin', {
      active: [[0, true]],
      y: [
        [0, 215],
        [0.25, 270, smooth],
        [0.6, 156],
      ],
      scaleY: [
        [0.6, 1],
        [0.9, 0],
      ],
    }),
    track('pig', {
      y: [
        [1, 0],
        [1.2, 60, smooth],
        [1.4, 0, smooth],
        [1.6, 40, smooth],
        [1.8, 0, smooth],
      ],
    }),
  ],
  scene: [
    bedroom({ variant: 5, bare: true }),
    counter({ y: -170, depth: 290 }),
    groundShadow(0, -232, 440),
    pig,
    saver,
  ],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
