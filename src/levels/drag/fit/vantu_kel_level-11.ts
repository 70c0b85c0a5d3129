/*
 * Builds a level in which five drawn pieces complete a pencil sketch on a web page. The steps
 * table ties each piece's art to its place and box, and the pieces, the pencil guides and the
 * solution are all derived from it by position, so its order matters throughout. The class adds
 * only the talking onlookers to what its base does. The finished copies of the pieces hang in one
 * node together with the tail and the guides, so that the whole figure can move off as one at the
 * end.
 */
import { type Color, type Node, node, type Point, part, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { animals, headPicture } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  FloatEffect,
  glow,
  ink,
  leaf,
  paint,
  painting,
  pink,
  remark,
  sky,
  speakUp,
  square,
  sun,
  tabletop,
  white,
} from '#scenery';
import { nudgeArrow, pencilled, Silhouette, silhouetteFields, silhouettePiece } from '#silhouette';
import { drag } from '#solving';

/** A tail and some speed lines turn out to be a cat who surfs the web on a skateboard. */
export class vantu_kel_level_11 extends Silhouette {
  override thingsAmountIndex = 4;
  override detectionRange = 20;
  protected override winsQuietly = false;
  onlookers!: Node[];
  /** What each onlooker says. */
  calls!: Node[];

  /**
   * Onlooker i speaks call i, so the two arrays must keep the same order and length. The call is
   * looked up at the tap, not when the listener is set.
   */
  override onLoad() {
    super.onLoad();
    for (const [i, onlooker] of this.onlookers.entries()) onTap(this, onlooker, () => speakUp(this.calls[i]!));
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, oval, polygon, row, shade, times } = paint;
const FUR = '#F5B05C';
const PENCIL = '#B9B2AC';
/**
 * A coloured stroke over an ink stroke 12 wider, which leaves an outline of 6 on each side: width
 * 28 lies on ink of width 40.
 */
const limb = (color: Color, width: number, ...xy: number[]) => [
  line(ink, width + 12, ...xy),
  line(color, width, ...xy),
];

/**
 * Like the other pieces' art, this is drawn around its own 0, 0 and put in place by its home in
 * steps. Later entries are painted over earlier ones, so the glasses must follow the face.
 */
const head = [
  outlined(bothSides(polygon(FUR, 30, 44, 82, 84, 82, 4)), oval(0, -12, 184, 140, FUR), dome(0, 34, 112, 50, blue)),
  bothSides([
    outlined(block(36, -24, 58, 38, '#3E3A4F', 14)),
    line(ink, 4, 60, -40, 100, -36),
    line(ink, 4, 58, -52, 94, -62),
  ]),
  line(ink, 6, -10, 4, 10, 4),
  oval(0, -34, 18, 12, pink),
  curve(ink, 5, arc(6, -44, 24, 18, 200, 345)),
];
/**
 * Painted from back to front: the first arm comes before the shirt, which hides its shoulder,
 * while the second arm and its hand come after and lie across it.
 */
const body = [
  limb(FUR, 28, -34, -50, -66, -88, -56, -122),
  outlined(oval(-46, -128, 72, 32, white), block(0, -66, 132, 156, leaf, 44)),
  limb(leaf, 26, 30, 50, 74, 10, 116, 12),
  outlined(disc(122, 14, 38, FUR), paint.star(-8, 0, 66, sun)),
];
const laptop = [
  outlined(polygon('#D5DBE3', -20, -46, 70, -46, 104, 66, 4, 66), block(-14, -64, 176, 20, '#D5DBE3', 9)),
  polygon(sky, -4, -32, 60, -32, 86, 54, 15, 54),
  [oval(44, 12, 42, 26, coral), polygon(coral, 30, 12, 10, 26, 8, -2), disc(54, 15, 6, ink)],
];
/**
 * The wheels come first, so that the board is painted over their upper parts.
 */
const skateboard = [
  outlined(bothSides([disc(96, -24, 52, sun), disc(96, -24, 14, white)])),
  limb(coral, 18, -166, 40, -134, 16, 134, 16, 166, 40),
];
const foot = [
  limb(FUR, 28, -34, 36, 20, 14, 14, -30),
  outlined(oval(26, -38, 76, 34, white)),
  line(coral, 6, 16, -30, 26, -44),
];

/**
 * Home is where the art's 0, 0 belongs on the page; width and height are the box given to the
 * piece. A new row also needs an entry at the same index in guides, or the places no longer match.
 */
const steps: [name: string, art: paint.Art, home: Point, width: number, height: number][] = [
  ['head', head, { x: -40, y: 280 }, 210, 180],
  ['body', body, { x: -50, y: 110 }, 270, 280],
  ['laptop', laptop, { x: 155, y: 205 }, 220, 150],
  ['skateboard', skateboard, { x: -30, y: -66 }, 360, 120],
  ['foot', foot, { x: 16, y: 18 }, 130, 130],
];
/**
 * Pieces wait at y -335, the even ones at x 60 and the odd ones at -70. Only the first is active
 * from the start.
 */
const pieces = steps.map(([name, art, home, width, height], i) =>
  silhouettePiece(name, art, home, { x: i % 2 ? -70 : 60, y: -335, width, height, active: i === 0 }),
);
/**
 * Head and body are taken out of the row so that they can be added to the skater last. They are
 * then drawn over the laptop, skateboard and foot, though they come first in steps.
 */
const [finishedHead, finishedBody, ...finishedRest] = pieces.map(({ finished }) => finished);

/**
 * Takes its points from a painted line, so a guide can be written with the same flat list of x and
 * y as the art that it traces.
 */
const dashes = (...xy: number[]) => pencilled(line(PENCIL, 4, ...xy).points);
/**
 * Takes radii, whereas oval and disc take full sizes. The body's oval of 72 by 32 is therefore
 * traced with 36 and 16, and its hand, a disc of 38, with 19 and 19.
 */
const dashedOval = (x: number, y: number, radiusX: number, radiusY: number) =>
  pencilled(arc(x, y, radiusX, radiusY, 0, 360));
/** The artist's first lines: a telling corner of each piece, in the order of `steps`. */
const guides = [
  [dashedOval(0, -12, 92, 70), bothSides(dashes(40, 52, 82, 84, 82, 20))],
  [dashedOval(-46, -128, 36, 16), dashedOval(122, 14, 19, 19)],
  dashes(-20, -46, 4, 66, 104, 66, 70, -46),
  bothSides(dashedOval(96, -24, 26, 26)),
  dashedOval(26, -38, 38, 17),
].map((art, i) => at(steps[i]![2].x, steps[i]![2].y, art));
/** To and fro with a crayon, over a box that stands on x, y. */
const hatching = (color: Color, x: number, y: number, width: number, height: number) =>
  curve(
    color,
    17,
    times(Math.round(height / 8), i => ({ x: x + (i % 2 ? 0.5 : -0.5) * (width - ((i * 7) % 16)), y: y + i * 8 })),
  );
/**
 * Centred on x, with one row of two windows for each full 70 of height. A height of 190 gives two
 * rows, at y 30 and -32, under a roof that peaks at 130; a height of 130 gives one.
 */
const house = (x: number, height: number, color: Color) => [
  hatching(color, x, -106, 96, height),
  line(PENCIL, 4, x - 54, -118, x - 52, height - 104, x, height - 60, x + 54, height - 106, x + 52, -118),
  times(Math.floor(height / 70), i => row(2, 42, across => block(x + across, height - 160 - i * 62, 22, 30, white, 4))),
];
/**
 * The flat washes of sky and ground come first and the houses stand on them. Nine rays turned by
 * 40 degrees each close the circle of 360, and they start at 48 from the centre, clear of the
 * sun's radius of 36.
 */
const town = [
  hatching('#DDF1FB', 10, 130, 610, 258),
  hatching('#E4E0EC', 10, -150, 610, 32),
  [house(-250, 190, '#FFD3C9'), house(-138, 130, '#FFECB0'), house(100, 150, '#D5EFC0'), house(270, 250, '#E3D6F6')],
  times(9, i => at(-240, 320, line(sun, 7, 0, 48, 0, 66), 1, i * 40)),
  disc(-240, 320, 72, sun),
  line(PENCIL, 6, 215, 290, 270, 190),
];
/** They gape at somebody who has not been drawn yet. */
const onlookers = [
  picture('dog', headPicture(animals.dog, 'amazed'), square(268, 62, 104)),
  picture('hen', headPicture(animals.hen, 'surprise'), square(-250, 10, 100)),
];
const calls = [
  remark('dog call', '能带上我吗？', { x: 60, y: 62, width: 270, height: 84 }, 'right'),
  remark('hen call', '别停，快画！', { x: -40, y: 20, width: 270, height: 84 }, 'left'),
];
/**
 * Painted from back to front, starting with a faint shadow that is set 8 to the right and 10 down.
 * The binding tabs are centred on x -340, so they straddle the sheet's left edge at -345.
 */
const page = painting('page', {}, [
  block(8, -178, 690, 580, `${ink}22`, 16),
  outlined(block(0, -168, 690, 580, white, 16)),
  times(8, i => outlined(block(-340, -130 + i * 70, 40, 14, '#D5DBE3', 7))),
  town,
  line(PENCIL, 5, -300, -120, 310, -120),
  [226, 196].map((y, i) => line(PENCIL, 6, -290 + i * 20, y, -200 - i * 10, y)),
  [22, 42, 62].map(radius => curve(PENCIL, 7, arc(215, 290, radius, radius, 45, 135))),
  outlined(polygon(coral, 236, -116, 294, -116, 265, -30), block(265, -122, 84, 14, coral, 5)),
]);
/** What rolls off the page at the end, with the pencil lines that the pieces hide. */
const skater = node(
  'skater',
  {},
  movesAtEnd({ x: 10, y: -325, scale: 0.62 }, 1),
  painting('tail', {}, [
    at(-30, -122, shade(340)),
    guides,
    limb(FUR, 22, -106, 76, -150, 80, -184, 108, -190, 150, -172, 178),
  ]),
  ...finishedRest,
  finishedBody!,
  finishedHead!,
);
/**
 * Drawn lying along x with its tip to the right, around 0, 0, so that each use only has to move
 * and turn it.
 */
const crayon = (color: Color) => paint.edged(polygon(color, 70, -12, 104, 0, 70, 12), block(0, -16, 144, 32, color, 6));
const crayons = painting('crayons', {}, [
  at(-290, -330, crayon(leaf), 1, 76),
  at(280, -270, crayon(blue), 1, 130),
  at(284, -420, crayon(coral), 1, 200),
]);
/**
 * The blue arcs repeat the centre, radii and angles of the pencilled ones on the page and are 2
 * thicker, so they cover them; change both together. The node starts inactive and at opacity 0.
 */
const endNode = node(
  'last strokes',
  { opacity: 0, active: false },
  painting(
    'signal',
    {},
    [22, 42, 62].map(radius => curve(blue, 9, arc(215, 290, radius, radius, 45, 135))),
  ),
  painting(
    'sparks',
    { x: -235, y: -96 },
    row(3, 36, (x, i) => paint.star(x, (i % 2) * 18, 36, sun)),
    beckoning(0.2, 0.3),
  ),
  picture('like', 'thumbs-up', square(-135, 345, 90), part(FloatEffect)),
);
const arrow = nudgeArrow();

/**
 * Order here is drawing order: each glow goes before its own window to lie behind it, and the
 * calls come after the pieces so that words are not covered.
 */
export default level(
  vantu_kel_level_11,
  '把下面的画补完整。',
  { ...silhouetteFields(pieces), endNode, arrow, onlookers, calls },
  tabletop({ variant: 3, bare: true }),
  page,
  ...onlookers,
  crayons,
  skater,
  endNode,
  ...pieces.flatMap(({ window }) => [glow(window), window]),
  arrow,
  ...calls,
  rightMark({ x: 70, y: 280 }),
);

/**
 * One drag per row, in table order, because only the first piece is active at the start. The
 * target is the same home that places the finished art.
 */
export const solve = steps.map(([name, , { x, y }]) => drag(name, { to: [x, y] }));
