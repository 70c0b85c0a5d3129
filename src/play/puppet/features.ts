/*
 * Draws eyes, mouths and worn things as SVG markup in strings, built from a few small shapes when
 * the module loads. The tables hold finished drawings by name. heads.ts puts eyes and mouths
 * straight into the markup of a portrait, while figure.ts asks for separate pictures, which go
 * through feature to get a key and a box. FEATURES sizes both that box and the node on the head,
 * so a drawing keeps its scale there.
 */
import type { Picture } from '#engine';
import { ink } from '../scenery/palette';
import { dot, drawn, inked, mirrored, moved, oval, plain, repeated, star, stroke } from './art';

// Eyes, mouths and what is worn on the face. All animals share them; lengths are in the grid of the heads.

/** From the middle of the face to the middle of an eye. */
const APART = 4.6;
const DARK = '#2B1D16';
const TEAR = '#5CC2F2';
const TONGUE = '#FF7F93';
const THROAT = '#8E2440';

const line = (d: string, width = 0.95) => stroke(d, DARK, width);
/** Two eyes; the first is drawn for the right side, with the nose at −x. */
const pair = (right: string, left = right) =>
  `${moved(APART, 0, right)}<g transform="scale(-1 1)">${moved(APART, 0, left)}</g>`;
const pupil = oval(0, 0, 1.3, 1.7, DARK) + dot(0.1, -0.7, 0.5, '#fff');
/**
 * The white stays put and x, y shift the dark dot in it. The left eye is mirrored, so its x needs
 * the opposite sign to look the same way: in up, 0.8 on the right and −0.8 on the left put the
 * dots at 5.4 and −3.8, both 0.8 to the right of their eye's middle.
 */
const eyeball = (x: number, y: number, size = 1.1) => oval(0, 0, 2.4, 2.7, '#fff', 0.55) + dot(x, y, size, DARK);
const arch = line('M-1.9 .7Q0-2.2 1.9 .7');
/**
 * Sags in the middle where arch rises; that alone tells closed eyes from happy ones.
 */
const lid = line('M-1.9-.1Q0 2 1.9-.1');
/**
 * Higher at the nose, since y grows downwards. The brow of angry slopes the other way, from −1.5
 * at the nose to −3.8 outside.
 */
const worriedBrow = line('M-1.8-4Q.5-2.7 2.4-2.6');
const halfShut = plain('M-1.2-.5H1.6Q1.6 1.7 .2 1.7Q-1.2 1.7-1.2-.5Z', DARK) + line('M-2-.5H2.2');
/**
 * Placed on the face, not on an eye, and added outside pair, so that it shows on one side: at 6, 4
 * it hangs below the right eye.
 */
const drop = (x: number, y: number) => moved(x, y, inked('M0-2Q3 2 0 2Q-3 2 0-2Z', TEAR, 0.4));
const flush = (color: string) => oval(2.8, 3.8, 2.9, 1.8, color);

/**
 * Each entry holds both eyes around the point between them and must fit the 24 by 22 box, so y may
 * reach 11. The tears of crying come close: they end at 9.5 and half their width adds 1.2.
 */
export const eyes = {
  open: pair(pupil),
  closed: pair(lid),
  happy: pair(arch + flush('#FF6F7F66')),
  tight: pair(line('M1.7-1.5L-1.4 0L1.7 1.5')),
  wide: pair(eyeball(0, 0) + line('M-1.6-4.2Q0-5.2 1.8-4.2', 0.8)),
  scared: pair(eyeball(0, 0, 0.75) + line('M-1.8-5Q.5-3.8 2.4-3.7', 0.8)),
  worried: pair(pupil + worriedBrow) + drop(9.5, -3.5),
  sad: pair(pupil + worriedBrow) + drop(6, 4),
  crying: pair(stroke('M.5 1Q2 5 1.6 9.5', TEAR, 2.4) + line('M-1.9 .6Q0-.8 2 .6') + worriedBrow),
  angry: pair(flush('#F03A3A77') + pupil + line('M-2.3-1.5L2.4-3.8', 1.3)),
  shy: pair(flush('#FF4F6FCC') + stroke('M1.4 4.5l.6-1.4M3.2 4.5l.6-1.4', '#fff', 0.45) + lid + worriedBrow),
  hearts: pair(inked('M0 2.8C-5-.5-2.4-4 0-1.5C2.4-4 5-.5 0 2.8Z', '#F5305C', 0.45)),
  stars: pair(star(0, 0, 3.2, '#FFE14D', 0.5)),
  spirals: pair(
    dot(0, 0, 2.8, '#fff') +
      line('M0 0a.6.6 0 0 1 1.2 0a1.3 1.3 0 0 1-2.6 0a1.95 1.95 0 0 1 3.9 0a2.5 2.5 0 0 1-2.5 2.5', 0.6),
  ),
  sly: pair(halfShut + line('M-1.6-2.8Q.3-4.2 2.2-3', 0.8), halfShut),
  bored: pair(halfShut),
  queasy: pair(flush('#7DC24BCC') + halfShut + worriedBrow),
  frozen: pair(flush('#6CC6EACC') + pupil + worriedBrow),
  up: pair(eyeball(0.8, -1.1) + line('M-1.6-4.2Q0-5.3 1.8-4.4', 0.8), eyeball(-0.8, -1.1)),
  wink: pair(line('M1.7-1.3L-1.4 .2L1.8 .9'), pupil),
};
export type Eyes = keyof typeof eyes;

/**
 * Nothing trims the tongue here, so tongueY must leave room for its half height of 0.85: in grin
 * it ends at 3.65, above the lower lip at 4.
 */
const open = (d: string, tongueY: number) => inked(d, THROAT, 0.7) + oval(0, tongueY, 1.6, 0.85, TONGUE);
/**
 * Has a name of its own because tongue draws it again, over the upper edge of the tongue.
 */
const smile = line('M-3 .3Q0 3.2 3 .3', 0.85);

export const mouths = {
  smile,
  grin: open('M-3.4 0H3.4Q3.2 4 0 4Q-3.2 4-3.4 0Z', 2.8),
  laugh: open('M-4.4-.2H4.4Q4 5 0 5Q-4 5-4.4-.2Z', 3.7),
  gasp: oval(0, 2.3, 2.1, 2.6, THROAT, 0.7) + oval(0, 3.6, 1.2, 0.8, TONGUE),
  small: oval(0, 1.4, 1.1, 1.3, THROAT, 0.6),
  frown: line('M-2.8 2.6Q0-.6 2.8 2.6'),
  wail: open('M-3.8 4.2Q-3.4-.1 0-.1Q3.4-.1 3.8 4.2Z', 3.1),
  teeth: inked('M-3.8 3.4Q-4 .2 0 .2Q4 .2 3.8 3.4Z', '#fff', 0.7) + line('M-1.3 .5V3.3M1.3 .5V3.3', 0.45),
  wavy: line('M-3.6 1.8q.9-1.5 1.8 0t1.8 0t1.8 0t1.8 0', 0.8),
  smirk: line('M-2 1.6Q1.5 2.6 3.4-.2', 0.85),
  flat: line('M-2 1.6L2 1.2', 0.85),
  pucker: line('M-.5 0Q2.4 .5 .2 1.6Q2.4 2.7-.5 3.2', 0.8),
  tongue: inked('M-.2 1.7Q0 4.8 1.9 4.2Q3.4 3.5 2.4 .9Z', TONGUE, 0.55) + smile,
  full: line('M-2 1.5H2M-3.4-.2Q-2 1.5-3.4 3.2M3.4-.2Q2 1.5 3.4 3.2', 0.75),
};
export type Mouth = keyof typeof mouths;

/**
 * One half, then mirrored. The bridge starts at x = 0 so that the halves meet. Its end at 1 and
 * the side piece from 8.2 touch the rim, 4.6 ∓ 3.6, so a change of APART or of the radius must
 * move them too.
 */
const lenses = (fill: string) => mirrored(dot(APART, 0, 3.6, fill, 0.75) + line('M0-.8L1-.5M8.2-.5L12-1.5', 0.75));
/**
 * Half a moustache that starts and ends at x = 0, where its mirror image joins on. It hangs from
 * the eyes and not from the mouth, because accessories are placed at the height of the eyes.
 */
const whiskered = (color: string) =>
  mirrored(inked('M0 4.6Q3 3 5 5Q6.5 6 7.6 4.6Q7 8 3.5 7.2Q1 6.8 0 5.8Z', color, 0.5));

/** Drawn around the point between the eyes. */
const accessories = {
  spectacles: lenses('#FFFFFF44'),
  shades: mirrored(
    inked('M1-2.4H8.8Q9 3 4.8 3Q1 3 1-2.4Z', '#2F2B3A', 0.7) +
      line('M0-1.5H12') +
      stroke('M3.2 .5L5.2-1.2', '#FFFFFF99', 0.7),
  ),
  monocle: stroke('M8 1.5Q11 6 9 11', '#E0A020', 0.5) + dot(APART, 0, 3.6, '#FFFFFF55', 0.75),
  bottleCap:
    stroke('M8 1.5Q11 6 9 11', '#FFFFFF', 0.5) +
    repeated(12, i =>
      dot(APART + 3.4 * Math.cos((i * Math.PI) / 6), 3.4 * Math.sin((i * Math.PI) / 6), 0.9, '#C9D1DB', 0.4),
    ) +
    dot(APART, 0, 3.1, '#EE3B52', 0.4) +
    star(APART, 0, 2.1, '#FFFFFF'),
  eyepatch: line('M-11-6.5L12.5 2.5', 0.7) + oval(APART, 0.2, 3.1, 3, '#2F2B3A'),
  bandit: `<path fill="#3B3642" fill-rule="evenodd" d="M-12.5-3Q0-5 12.5-3V2.5Q6 5 0 2Q-6 5-12.5 2.5ZM1.9 0a2.7 2.6 0 1 0 5.4 0a2.7 2.6 0 1 0-5.4 0M-7.3 0a2.7 2.6 0 1 0 5.4 0a2.7 2.6 0 1 0-5.4 0"/>`,
  snorkel:
    stroke('M5 8Q13 9 13 1V-10', ink, 2.8) +
    stroke('M5 8Q13 9 13 1V-10', '#FF7F6B', 1.5) +
    inked('M-6-4H6Q9.5-4 9.5 0Q9.5 3.8 5 3.8Q2 3.8 0 2Q-2 3.8-5 3.8Q-9.5 3.8-9.5 0Q-9.5-4-6-4Z', '#9FE3FF66', 1),
  moustache: whiskered('#5B3C28'),
  whiteMoustache: whiskered('#FFFFFF'),
  jam: whiskered('#E2384D'),
  beard:
    inked('M-11 4Q-8 9-4.5 8.5Q0 12.5 4.5 8.5Q8 9 11 4Q11 14 0 15.4Q-11 14-11 4Z', '#fff', 0.7) + whiskered('#FFFFFF'),
  hood: `<path fill="#FFCB45" fill-rule="evenodd" stroke="${ink}" stroke-width=".9" d="M-15 0a15 13.6 0 1 0 30 0a15 13.6 0 1 0-30 0M-11.4 1.6a11.4 9.6 0 1 0 22.8 0a11.4 9.6 0 1 0-22.8 0"/>`,
  lashes: pair(line('M1.2-1L2.8-2M1.5 0L3.1-.4', 0.6)),
  redNose: dot(0, 3.4, 2.3, '#F0413A', 0.6),
  crumbs: [
    [-5, 8, 1.2],
    [-2.6, 11.8, 1],
    [3.4, 11.4, 1.3],
    [5.8, 8.4, 0.9],
    [0.6, 13.2, 0.9],
  ]
    .map(([x, y, size]) => oval(x!, y!, size!, size! * 0.8, '#C98A55', 0.4))
    .join(''),
  smudge: oval(-7.5, 4.5, 2.8, 1.9, '#4A3626AA') + oval(5.5, -5.5, 2.4, 1.3, '#4A3626AA'),
};
export type Accessory = keyof typeof accessories;
/**
 * In the order of the table; the cast is needed because Object.keys returns plain strings.
 */
export const accessoryNames = Object.keys(accessories) as Accessory[];

/** Sizes of the pictures in grid units; each has the origin of its drawing in the middle. */
export const FEATURES = {
  eyes: { width: 24, height: 22 },
  mouth: { width: 12, height: 12 },
  accessory: { width: 32, height: 32 },
};
/**
 * The kind is part of the key, so an eye and a mouth may share a name. Half the size to either
 * side puts the origin in the middle: eyes get the box −12, −11, 24, 22.
 */
function feature(kind: keyof typeof FEATURES, name: string, markup: string): Picture {
  const { width, height } = FEATURES[kind];
  return drawn(`puppet ${kind} ${name}`, [-width / 2, -height / 2, width, height], () => markup);
}
export const eyesPicture = (name: Eyes) => feature('eyes', name, eyes[name]);
export const mouthPicture = (name: Mouth) => feature('mouth', name, mouths[name]);
export const accessoryPicture = (name: Accessory) => feature('accessory', name, accessories[name]);

/** Pictures load in the background: without this a face would be blank for a moment at each new mood. */
export function preloadFeatures() {
  // The pictures themselves are dropped here; asking for them is what starts the loading.
  for (const name of Object.keys(eyes)) eyesPicture(name as Eyes);
  for (const name of Object.keys(mouths)) mouthPicture(name as Mouth);
}
