/*
 * Draws hats as SVG markup from a few shared pieces and turns them into pictures in any colour. An
 * entry of the table pairs a usual colour with a function that draws the hat in the colour it is
 * given. hatPicture takes the name of an entry or a whole Headwear from elsewhere, settles the
 * colour and asks for the picture. The origin must stay at the brim, because figure.ts anchors the
 * hat's node at that height.
 */
import type { Color, Picture } from '#engine';
import {
  darker,
  dot,
  drawn,
  inked,
  lighter,
  mirrored,
  oval,
  patterned,
  plain,
  repeated,
  star,
  stroke,
  tube,
} from './art';

/** A hat, drawn around the middle of its brim, within x ±130 and y −160…40. */
export interface Headwear {
  /** The key of its cached pictures. */
  name: string;
  /**
   * Used when hatPicture gets no colour.
   */
  color: Color;
  /**
   * Gets the colour that was settled on, which may differ from the one above. Shades should come
   * from this argument, as with darker(c), or they will not follow when a hat is recoloured.
   */
  draw: (color: Color) => string;
}

/**
 * This and the next two also serve as fixed trimmings: the star of the wizard's hat stays gold
 * whatever colour the hat has.
 */
const GOLD = '#FFCB45';
const RED = '#E2574C';
const WHITE = '#FFFFFF';
/**
 * The round cap under peaked, beanie, bandana and helmet, from about −58 down to 20. Its lower
 * edge rises to 11 in the middle, to follow the forehead.
 */
const DOME = 'M-88 20C-92-84 92-84 88 20Q0 2-88 20Z';

/**
 * Gives the draw functions the type of their argument, so that the entries need not repeat it. The
 * name is missing here, as hatPicture takes it from the key.
 */
const hat = (color: Color, draw: Headwear['draw']) => ({ color, draw });
/**
 * Reaches 70 to either side, wider than the crowns it goes on; the top hat has 60 at most. That is
 * why it is handed to patterned as a pattern and not simply added on top.
 */
const band = (color: Color) => plain('M-70-30Q0-16 70-30V6H-70Z', color);
/**
 * Half is the distance from the middle to the tip: 92 gives a brim from −92 to 92, with the lower
 * corners pulled in to 88. Add it after the crown, whose lower edge it covers.
 */
const brim = (half: number, color: Color) =>
  inked(`M${-half}-4Q0-18 ${half}-4Q${half - 4} 20 0 18Q${4 - half} 20 ${-half}-4Z`, color);
/**
 * Also used directly as the draw function of headband, so it has to work with a colour as its one
 * argument.
 */
const cuff = (color: Color) => tube('M-80 14Q0-6 80 14', 22, color, 7);
/**
 * Sets things along a curve that is highest in the middle: x = 0 gives y = −14, x = 60 gives 21.6
 * − 14 = 7.6. Later ones cover earlier ones, so curls lists its places from the outside in and has
 * the middle curls on top.
 */
const onWreath = (xs: number[], each: (x: number, y: number, i: number) => string) =>
  xs.map((x, i) => each(x, x * x * 0.006 - 14, i)).join('');

/**
 * Pieces are painted in the order in which they are joined, so what lies in front comes last. The
 * key of an entry becomes part of the key of its pictures.
 */
const hats = {
  chef: hat(
    WHITE,
    c =>
      inked('M-54-36C-104-42-100-106-56-108C-46-152 46-152 56-108C100-106 104-42 54-36Z', c) +
      stroke('M-22-60V-84M22-60V-84', darker(c)) +
      inked('M-56-46Q0-34 56-46V2Q0 16-56 2Z', c),
  ),
  top: hat(
    '#3B3642',
    c =>
      patterned(
        'M-52 0L-60-112Q0-130 60-112L52 0Z',
        c,
        band('#D8413A') + stroke('M-34-106L-30-44', lighter(c, 0.25), 8),
      ) + brim(92, c),
  ),
  bowler: hat('#4A4757', c => patterned('M-58 0C-66-96 66-96 58 0Z', c, band(darker(c, 0.4))) + brim(82, c)),
  straw: hat(
    '#F3D27A',
    c =>
      inked('M-122 0Q0-40 122 0Q118 24 0 26Q-118 24-122 0Z', c) +
      patterned('M-56 0C-58-78 58-78 56 0Z', c, band('#E4614E')),
  ),
  detective: hat(
    '#9A6B43',
    c => patterned('M-58 0C-66-50-58-92-34-88Q0-72 34-88C58-92 66-50 58 0Z', c, band(darker(c, 0.4))) + brim(100, c),
  ),
  cowboy: hat(
    '#C98D5A',
    c =>
      patterned('M-54 0L-44-84Q0-62 44-84L54 0Z', c, band(darker(c, 0.4))) +
      inked('M-122-36Q-80 0 0-6Q80 0 122-36Q116 24 0 22Q-116 24-122-36Z', c),
  ),
  cap: hat(
    '#34558B',
    c =>
      inked('M-60-8C-96-62-50-88 0-88C50-88 96-62 60-8Z', c) +
      inked('M-60-26Q0-14 60-26V0Q0 12-60 0Z', darker(c, 0.22)) +
      inked('M-58 0Q0 12 58 0Q62 24 0 28Q-62 24-58 0Z', '#2A2630') +
      inked('M0-70L16-62V-46Q12-34 0-28Q-12-34-16-46V-62Z', GOLD, 5),
  ),
  flat: hat('#8A6FA8', c => inked('M-70 4C-92-54 30-86 72-36Q84-22 104-6Q96 12 70 6Q0-6-70 4Z', c)),
  peaked: hat(
    RED,
    c => inked(DOME, c) + inked('M10 10Q70-14 124 14Q110 36 10 10Z', darker(c)) + star(-6, -24, 18, WHITE),
  ),
  beanie: hat('#5BBFB5', c => dot(0, -70, 22, WHITE, 7) + inked(DOME, c) + cuff(lighter(c))),
  nightcap: hat(
    '#9FC4F0',
    c => inked('M-80 10C-70-110 90-130 108-30L76-40L80 10Z', c) + dot(106, -22, 17, WHITE, 7) + cuff(WHITE),
  ),
  beret: hat(
    RED,
    c => tube('M0-50L6-68', 6, c, 6) + inked('M-66 8C-130-30-30-66 30-52C100-40 100-4 62 8Q0-6-66 8Z', c),
  ),
  bandana: hat(
    RED,
    c =>
      inked('M-84 8L-124-12L-116 32Z', c, 7) +
      patterned(
        DOME,
        c,
        repeated(5, i => dot(i * 32 - 64, i % 2 ? -32 : -8, 7, WHITE)),
      ),
  ),
  headband: hat(RED, cuff),
  hardHat: hat(
    GOLD,
    c =>
      inked('M-78 8C-82-92 82-92 78 8Z', c) +
      inked('M-14-70H14V0H-14Z', lighter(c, 0.4), 6) +
      tube('M-92 12H92', 10, c, 7),
  ),
  helmet: hat(
    '#C3CCD9',
    c => inked('M0-56C-10-120 60-130 76-84Q36-96 16-50Z', RED, 7) + inked(DOME, c) + cuff(darker(c)),
  ),
  crown: hat(
    GOLD,
    c =>
      inked('M-58 6L-72-72L-32-38L0-88L32-38L72-72L58 6Q0 18-58 6Z', c) +
      dot(0, -16, 11, RED, 4) +
      mirrored(dot(36, -12, 7, '#5FA8D8', 4)),
  ),
  tiara: hat(
    GOLD,
    c => inked('M-56 6L-44-26L-22-12L0-50L22-12L44-26L56 6Q0-8-56 6Z', c, 6) + dot(0, -18, 8, '#FF7FA8', 3),
  ),
  party: hat(
    '#B79BE0',
    c =>
      patterned('M-46 4L0-118L46 4Q0 18-46 4Z', c, stroke('M-50-10L50-40M-50-52L50-82', WHITE, 13)) +
      dot(0, -122, 15, GOLD, 6),
  ),
  wizard: hat('#7A5CC4', c => inked('M-58 0Q-30-90 30-150Q34-70 58 0Z', c) + star(4, -52, 20, GOLD) + brim(108, c)),
  pirate: hat(
    '#3B3642',
    c =>
      inked('M-116 10Q-90-30-64-40Q0-124 64-40Q90-30 116 10Q0-8-116 10Z', c) +
      stroke('M-20-52L20-20M20-52L-20-20', WHITE, 10),
  ),
  sailor: hat(
    WHITE,
    c =>
      inked('M-52-20C-46-72 46-72 52-20Z', c) +
      patterned('M-62 8L-76-34Q0-20 76-34L62 8Q0 16-62 8Z', c, stroke('M-80-8Q0 4 80-8', '#34558B', 9)),
  ),
  nurse: hat(
    WHITE,
    c => inked('M-52 6L-66-52Q0-72 66-52L52 6Q0-4-52 6Z', c) + stroke('M0-46V-18M-14-32H14', '#3FAF6B', 10),
  ),
  graduate: hat(
    '#3B3642',
    c =>
      inked('M-54-36H54V6Q0 18-54 6Z', c) + inked('M-108-44L0-76L108-44L0-14Z', c) + stroke('M0-46L84-34V4', GOLD, 7),
  ),
  headphones: hat(RED, c => tube('M-104 16C-96-62 96-62 104 16', 12, c, 6) + mirrored(oval(104, 10, 18, 26, c, 7))),
  hairBow: hat('#FF7FA8', c => inked('M44-8L4-40V18ZM44-8L88-34L82 24Z', c, 7) + dot(44, -8, 13, c, 6)),
  hairBun: hat('#E4E1EA', c => dot(0, -56, 32, c, 8) + inked('M-90 30C-90-60 90-60 90 30Q30 26 0-4Q-30 26-90 30Z', c)),
  curls: hat('#F07A3C', c => onWreath([-84, 84, -56, 56, -20, 20], (x, y) => dot(x, y - 12, 32, c, 7))),
  quiff: hat('#5B3C28', c => inked('M-78 20C-96-50-10-84 84-70Q64-56 72-40Q92-14 78 20Q40-14-10 0Q-50 4-78 20Z', c)),
  flowers: hat(
    '#FFB3C4',
    c =>
      stroke('M-66 4Q0-26 66 4', '#7DBB57', 12) +
      onWreath([-60, -30, 0, 30, 60], (x, y, i) => dot(x, y, 17, i % 2 ? c : WHITE, 5) + dot(x, y, 6, GOLD)),
  ),
  veil: hat(
    '#FFF1F5',
    c => stroke('M-70 6Q0-24 70 6', WHITE, 16) + onWreath([-56, -28, 0, 28, 56], (x, y) => dot(x, y, 14, c, 5)),
  ),
  dollop: hat(
    '#FFFBF0',
    c =>
      inked('M-60 8Q-80-24-44-32Q-52-62-16-64Q4-74 4-96Q40-76 34-56Q56-48 48-28Q80-20 60 8Q0 22-60 8Z', c, 7) +
      stroke('M-44-32Q0-20 30-30M-16-62Q6-52 22-56', darker(c), 5),
  ),
};
export type Hat = keyof typeof hats;
export const hatNames = Object.keys(hats) as Hat[];

/**
 * The colour is part of the picture's key, since one hat may be worn in several: cap without a
 * colour asks for "puppet hat cap #34558B", and another colour gets a picture of its own. A
 * Headwear from elsewhere needs a name that no entry of the table has, or the two would share a
 * key whenever their colours agree. The box matches the limits given for Headwear; its lowest 40
 * of 200 units are the 0.2 at which figure.ts anchors the hat.
 */
export function hatPicture(which: Hat | Headwear, color?: Color): Picture {
  const own = typeof which === 'string' ? { name: which, ...hats[which] } : which;
  const shade = color ?? own.color;
  return drawn(`puppet hat ${own.name} ${shade}`, [-130, -160, 260, 200], () => own.draw(shade));
}
