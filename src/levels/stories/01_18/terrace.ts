/*
 * Draws the terrace, its furniture and the prince's costume, clues and photo, mostly from path
 * strings inside a stated box. The price and the bottle cap appear both on the prince and on the
 * clue cards, and the same outfit dresses him in the photo. Table, parasol and lamp are exported
 * one by one because the last scene swaps them.
 */
import { node, type Place, picture, shape } from '#engine';
import {
  animals,
  dot,
  drawn,
  friend,
  inked,
  mirrored,
  oval,
  ownOutfit,
  patterned,
  repeated,
  star,
  stroke,
  tube,
} from '#puppet';
import { coral, ink, lilac, oneLine, pink, sky, street, sun, white } from '#scenery';
import { tallLamp } from '../sets/streetFurniture';

/**
 * Makes a new node on each call, as the words are needed on the tag and on the clue card. The tag
 * passes a scaleX of -1 to turn them round.
 */
const priceOf = (place: Place = {}) => node('price', place, oneLine('九块九', 76, 33));
const cheapCrown = {
  name: 'crown with star',
  color: sun,
  draw: (gold: string) =>
    inked('M-58 6L-72-72L-32-38L0-88L32-38L72-72L58 6Q0 18-58 6Z', gold) + star(0, -18, 18, coral),
};
/**
 * The box runs from -50 to 94, so its middle lies at 22. The picture inside price has x 22 for
 * that reason, which keeps the string's end near the origin.
 */
const tag = drawn(
  'price tag',
  [-50, -30, 144, 60],
  () => stroke('M84 22Q64 12 50 0', ink, 4) + inked('M42-21H-42V21H42L54 0Z', white, 5),
);
/** Hangs on his hat. He looks to the left. */
export const price = node(
  'price tag',
  { x: -84, y: 108 },
  picture('tag', tag, { x: 22, width: 144, height: 60 }),
  priceOf({ scaleX: -1 }),
);
export const falsePrince = ownOutfit('falsePrince', {
  top: 'tunic',
  legs: white,
  shoes: '#2A2630',
  hat: cheapCrown,
  accessory: 'bottleCap',
});

export const clueWords = priceOf({ x: 2 });
/**
 * The order is that of the touch areas in the level: the price first, the cap second.
 */
export const cluePictures = [
  drawn('clue tag', [-60, -60, 120, 120], () => inked('M-42-24H46V24H-42L-56 0Z', sun, 5)),
  drawn(
    'clue cap',
    [-60, -60, 120, 120],
    () =>
      repeated(12, i => dot(34 * Math.cos((i * Math.PI) / 6), 34 * Math.sin((i * Math.PI) / 6), 9, '#C9D1DB', 4)) +
      dot(0, 0, 31, '#EE3B52', 4) +
      star(0, 0, 21, white),
  ),
];

/**
 * Eight scallops close the hem from right to left. The first runs from 176 to 132 and the eighth
 * ends at -176, right below the other edge, so a new count needs a new step.
 */
const CLOTH = `M-160-300Q0-330 160-300L176-120${repeated(8, i => `Q${154 - i * 44} -92 ${132 - i * 44} -120`)}Z`;
const roundTable = drawn(
  'terrace table',
  [-190, -340, 380, 360],
  () =>
    oval(0, 0, 130, 16, '#49322230') +
    tube('M0-130V-30M-70-6Q0-56 70-6', 14, '#8E8794', 6) +
    patterned(
      CLOTH,
      white,
      repeated(6, i => stroke(`M${i * 64 - 160}-330V-90M-180 ${i * 64 - 270}H180`, '#FF7F6B77', 30)),
      6,
    ) +
    oval(0, -302, 162, 24, '#FFF1EA', 6),
);
/**
 * The box reaches 20 below the drawing's origin. An anchor of 20/360 puts that origin, the foot of
 * the table, on the given y; the parasol does the same with 10/690.
 */
export const table = picture('table', roundTable, { x: 135, y: -440, width: 380, height: 360, anchorY: 20 / 360 });

const canopy = drawn(
  'terrace parasol',
  [-250, -680, 500, 690],
  () =>
    tube('M0 0V-560M-40 0H40', 10, white, 5) +
    inked('M-240-520Q-190-660 0-670Q190-660 240-520Z', coral, 6) +
    inked('M-90-520Q-70-640 0-670Q70-640 90-520Z', white, 6),
);
export const parasol = picture('parasol', canopy, { x: 15, y: -260, width: 500, height: 690, anchorY: 10 / 690 });
/**
 * Hidden until the last part, where the prince walks into it.
 */
export const lampPost = tallLamp({ x: 322, y: -375, active: false }, 610);
export const terrace = node('terrace', {}, street({ variant: 2 }), parasol, lampPost);

const bouncyCastle = drawn(
  'castle of the prince',
  [-180, -140, 360, 280],
  () =>
    repeated(4, i => tube(`M-100 ${i * 30 - 10}H100`, 26, i % 2 ? pink : lilac, 4)) +
    mirrored(tube('M128 80V-40', 56, sun, 5) + inked('M90-52Q112-84 128-126Q144-84 166-52Q128-38 90-52Z', coral, 5)) +
    tube('M-140 104H140', 46, '#5FA8D8', 5) +
    repeated(5, i => stroke(`M${i * 56 - 112} 86V122`, '#4185B5', 5)),
);

/** The prince at home. */
export const castlePhoto = (name: string, place: Place) =>
  shape(
    name,
    { width: 410, height: 330, ...place },
    { fill: white, line: ink, radius: 12 },
    shape('sky', { width: 374, height: 294 }, { fill: sky, radius: 6 }),
    picture('castle', bouncyCastle, { y: -8, width: 360, height: 280 }),
    friend(
      'prince',
      { animal: animals.fox, wears: falsePrince, does: 'jump', feels: 'laugh', looks: 'left', shadow: false },
      { y: -90, size: 175 },
    ),
  );
