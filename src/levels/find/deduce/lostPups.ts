/*
 * Draws two dog parents and three pups, one of which has the marks of both. The hat hides the
 * father's tuft and the hankie the mother's freckles; both are nodes made here, carried by the
 * parents and exported again as `covers`. With both uncovered, pup B is the one that fits. The
 * black ear runs through the whole line-up, so it settles nothing.
 */
import { node, pic, picture } from '#engine';
import { endsUp } from '#finale';
import {
  type Animal,
  animals,
  dot,
  friend,
  type Headwear,
  hatPicture,
  inked,
  mirrored,
  type OwnAnimalLook,
  tails,
} from '#puppet';
import { coral, leaf, lilac, paint, painting, papered, pink, WINDOW } from '#scenery';
import { lines } from './CaseLevel';
import { feature } from './FeatureHunt';

type Cheeks = 'freckled' | 'rosy';

/**
 * Not passed through `mirrored`, so a dog has one black ear, while freckles and roses go on both
 * cheeks.
 */
const BLACK_EAR = inked('M-6.5 6.8C-12 5-16 11-15.5 18C-15 22-11 22-10.3 18C-10 14-9 10-6.5 6.8Z', '#26222E', 0.9);
const FRECKLES = mirrored(
  dot(6.6, 22.6, 0.85, '#B5432A') + dot(9.2, 22.9, 0.85, '#B5432A') + dot(7.9, 25, 0.85, '#B5432A'),
);
const ROSES = mirrored(dot(8, 23.6, 2.2, '#FF8FA3'));

/** All of them have the black ear. */
function dog(cheeks?: Cheeks): OwnAnimalLook {
  const marks = cheeks ? { freckled: FRECKLES, rosy: ROSES }[cheeks] : '';
  const animal: Animal = {
    ...animals.dog,
    name: `${cheeks ?? 'plain'} dog`,
    fur: '#FBE0B0',
    tail: tails.short,
    // Ear and marks come after the dog's own drawing and so lie on top of the fur.
    draw: fur => animals.dog.draw(fur) + BLACK_EAR + marks,
  };
  return { animal };
}

/**
 * The father and pups A and B share this object. Pup C wears a quiff in the same colour, so colour
 * alone proves nothing.
 */
const TUFT: Headwear = {
  name: 'tuft',
  color: '#F07A3C',
  draw: color =>
    inked('M-40 14Q-74-24-58-60Q-40-36-22-30Q-28-70 20-96Q6-56 26-34Q44-54 74-50Q42-24 40 14Q0 26-40 14Z', color),
};
/**
 * A constant of its own, because the same node is carried on his head and listed in `covers`.
 */
const hisHat = picture('his hat', hatPicture('top'), { y: 34, width: 350, height: 270 });
const father = friend(
  'father',
  {
    ...dog(),
    hat: TUFT,
    wears: 'waistcoat',
    feels: 'sad',
    carries: { head: node('on his head', {}, hisHat) },
  },
  { x: -95, y: -165, size: 440 },
  endsUp('yum'),
);
const { at, block, curve, disc, edged, outlined, polygon, row } = paint;
const herHankie = painting('her hankie', { y: -62 }, [
  outlined(polygon('#FFFDF6', -105, 48, 105, 48, 96, -30, 0, -86, -96, -30)),
  row(5, 40, x => disc(x, 26, 12, pink)),
  at(0, -30, curve(coral, 7, paint.arc(0, 0, 22, 16, 20, 160))),
]);
const mother = friend(
  'mother',
  {
    ...dog('freckled'),
    wears: 'sundress',
    hat: 'hairBow',
    feels: 'sweat',
    looks: 'left',
    carries: { face: node('before her face', {}, herHankie) },
  },
  { x: 160, y: -165, size: 440 },
  endsUp('love', 'clap'),
);
const pup = (name: string, x: number, look: OwnAnimalLook, ending = endsUp('surprise')) =>
  friend(name, { wears: 'plainShirt', ...look }, { x, y: -395, size: 290 }, ending);
/**
 * A has the tuft but rosy cheeks, C the freckles but another hairdo. B has both, and ends with an
 * ice cream instead of the surprise that `pup` gives by default.
 */
export const pups = {
  A: pup('first pup', -245, { ...dog('rosy'), hat: TUFT, color: leaf }),
  B: pup(
    'their pup',
    0,
    { ...dog('freckled'), hat: TUFT, color: coral },
    endsUp('yum', 'stand', pic('soft-ice-cream')),
  ),
  C: pup('third pup', 255, { ...dog('freckled'), hat: 'quiff', hatColor: TUFT.color, color: lilac }),
};
export const touchNodeArr = [
  feature('hat', { x: -95, y: 248, width: 220, height: 140, ring: { x: 20, y: 22, width: 180, height: 104 } }),
  feature('hankie', { x: 160, y: 150, width: 200, height: 130 }),
];
/**
 * Keep the order of `touchNodeArr`, since the hint pairs the two lists by index.
 */
export const covers = [hisHat, herHankie];
/** Parts the parents from the line-up, and gives the pups a plain ground. */
const desk = painting('lost children desk', {}, [
  edged(block(0, -330, WINDOW.width, 280, '#6FA8CF')),
  row(5, 250, x => block(x, -310, 220, 220, '#7FB5D9', 18)),
  outlined(block(0, -66, WINDOW.width, 34, '#FFF6E3')),
]);

/** His words stand beside his hat, hers above her bow. */
const his = { x: -215, y: 225, shift: -40, width: 232 };
const hers = { x: 160, y: 275, width: 364 };
/**
 * The asides reuse the places of the opening, so a parent's next words appear where the first ones
 * stood.
 */
export const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['我们的孩子走丢了！', his],
    ['他最爱吃甜的！', hers],
  ],
  asides: [
    { speaker: mother, line: ['先看看底下！', hers] },
    { speaker: father, line: ['先看看底下！', his] },
  ],
  punchLine: ['冰淇淋？！', { x: -205, y: 275, shift: -60, width: 260 }],
  reply: ['那我们的呢？', hers],
});

/** Dogs at the lost children desk, from back to front. */
export const scene = [
  papered({ variant: 0, horizon: -330, tone: 'butter', bare: true }),
  father,
  mother,
  desk,
  ...Object.values(pups),
];
