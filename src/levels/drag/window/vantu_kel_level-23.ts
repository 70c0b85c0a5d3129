/*
 * Completes a painting on a billboard by dragging two windows, a teapot and a sunflower, to their
 * places. Each piece is described once with its drawing, its home and its window, and `Silhouette`
 * runs the play with the fields made from those pieces. The rest is scenery, plus the last strokes
 * and the giraffe, who are kept back for the end.
 */
import { type Color, node, part, pic, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  FloatEffect,
  glow,
  ink,
  leaf,
  openSky,
  paint,
  painting,
  square,
  sun,
  white,
} from '#scenery';
import { nudgeArrow, pencilled, Silhouette, silhouetteFields, silhouettePiece } from '#silhouette';
import { drag, type Exceptions } from '#solving';

const { arc, at, block, curve, disc, dome, edged, inked, line, outlined, oval, polygon, row, times } = paint;

/**
 * Shared by the teapot and its pencil sketch, so that both lean by the same angle.
 */
const POURING = -24;
/**
 * The handle is drawn twice, 28 px in ink and then 16 px in coral, which leaves an ink outline of
 * 6 px on both sides. The ink has to come first.
 */
const teapot = at(
  0,
  0,
  [
    curve(ink, 28, arc(-78, 4, 42, 40, 70, 290)),
    curve(coral, 16, arc(-78, 4, 42, 40, 70, 290)),
    inked(
      edged(
        polygon(coral, 60, -40, 108, -14, 136, 44, 112, 44, 92, 12, 62, 8),
        disc(0, 86, 26, sun),
        dome(0, 52, 92, 28, white),
        oval(0, -6, 176, 134, coral),
      ),
    ),
    [-46, 0, 46].map((x, i) => disc(x, i % 2 ? -24 : 0, 26, white)),
  ],
  1,
  POURING,
);

/**
 * The stem gets its outline as the teapot's handle does: 20 px of ink under 9 px of green. The
 * twelve petals stand 30 degrees apart and so close the circle.
 */
const sunflower = [
  line(ink, 20, 0, -40, 0, 60),
  line(leaf, 9, 0, -40, 0, 60),
  inked(
    edged(
      at(34, -4, oval(0, 0, 62, 28, leaf), 1, 30),
      times(12, i => at(0, 90, oval(0, 54, 30, 52, sun), 1, i * 30)),
      disc(0, 90, 74, '#9A6238'),
      block(0, -70, 48, 44, blue, 8),
      oval(0, -112, 108, 112, blue),
    ),
  ),
  line(white, 9, -36, -108, -18, -120, 0, -108, 18, -120, 36, -108),
];

/**
 * The homes of the two pieces. The pencil sketch and the solution read them too, so a piece moved
 * here takes its hint along.
 */
const POT = { x: -160, y: 205 };
const VASE = { x: 185, y: 165 };
/**
 * The teapot's window is active from the start and the sunflower's is not, which is the order the
 * solution follows.
 */
const pieces = [
  silhouettePiece('teapot', teapot, POT, { x: 60, y: -340, width: 260, height: 200, active: true }),
  silhouettePiece('sunflower', sunflower, VASE, { x: 110, y: -310, width: 180, height: 340, active: false }),
];

/**
 * The ellipses repeat the main shapes of the drawings: radii of 88 and 67 for the teapot's 176 by
 * 134 body, and 37 for the sunflower's 74 px heart, 90 px above its origin.
 */
const underdrawing = painting('underdrawing', {}, [
  at(POT.x, POT.y, pencilled(arc(0, -6, 88, 67, 0, 360)), 1, POURING),
  at(VASE.x, VASE.y, pencilled(arc(0, 90, 37, 37, 0, 360))),
]);

/**
 * Spans x from -320 to 320 and y from -100 to 400. The billboard's panel leaves a rim of 18 px
 * around it, so the two have to be changed together.
 */
const CANVAS = { x: 0, y: 150, width: 640, height: 500 };
const endNode = node(
  'last strokes',
  { opacity: 0, active: false },
  picture('steam', 'steam', square(45, 110, 80), part(FloatEffect)),
  picture('heart', 'red-heart', square(90, 345, 50), beckoning(0.2, 0.6)),
);
const STEEL = '#8D99A8';
const PLANK = -480;
const rooftops = painting(
  'rooftops',
  { y: -900 },
  row(9, 150, (x, i) => {
    // Four heights and three colours repeat together only after twelve houses, so no two of these
    // nine are alike.
    const [height, wall] = [
      paint.cycle([520, 400, 600, 450], i),
      paint.cycle(['#F3C3B4', '#E9B7C6', '#F6D4B4'] as const, i),
    ];
    // Four floors, 84 px apart, fit even the lowest house: with a height of 400 its bottom windows
    // start at 400 - 70 - 252 = 78.
    return [
      block(x, 0, 140, height, wall),
      paint.peak(x, height, 156, 60, '#DDA0A8'),
      times(4, floor => row(2, 56, across => block(x + across, height - 70 - floor * 84, 30, 44, '#FFF0D0', 5))),
    ];
  }),
);
const billboard = painting('billboard', {}, [
  row(2, 440, x => edged(block(x, -900, 30, 820, '#B9B4CC'))),
  outlined(block(0, -118, 676, 536, '#4F79B5', 14)),
]);
const paintPot = (color: Color) => [
  outlined(block(0, 0, 56, 56, '#DDE3EA', 6), oval(0, 56, 56, 18, color)),
  line(color, 9, 12, 50, 12, 26),
];
/**
 * The plank's upper edge is at 0 in this drawing, so a figure placed at y = `PLANK` stands right
 * on it.
 */
const cradle = painting('cradle', { y: PLANK }, [
  row(2, 704, x => line(STEEL, 6, x, 0, x, 1400)),
  outlined(block(0, -26, 730, 26, '#E7B57C', 8)),
  [at(-140, 0, paintPot(coral)), at(300, 0, paintPot(sun))],
]);
/**
 * Waits far below and rises 888 px at the end, from y = -1700 to -812.
 */
const passerBy = friend(
  'passer-by',
  {
    animal: 'giraffe',
    wears: 'shirtAndTie',
    feels: 'love',
    holds: pic('cutlery'),
    hands: 'raise',
    looks: 'left',
    shadow: false,
  },
  { x: 150, y: -1700, size: 560 },
  movesAtEnd({ x: 150, y: -812 }, 0.6),
);
const arrow = nudgeArrow();

export default level(
  Silhouette,
  '完成画作。',
  { ...silhouetteFields(pieces), endNode, arrow },
  openSky({ variant: 0, time: 'dusk', sunless: true, bare: true }),
  rooftops,
  billboard,
  picture('painting', 'breakfast-painting', CANVAS),
  underdrawing,
  ...pieces.map(({ finished }) => finished),
  picture('bee', 'honeybee', { ...square(80, 290, 64), scaleX: -1 }, part(FloatEffect, { reach: 8, seconds: 1 })),
  endNode,
  passerBy,
  cradle,
  friend(
    'painter',
    { animal: 'raccoon', wears: 'stripedJumper', hat: 'beret', holds: pic('held-brush'), feels: 'think', reacts: true },
    { x: -255, y: PLANK, size: 325 },
  ),
  ...pieces.flatMap(({ window }) => [glow(window), window]),
  arrow,
  rightMark({ x: -80, y: -300 }),
);

export const solve = [drag('teapot', { to: [POT.x, POT.y] }), drag('sunflower', { to: [VASE.x, VASE.y] })];
export const exceptions: Exceptions = {
  needsSteadyHand: 'A window must come within 15 px of its piece.',
  quietWin: 'The painting ends the level without the first win event.',
};
