/*
 * Draws the heads of the animals as SVG markup and holds the measurements needed to place a face,
 * hat, tail and neck. The constants and helpers at the top build shared parts such as ears, skulls
 * and noses; each `draw` joins them into one string, in which later parts cover earlier ones.
 * `drawings` lists what is special about each animal, and `animals` fills in the name and the
 * usual measurements. Sizes are in grid units, so outlines need an explicit width instead of the
 * default from the art helpers.
 */
import type { Color } from '#engine';
import { ink } from '../scenery/palette';
import { darker, dot, inked, lighter, mirrored, oval, patterned, plain, repeated, stroke, tube } from './art';
import { type Tail, tails } from './tails';

/** A kind of animal. Heads are drawn on a grid of 32: x from −16 to 16, y down to the chin at 30. */
export interface Animal {
  /** The key of its cached pictures. */
  name: string;
  /**
   * The usual colour. `draw` takes its colour as an argument and doesn't read this field, so one
   * drawing can serve several colours.
   */
  fur: Color;
  /** The head without eyes and mouth, which belong to the mood. */
  draw: (fur: Color) => string;
  /**
   * Left out for animals drawn without one, such as the frog and the owl.
   */
  tail?: Tail;
  /** Grid y of the eyes, of the upper lip, and of a hat's brim. */
  eyes: number;
  mouth: number;
  crown: number;
  /** Length of a long neck, in px. */
  neck?: number;
}

/** Outline width in grid units. */
const LINE = 0.9;
const WHITE = '#FFFDF8';
const PINK = '#FFB3BA';
const BEAK = '#FFA62B';
const HORN = '#FFE9B8';

/**
 * The four skull outlines are symmetric about x = 0 and end at the chin, y 30. ROUND starts at y
 * 6, WIDE starts lower at 8, LONG is only 10.5 wide to each side, and CHEEKY has corners at 14.5.
 */
const ROUND = 'M0 6C8 6 13 11.5 13 19C13 26.5 7.5 30 0 30C-7.5 30-13 26.5-13 19C-13 11.5-8 6 0 6Z';
const WIDE = 'M0 8C8 8 13 12.5 13 20C13 27 8 30 0 30C-8 30-13 27-13 20C-13 12.5-8 8 0 8Z';
const LONG = 'M0 6C7 6 10.5 10 10.5 17C10.5 25 8 30 0 30C-8 30-10.5 25-10.5 17C-10.5 10-7 6 0 6Z';
const CHEEKY = 'M0 7C7 7 11.5 11 12 17L14.5 21.5Q10 30 0 30Q-10 30-14.5 21.5L-12 17C-11.5 11-7 7 0 7Z';

/**
 * Passes the grid's line width, since the default edge of 8 would cover a quarter of the 32 units.
 */
const shape = (d: string, fill: string) => inked(d, fill, LINE);
/**
 * Markings are clipped to the outline, so they may run past it. The clip path has a fixed id, so a
 * head may use this only once.
 */
const skull = (fur: Color, markings = '', d = ROUND) => patterned(d, fur, markings, LINE);
/**
 * Draws the right ear and mirrors it. Call it before `skull`, which then covers the inner part of
 * the ear. The inside has 0.55 of the radius: 2.2 for an ear of 4.
 */
const roundEars = (x: number, y: number, radius: number, fur: string, inside: string) =>
  mirrored(dot(x, y, radius, fur, LINE) + dot(x, y, radius * 0.55, inside));
const pointedEars = (fur: string, inside: string) =>
  mirrored(shape('M3 9Q7 3 11 2Q13 7 11.8 16Z', fur) + plain('M6.3 8.6Q8 6 10.2 4.8Q11 8 10.5 11.5Z', inside));
const sideEars = (fur: string) =>
  mirrored(shape('M9 11Q14 8.5 16 11.5Q14.5 16 9 15Z', fur) + oval(13, 12.4, 1.5, 0.9, PINK));
const muzzle = (color: string) => oval(0, 24.3, 6.4, 5, color);
/**
 * The triangle is filled without an edge, then stroked in its own colour to round the corners. The
 * edge of `inked` would always be ink, which is wrong for a pink nose.
 */
const nose = (color: string = ink, y = 20.6) =>
  inked(`M-1.4 ${y}H1.4L0 ${y + 1.4}Z`, color, 0) + stroke(`M-1.2 ${y}H1.2L0 ${y + 1.2}Z`, color, 1.1);
const whiskers = mirrored(stroke('M9 21.5L14.5 20.5M9 23.8L14.2 25', ink, 0.55));
/**
 * The last two digits of the colour are its opacity, about half, so the fur shows through.
 */
const cheeks = mirrored(oval(8.5, 22, 2, 1.3, '#FF8F8F88'));
/**
 * `apart` is measured from the middle, so the nostrils are twice that far from each other: 5 units
 * by default.
 */
const nostrils = (y: number, apart = 2.5) => mirrored(oval(apart, y, 0.6, 0.8, ink));
/**
 * The tip ends at y 23.2, so birds with this beak set `mouth` to 24.3 or lower down.
 */
const beak = inked('M-2.6 20.3Q0 18.3 2.6 20.3L0 23.2Z', BEAK, 0.6);
/**
 * Centred on the default eye height of 17.5; an animal that uses these should keep that height.
 */
const eyeWhites = mirrored(oval(4.6, 17.5, 2.5, 2.7, WHITE));
/** A ring of overlapping circles with one outline: wool, or a mane. */
const fluff = (y: number, rx: number, ry: number, radius: number, color: string, count = 12) => {
  // One full ring of circles; `more` widens each of them for the outline pass.
  const ring = (more: number, fill: string) =>
    repeated(count, i => {
      // Starts at the top and goes clockwise, as y runs down.
      const turn = (2 * Math.PI * i) / count;
      return dot(rx * Math.sin(turn), y - ry * Math.cos(turn), radius + more, fill);
    });
  // The whole dark ring comes first and the coloured one covers it except for a rim of LINE around
  // the outside. Outlining circle by circle would leave lines where they overlap. The oval fills
  // the hole in the middle.
  return ring(LINE, ink) + ring(0, color) + oval(0, y, rx, ry, color);
};

/** The elephant's ears and skull, for a level that draws a trunk of its own. */
export const trunklessHead = (fur: Color) =>
  mirrored(oval(10.8, 14.5, 5.4, 8.5, fur, LINE) + oval(11.5, 14.5, 3.2, 6, PINK)) + skull(fur, '', LONG);

/**
 * Only the colour and the drawing are required; `animals` supplies the other required fields.
 */
type Drawing = Pick<Animal, 'fur' | 'draw'> & Partial<Animal>;

const drawings = {
  cat: {
    fur: '#FFB02E',
    tail: tails.long,
    eyes: 18,
    crown: 9.5,
    draw: fur =>
      pointedEars(fur, '#FF8687') +
      skull(fur, stroke('M0 8V11.5M-2.8 8V10.6M2.8 8V10.6', darker(fur), 1.2), WIDE) +
      nose('#F0587A', 21) +
      whiskers,
  },
  dog: {
    fur: '#F3C07B',
    tail: tails.short,
    // The hanging ears come after the skull because they lie over its sides. Standing ears are
    // drawn before it.
    draw: fur =>
      skull(fur, muzzle(lighter(fur, 0.75)) + oval(0, 12, 1.8, 9, lighter(fur, 0.75))) +
      mirrored(shape('M6.5 6.8C12 5 16 11 15.5 18C15 22 11 22 10.3 18C10 14 9 10 6.5 6.8Z', darker(fur, 0.35))) +
      oval(0, 21, 2.2, 1.5, ink),
  },
  fox: {
    fur: '#FF822D',
    tail: tails.bushy,
    // The white half starts at x -0.1, a little past the middle, so that it overlaps its mirror
    // image and no seam shows.
    draw: fur =>
      pointedEars(fur, '#5B3C28') +
      skull(fur, mirrored(plain('M-.1 22Q6 22 15 18V31H-.1Z', '#FFF1D6')), CHEEKY) +
      nose(),
  },
  wolf: {
    fur: '#9FAABD',
    tail: tails.bushy,
    draw: fur =>
      pointedEars(fur, WHITE) +
      skull(fur, mirrored(oval(6, 24, 9, 8.5, lighter(fur, 0.8))) + plain('M-3 7H3L0 14Z', darker(fur)), CHEEKY) +
      oval(0, 21, 2, 1.4, ink),
  },
  bear: {
    fur: '#B57A5C',
    tail: tails.stub,
    crown: 7.5,
    draw: fur =>
      roundEars(9.5, 7.5, 4, fur, lighter(fur, 0.4)) + skull(fur, muzzle(lighter(fur))) + oval(0, 21, 2.1, 1.4, ink),
  },
  panda: {
    fur: WHITE,
    tail: tails.stub,
    draw: fur =>
      roundEars(9.5, 7.5, 4, '#4A4757', '#4A4757') +
      skull(fur, mirrored(oval(5.3, 18, 3.9, 4.2, '#77738A')) + eyeWhites) +
      nose(ink, 21.2),
  },
  koala: {
    fur: '#B4B9C4',
    tail: tails.stub,
    mouth: 24.5,
    draw: fur =>
      roundEars(10.7, 10, 5.3, fur, '#FBE3E6') + skull(fur, cheeks, WIDE) + oval(0, 20.3, 1.9, 2.7, '#4A4757'),
  },
  rabbit: {
    fur: '#DDD5E5',
    tail: tails.puff,
    eyes: 19,
    mouth: 24.3,
    crown: 11.5,
    draw: fur =>
      mirrored(shape('M2 12C1 4 3-.3 6-.3C9.5-.3 10 5 8 13Z', fur) + oval(5.5, 6, 1.4, 4, PINK)) +
      skull(fur, cheeks, 'M0 10C7.5 10 12 15 12 21.5C12 27.5 7 30 0 30C-7 30-12 27.5-12 21.5C-12 15-7.5 10 0 10Z') +
      nose('#F0587A', 21.6),
  },
  pig: {
    fur: '#FFA3A3',
    tail: tails.curly,
    eyes: 16,
    mouth: 24.6,
    crown: 7.5,
    draw: fur =>
      mirrored(shape('M4 7Q9 2 13.5 4Q14.5 9 11.5 14Z', darker(fur, 0.08))) +
      skull(fur) +
      oval(0, 20.8, 3.8, 2.5, darker(fur, 0.08), 0.6) +
      nostrils(20.8, 1.3),
  },
  raccoon: {
    fur: '#ABABB0',
    tail: tails.ringed,
    draw: fur =>
      pointedEars(fur, '#5C5A68') +
      skull(fur, mirrored(oval(6, 18.3, 6.3, 4, '#77738A')) + eyeWhites + oval(0, 25.5, 6, 5.3, WHITE), CHEEKY) +
      nose(ink, 21),
  },
  mouse: {
    fur: '#C9C2CE',
    tail: tails.thin,
    eyes: 18,
    crown: 9.5,
    draw: fur => roundEars(10, 7.5, 6, fur, PINK) + skull(fur, '', WIDE) + dot(0, 21.4, 1.3, '#F0587A') + whiskers,
  },
  hamster: {
    fur: '#F2B063',
    tail: tails.stub,
    draw: fur =>
      roundEars(8.5, 7, 3, fur, PINK) +
      skull(fur, mirrored(oval(6, 26, 8, 6, WHITE)) + oval(0, 16, 1.8, 11, WHITE) + cheeks) +
      nose('#F0587A'),
  },
  squirrel: {
    fur: '#D9814A',
    tail: tails.bushy,
    draw: fur =>
      mirrored(shape('M4 8Q5 3 9 .5Q12 5 10.5 12Z', fur)) +
      skull(fur, mirrored(oval(4.5, 25, 6.5, 5, '#FFE9CC')) + oval(0, 9, 1.5, 5, darker(fur, 0.25))) +
      nose(),
  },
  tiger: {
    fur: '#FF9A3C',
    tail: tails.ringed,
    // The side stripes start at x 14, outside the skull's 13, and the clip ends them exactly at
    // its edge.
    draw: fur =>
      roundEars(9.5, 7.8, 3.6, fur, WHITE) +
      skull(
        fur,
        muzzle(WHITE) +
          mirrored(plain('M14 15L8.8 17.3L14 18ZM14 20.5L8.5 22L13 23.8Z', ink)) +
          stroke('M-3 9H3M-2 11.5H2M0 6V12', ink, 1),
      ) +
      nose('#F0587A'),
  },
  lion: {
    fur: '#FFCF5C',
    tail: tails.tufted,
    crown: 6.5,
    // From back to front: mane, ears, face. The skull is smaller than ROUND, which leaves more of
    // the mane visible.
    draw: fur =>
      fluff(17, 11.8, 11, 3.8, '#C9722F') +
      roundEars(8, 9, 2.6, fur, darker(fur)) +
      skull(fur, muzzle(lighter(fur)), 'M0 8C7 8 11 12 11 19C11 26 6 29.5 0 29.5C-6 29.5-11 26-11 19C-11 12-7 8 0 8Z') +
      nose(),
  },
  monkey: {
    fur: '#A9764A',
    tail: tails.long,
    draw: fur =>
      roundEars(12.8, 18, 3.3, fur, '#FFD9B0') +
      skull(fur, mirrored(dot(4.3, 16.5, 5.2, '#FFD9B0')) + oval(0, 23.8, 8.5, 5.6, '#FFD9B0')) +
      nostrils(21.2, 0.9),
  },
  sloth: {
    fur: '#B89A78',
    draw: fur =>
      skull(fur, oval(0, 20, 10.8, 8.8, '#F7E9D0') + mirrored(stroke('M4.6 17.5L10 20', '#C4A07A', 4.6))) +
      oval(0, 21, 1.9, 1.3, ink),
  },
  otter: {
    fur: '#A8795A',
    tail: tails.short,
    eyes: 17,
    crown: 9.5,
    draw: fur =>
      roundEars(11.3, 12, 2.4, fur, darker(fur)) +
      skull(fur, oval(0, 27, 12, 7.5, '#F7E9D0'), WIDE) +
      nose() +
      whiskers,
  },
  hedgehog: {
    fur: '#F7DDB5',
    eyes: 18,
    crown: 7,
    // The spines zigzag over 17 points from about -99 to 99 degrees: even ones are tips at 16.3,
    // odd ones notches at 12.5. Point 8 is the middle tip, at x 0 and y 18 - 16.3 = 1.7. The face
    // then covers the flat lower part.
    draw: fur =>
      shape(
        `M-12 27${repeated(17, i => {
          const turn = ((i - 8) * Math.PI) / 14.5;
          const reach = i % 2 ? 12.5 : 16.3;
          return `L${reach * Math.sin(turn)} ${18 - reach * Math.cos(turn)}`;
        })}L12 27Z`,
        '#8A6248',
      ) +
      skull(
        fur,
        cheeks + plain('M-6 7H6L0 13.5Z', '#8A6248'),
        'M0 9C7 9 11.5 13 11.5 20C11.5 27 7 30 0 30C-7 30-11.5 27-11.5 20C-11.5 13-7 9 0 9Z',
      ) +
      dot(0, 21.3, 1.4, ink),
  },
  cow: {
    fur: WHITE,
    tail: tails.tufted,
    eyes: 16,
    mouth: 24.5,
    // The patches aren't mirrored, so the two sides differ. The pink muzzle follows the skull
    // instead of being a marking, which lets it keep its own outline and stick out at the sides.
    draw: fur =>
      mirrored(shape('M4 7Q7 5 7 1.8Q11 4 8.5 10Z', HORN)) +
      sideEars(fur) +
      skull(fur, oval(-7, 10, 6, 5, '#A98467') + oval(11, 17, 3, 3, '#A98467'), LONG) +
      oval(0, 25, 9.5, 5, PINK, LINE) +
      nostrils(22.6, 3.5),
  },
  horse: {
    fur: '#C98D5A',
    tail: tails.tufted,
    eyes: 16,
    mouth: 24.8,
    draw: fur =>
      mirrored(shape('M4 8Q5.5 2.5 9 1.2Q11 6 9 12Z', fur)) +
      skull(fur, oval(0, 26, 10, 6, lighter(fur)) + oval(0, 15, 1.4, 7, WHITE), LONG) +
      shape('M-5 7.5Q-3 1.5 3 3.5Q6 6 3.5 11Q2 9 0 11.5Q-2 8.5-5 7.5Z', '#6B4630') +
      nostrils(22.6, 3),
  },
  deer: {
    fur: '#DDA066',
    tail: tails.puff,
    // All branches of an antler are in one path, so the ink of one branch doesn't cut across the
    // colour of another.
    draw: fur =>
      mirrored(tube('M4 8Q5 4 9 1M6 4.2L4.3 1.2M7 3.5L11 4.5', 1.2, HORN, 0.7)) +
      sideEars(fur) +
      skull(fur, muzzle(WHITE) + mirrored(dot(2.5, 10, 0.8, WHITE)) + dot(0, 12, 0.8, WHITE), LONG) +
      nose(),
  },
  giraffe: {
    fur: '#FFD166',
    tail: tails.tufted,
    eyes: 16,
    mouth: 24.6,
    neck: 110,
    draw: fur =>
      mirrored(tube('M3.5 7L4.3 3', 1.4, fur, 0.8) + dot(4.4, 2.3, 1.7, '#B5733C', 0.8)) +
      sideEars(fur) +
      skull(
        fur,
        oval(0, 26, 10, 6, lighter(fur)) + dot(0, 9.5, 2, '#DD9443') + mirrored(dot(9.5, 18, 2, '#DD9443')),
        LONG,
      ) +
      nostrils(22.4),
  },
  sheep: {
    fur: '#F0D2B0',
    tail: tails.puff,
    eyes: 18,
    crown: 6,
    // The first ring is the wool behind the head; the second, flat one lies on the forehead and
    // must come after the skull.
    draw: fur =>
      fluff(15.5, 10, 9, 3.6, WHITE) +
      sideEars(fur) +
      skull(fur, '', LONG) +
      fluff(7.5, 5.5, 1.6, 2.7, WHITE, 8) +
      nose(ink, 21),
  },
  alpaca: {
    fur: '#FFF6E8',
    tail: tails.stub,
    crown: 5,
    neck: 84,
    draw: fur =>
      mirrored(shape('M4.5 7.5Q8 1.5 11.5 2.3Q12 6 8.5 10Z', '#F3DDBE')) +
      fluff(16.5, 7.5, 9.8, 3.2, fur) +
      oval(0, 21, 7.8, 8.3, '#F3DDBE') +
      nose('#7A4F3C'),
  },
  hippo: {
    fur: '#B7A6D6',
    tail: tails.stub,
    eyes: 14.5,
    mouth: 24,
    draw: fur =>
      roundEars(8, 6.5, 2.6, fur, PINK) +
      skull(fur, '', LONG) +
      oval(0, 24, 13, 6, lighter(fur, 0.35), LINE) +
      nostrils(21, 4.5),
  },
  elephant: {
    fur: '#B9C3D6',
    tail: tails.tufted,
    eyes: 16,
    mouth: 25,
    // The last oval has no outline and hides the upper end of the trunk, so that it seems to grow
    // out of the face.
    draw: fur =>
      trunklessHead(fur) + tube('M0 19.5Q0 23 4 22.5Q8.5 22 9.5 19.5', 2.8, fur, 0.7) + oval(0, 18.8, 2.4, 1.8, fur),
  },
  frog: {
    fur: '#8FD14F',
    eyes: 11.5,
    mouth: 21,
    crown: 7,
    // The eye bulges are drawn twice: outlined behind the skull, then slightly smaller and without
    // an edge in front. The second pass removes the skull's outline where it would cross them.
    draw: fur =>
      mirrored(dot(5.3, 11, 5, fur, LINE)) +
      skull(
        fur,
        oval(0, 29, 13, 6, lighter(fur)) + cheeks,
        'M0 12C9 12 14 15.5 14 21C14 27 8 30 0 30C-8 30-14 27-14 21C-14 15.5-9 12 0 12Z',
      ) +
      mirrored(dot(5.3, 11, 4.5, fur) + dot(4.8, 11.3, 3.2, WHITE)) +
      nostrils(18, 1.2),
  },
  tortoise: {
    fur: '#9CCB5A',
    eyes: 16.5,
    crown: 7,
    draw: fur =>
      skull(fur, oval(0, 26, 9.5, 6, lighter(fur, 0.3)) + mirrored(oval(3.3, 9, 1.6, 1.2, darker(fur))) + cheeks) +
      nostrils(21.2, 1.4),
  },
  crocodile: {
    fur: '#63B870',
    eyes: 13.5,
    mouth: 23.6,
    crown: 7.5,
    // The flat bottom of the head at y 22 disappears behind the snout, which is drawn next. The
    // teeth hang from y 24.5, just below the mouth.
    draw: fur =>
      shape('M-10.5 22V12C-10.5 5 -2 5 0 8.5C2 5 10.5 5 10.5 12V22Z', fur) +
      oval(0, 23.8, 13.5, 6.2, lighter(fur, 0.3), LINE) +
      mirrored(inked('M6 24.5H11L9.8 27L8.5 24.5L7.3 27Z', WHITE, 0.5)) +
      nostrils(20.4, 3),
  },
  penguin: {
    fur: '#56507F',
    mouth: 24.3,
    draw: fur => skull(fur, mirrored(oval(4.6, 18.5, 5.8, 7.5, WHITE)) + oval(0, 24.5, 9, 5, WHITE) + cheeks) + beak,
  },
  duck: {
    fur: '#FFF3C4',
    eyes: 16,
    mouth: 23,
    // The bill spans y 19 to 28.5, so a mouth at 23 is drawn on it, level with its corners.
    draw: fur =>
      shape('M-1 7Q-4 3-1.5 2Q0 3 .5 5Q2 2 4 3.5Q3.5 6 2 7Z', fur) +
      skull(fur) +
      inked('M-7.5 23Q-4 22 0 19Q4 22 7.5 23Q8.5 28.5 0 28.5Q-8.5 28.5-7.5 23Z', BEAK, 0.7),
  },
  hen: {
    fur: WHITE,
    mouth: 24.3,
    draw: fur => fluff(5, 3, 1.2, 2.2, '#E2574C', 5) + skull(fur, cheeks) + beak,
  },
  chick: {
    fur: '#FFDF4D',
    mouth: 24.3,
    draw: fur => stroke('M0 6V2.5M0 6L-2.5 3.5M0 6L2.5 3.5', ink, LINE) + skull(fur, cheeks) + beak,
  },
  owl: {
    fur: '#A9825B',
    mouth: 24.5,
    draw: fur =>
      mirrored(shape('M4 7L12.5 3.5L12 14Z', darker(fur))) +
      skull(fur, oval(0, 27, 8, 5, lighter(fur, 0.4)) + mirrored(dot(5, 17.3, 5.4, '#FFF1D6'))) +
      beak,
  },
} satisfies Record<string, Drawing>;
export type AnimalName = keyof typeof drawings;

/**
 * `own` is spread last and so wins over the defaults: the cat gets eyes at 18 and a crown at 9.5
 * but keeps the mouth at 23.6. `Object.fromEntries` loses the literal keys, hence the cast.
 */
export const animals = Object.fromEntries(
  Object.entries<Drawing>(drawings).map(([name, own]) => [name, { name, eyes: 17.5, mouth: 23.6, crown: 8, ...own }]),
) as Record<AnimalName, Animal>;

/** An elephant that sprays water. */
export const sprayer: Animal = {
  ...animals.elephant,
  name: 'sprayer',
  // Only the trunk differs, rising beside the head to y 5. The separate name matters, because
  // pictures are cached by name and the plain elephant's would be reused.
  draw: fur => trunklessHead(fur) + tube('M0 20C1 25.5 8.5 25.5 10 19C11.2 13.5 9.5 8 12.6 5', 3.4, fur, 0.8),
};
