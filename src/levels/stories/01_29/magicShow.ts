/*
 * Paints a theatre and dresses its magician, as ready nodes and pictures without any game logic.
 * Stage, curtain, table and cloth are separate paintings, so that actors can stand between them.
 * The two outfits share everything but the hat, and one slice drawing serves both as headgear and
 * as a picture for the clue. Cloth and score card start squashed or shrunk to nothing, the poses
 * from which the level's script brings them in.
 */
import { type Color, label, node, picture, shape } from '#engine';
import { dot, drawn, inked, oval, ownOutfit, plain, tailoring } from '#puppet';
import { breathing, coral, ink, paint, painting, square, sun, white } from '#scenery';

const { at, arc, block, bothSides, curve, disc, dome, edged, outlined, polygon, row, star, times } = paint;
const VELVET: Color = '#E2485A';
/**
 * One flat colour for heads, shoulders and ears, so that overlapping shapes read as a single
 * silhouette.
 */
const AUDIENCE: Color = '#3A1B33';
const PURPLE: Color = '#5B3A7A';

/**
 * The nine rays fan out from -84 to 84 degrees in steps of 21. The remainders scatter the stars
 * without chance, so the sky is the same each time: star 1 is at (-87, 59), star 2 at (176, 208).
 * Every third star is large.
 */
export const stage = painting('stage', {}, [
  block(0, -250, 1700, 1200, '#7F6BC4'),
  times(9, i => at(0, -250, polygon('#8E7BD0', 0, 0, -110, 1200, 110, 1200), 1, (i - 4) * 21)),
  times(14, i => star(((i * 263) % 700) - 350, ((i * 149) % 480) - 90, i % 3 ? 28 : 48, '#FFE9A8')),
  block(0, -950, 1700, 700, '#DDA872'),
  times(5, i => block(0, -300 - i * 55, 1700, 4, '#C8915C')),
  paint.oval(-70, -385, 600, 150, '#F3CE96'),
]);

/** The frame of the stage, in front of the curtain. */
export const proscenium = painting('proscenium', {}, [
  bothSides(edged(block(610, -400, 500, 1400, '#A8344A'), block(378, -400, 40, 1400, sun))),
  block(0, 450, 1700, 520, '#A8344A'),
  row(11, 160, x => [edged(dome(x, 452, 164, -62, '#A8344A')), curve(sun, 6, arc(x, 452, 68, 46, 190, 350))]),
  block(0, 446, 1700, 14, '#A8344A'),
  edged(block(0, -960, 1720, 430, '#5A2A48'), block(0, -545, 1720, 26, '#C8915C')),
  row(13, 130, x => dome(x, -519, 44, 24, '#FFF3B8')),
  row(17, 70, (x, i) => star(x, 560 + (i % 2) * 26, 30, '#D9687A')),
  // the audience
  row(9, 170, (x, i) => [
    disc(x, -640, 130, AUDIENCE),
    block(x, -960, 160, 280, AUDIENCE, 50),
    at(
      x,
      -585,
      bothSides(
        i % 3 ? paint.oval(42, 8, 40, i % 3 === 1 ? 44 : 90, AUDIENCE) : polygon(AUDIENCE, 10, 0, 58, 36, 58, -30),
      ),
    ),
  ]),
]);

/** It ends above the boards, so that the magician's shoes show. */
export const curtain = painting('curtain', { x: 360, y: 110, width: 720, height: 900, anchorX: 1 }, [
  at(-360, 0, [
    row(8, 90, (x, i) => outlined(block(x, -450, 92, 900, i % 2 ? VELVET : '#F05F6C', 30))),
    row(8, 90, x => [block(x - 18, -360, 10, 780, '#FFFFFF30', 5), block(x, -412, 84, 18, sun)]),
  ]),
]);

/**
 * Shared with the cloth here and with the cake and crumbs in the level, so they move along with
 * the table.
 */
export const TABLE = { x: 30, top: -215 };
/**
 * The white top reaches 6 above the node's y, so a thing set down 4 above it stands on the board
 * without a gap.
 */
export const table = painting('table', { x: TABLE.x, y: TABLE.top }, [
  outlined(
    bothSides(block(80, -160, 20, 130, sun, 8)),
    block(0, -105, 250, 105, '#3FA7A0', 14),
    block(0, -16, 270, 22, white, 10),
  ),
  row(3, 76, x => star(x, -60, 44, sun)),
]);

/**
 * Flat until it is scaled up. The stars fill three columns and three rows, with every odd one
 * pushed 16 to the right: star 4 is in the middle at (0, -10), star 5 at (121, -10).
 */
export const cloth = painting('cloth', { x: TABLE.x, y: -130, scaleY: 0 }, [
  outlined(polygon('#3D56B2', -165, 200, 0, 180, 165, 200, 185, -230, 90, -210, 0, -235, -90, -210, -185, -230)),
  times(9, i => star(((i % 3) - 1) * 105 + (i % 2) * 16, 120 - Math.floor(i / 3) * 130, 64, sun)),
]);

/**
 * Painted from the back forwards: coat, shirt, buttons, bow, and the crumbs last so that they lie
 * on the bow.
 */
const tummy = (color: Color) =>
  inked('M-62-372C-94-366-98-330-102-290C-190-210-140-112 0-112C140-112 190-210 102-290C98-330 94-366 62-372Z', color) +
  inked('M-44-372L-30-300C-120-240-84-124 0-124C84-124 120-240 30-300L44-372Z', white, 5) +
  [-250, -205, -160].map(y => dot(0, y, 7, sun, 4)).join('') +
  tailoring.bow('#E2574C') +
  [
    [-30, -326, 11],
    [24, -316, 12],
    [-8, -296, 10],
    [44, -334, 9],
    [16, -280, 8],
    [-36, -292, 8],
  ]
    .map(([x, y, radius]) => dot(x!, y!, radius!, '#F7C67C', 4))
    .join('');
/** The magician with a whole cake inside him, and its crumbs on his bow tie. */
const looks = {
  top: { name: 'stuffedMagician', color: PURPLE, draw: tummy },
  legs: '#3B3642',
  shoes: '#2A2630',
  back: 'cape',
} as const;
export const stuffed = ownOutfit('stuffedMagician', { ...looks, hat: 'top' });

/**
 * The base ends at y 12, a little below the origin, so as headgear it sits down on the head.
 */
const slice = () =>
  inked('M-72 12V-70H72V12Z', '#F7C67C') +
  plain('M-68-30H68V-10H-68Z', '#F2637E') +
  inked('M-80-62Q-78-92-40-90H40Q78-92 80-62Q78-34 52-42Q36-12 14-40Q-8-22-26-42Q-60-14-80-62Z', '#FFF8EC', 6) +
  inked('M0-84C-30-100-24-132 0-126C24-132 30-100 0-84Z', '#EE3B52', 5);
export const slicePicture = drawn('hidden slice', [-90, -140, 180, 165], slice);
/** What he wears under his hat. */
export const hatless = ownOutfit('hatless stuffedMagician', {
  ...looks,
  hat: { name: 'hidden slice', color: white, draw: slice },
});

/**
 * Same colour as the crumbs on the bow tie but larger, so the clue can be matched with what was
 * found.
 */
export const crumbsPicture = drawn('magic show crumbs', [-70, -70, 140, 140], () =>
  [
    [-26, 18, 20],
    [24, 22, 16],
    [4, -22, 18],
    [42, -16, 9],
  ]
    .map(([x, y, radius]) => dot(x!, y!, radius!, '#F7C67C', 5))
    .join(''),
);

/**
 * A smaller cake with an outline of its own. It repeats the colours of `slice` by hand, so a new
 * colour has to be set in both.
 */
export const nextCakePicture = drawn(
  'magic show next cake',
  [-85, -85, 170, 130],
  () =>
    inked('M-62 38V-30H62V38Z', '#F7C67C') +
    plain('M-59 4H59V20H-59Z', '#F2637E') +
    inked('M-72-24Q-74-52-38-52H38Q74-52 72-24Q66 0 46-8Q32 14 12-10Q-8 8-24-10Q-52 10-72-24Z', '#FFF8EC', 6) +
    inked('M0-42C-26-56-22-82 0-76C22-82 26-56 0-42Z', '#EE3B52', 5),
);

/**
 * The hat lies upside down: y runs downwards here, so the brim at -86 is on top and the crown
 * hangs below it.
 */
const hat = drawn(
  'magic show hat',
  [-80, -110, 160, 120],
  () =>
    inked('M-46-84H46L50-6Q0 8-50-6Z', '#3B3642', 6) +
    plain('M-44-72H44V-52H-44Z', coral) +
    oval(0, -86, 72, 14, '#3B3642', 6),
);
/**
 * The stick starts at the node's origin, so the card grows upwards from its foot. The plate's
 * lower edge, at 80, overlaps the stick, which ends at 110.
 */
export const scoreCard = node(
  'score card',
  { x: 46, y: 110, scale: 0, angle: -8 },
  shape('stick', { width: 14, height: 110, anchorY: 0 }, { fill: sun, line: ink, lineWidth: 4 }),
  shape(
    'plate',
    { y: 135, width: 140, height: 110 },
    { fill: white, line: ink, radius: 18 },
    label('points', '10', { color: VELVET }, { size: 84 }),
  ),
);
/**
 * Card, bird, then hat: the hat comes last to hide the stick's foot and the bird's lower end, as
 * if both rose out of it.
 */
export const dove = node(
  'dove',
  { x: 10, y: -500 },
  scoreCard,
  node('bird', { y: 80 }, breathing(1.4), picture('dove', 'dove', square(0, 44, 120))),
  picture('hat', hat, { y: 50 }),
);
