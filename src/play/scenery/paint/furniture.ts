/*
 * Builds furniture and wall pieces for rooms as nested lists of shapes, in which later shapes
 * cover earlier ones, so the order inside a list matters. Many pieces take their colours from the
 * Setting, while seats, tables, drawers, rugs and awnings are given a colour. Coordinates count
 * from a piece's own origin with y pointing up, and a caller moves the finished piece with `at`.
 * Books, jars and bottles are sized to stand on the boards of shelf and shelving. Nothing here
 * draws from s.random, so adding a piece to a room leaves its strewn things where they were.
 */
import type { Color } from '#engine';
import { cream, white } from '../palette';
import {
  type Art,
  arc,
  at,
  block,
  bothSides,
  curve,
  cycle,
  darker,
  disc,
  dome,
  edged,
  lighter,
  line,
  merged,
  oval,
  peak,
  polygon,
  row,
  shade,
  shining,
  star,
  times,
} from './art';
import { FOLIAGE, fluffyCloud, LAMPLIGHT, moon, TIMBER } from './nature';
import type { Setting } from './setting';

// Pieces that several rooms share. Each stands on the origin.

export const METAL: Color = '#C9D2DC';
export const GLASS: Color = '#DCF1F8';
/**
 * Books and bottles step through these five by index. The `as const` keeps the last entry's
 * literal type, which would otherwise widen to string.
 */
const colorsOf = (s: Setting) => [s.accent, cream, s.second, lighter(s.accent), '#F3D9A4' as const];

/** The frame and bars of a window around its origin. */
const windowFrame = (width: number, height: number): Art => [
  block(0, -height / 2, 8, height, white),
  block(0, -4, width, 8, white),
  curve(white, 14, [...block(0, -height / 2, width, height, white, 14).points, { x: width / 2, y: height / 2 - 14 }]),
];

/** Shows the sky of the hour. */
export function skyWindow(s: Setting, width = 200, height = 230): Art {
  // Only night changes the land and brings the moon; dawn and dusk keep the green land and the
  // cloud, and differ from day by s.pane alone.
  const isNight = s.time === 'night';
  // The two hills scale with the pane and end exactly at its sides: at width 200 the left one
  // spans -34 ± 66, from -100, and the right one 40 ± 60, up to 100.
  const land = isNight ? '#6489A6' : '#BFE3A4';
  return [
    edged(block(0, -10, width + 20, height + 20, white, 22)),
    shining(
      block(0, 0, width, height, s.pane, 14),
      dome(-width * 0.17, 0, width * 0.66, height * 0.26, lighter(land, 0.2)),
      dome(width * 0.2, 0, width * 0.6, height * 0.18, land),
      isNight
        ? [at(width / 4, height * 0.75, moon, 0.45), star(-width / 4, height * 0.7, 24, LAMPLIGHT)]
        : at(width * 0.18, height * 0.66, fluffyCloud, 0.36),
    ),
    at(0, height / 2, windowFrame(width, height)),
    edged(block(0, -22, width + 50, 20, white, 8)),
  ];
}

/**
 * Only the width can vary, because the curtains and the rod at 248 are drawn for skyWindow's
 * default height of 230. The rod comes last to cover the curtain tops, which reach 254.
 */
export const curtainedWindow = (s: Setting, width = 200): Art => [
  skyWindow(s, width),
  bothSides(
    at(width / 2, 0, [
      edged(polygon(lighter(s.accent, 0.2), 34, 254, -46, 254, -34, 160, 4, 80, -14, -34, 38, -34)),
      line(lighter(s.accent, 0.5), 5, 0, 240, 4, 160, 18, 96),
      edged(block(19, 70, 42, 14, cream, 7)),
    ]),
  ),
  edged(block(0, 248, width + 100, 12, TIMBER, 6), bothSides(disc(width / 2 + 52, 254, 22, TIMBER))),
];

/**
 * The leaf is 36 narrower and 20 lower than its frame, so the cream shows 18 at each side and 20
 * above.
 */
export const door = (s: Setting): Art => [
  edged(block(0, 14, 230, 450, cream, 12), block(0, 14, 194, 430, lighter(s.second, 0.2), 6)),
  [50, 250].map(y => block(0, y, 130, 160, lighter(s.second, 0.45), 12)),
  edged(disc(72, 228, 24, LAMPLIGHT)),
];

/**
 * Leaves go from the outermost pair to the upright one, each larger than the last (scale 0.75 up
 * to 1.03), so the middle leaf ends up in front. The pot follows them because its rim, from 62 to
 * 84, hides the point at y 70 where they all meet.
 */
export const plant = (s: Setting): Art => [
  shade(120),
  [-48, 46, -24, 22, 0].map((angle, i) => {
    // The first two leaves are the outer pair at the back, and the darker green sets them behind
    // the rest.
    const green = i < 2 ? darker(FOLIAGE, 0.06) : FOLIAGE;
    // The stem starts at the leaf's own origin, so the angle given to `at` swings the leaf around
    // its foot.
    const leaf = [line(darker(green, 0.2), 5, 0, 0, 0, 70), edged(oval(0, 104, 46, 110, green))];
    return at(0, 70, [leaf, line(lighter(green), 3, 0, 62, 0, 136)], 0.75 + i * 0.07, angle);
  }),
  edged(polygon(s.accent, -32, 0, 32, 0, 44, 68, -44, 68), block(0, 62, 100, 22, lighter(s.accent, 0.3), 8)),
];

/**
 * Four heights against five colours repeat the same pair only after 20 books. Each row starts with
 * the same tall book in the accent colour.
 */
export const books = (s: Setting, count = 5): Art =>
  row(count, 24, (x, i) => {
    // With the tallest at 76, a row fits the 94 px opening of shelving, where things stand 2 px
    // above the opening's lower edge.
    const height = cycle([70, 58, 76, 64], i);
    return [edged(block(x, 0, 22, height, cycle(colorsOf(s), i), 4)), block(x, height - 20, 12, 5, white)];
  });

/**
 * Jars are 50 wide and 64 apart, which leaves gaps of 14. The lid adds 10 to the height, so the
 * tallest jar reaches 84.
 */
export const jars = (s: Setting, count = 3): Art =>
  row(count, 64, (x, i) => {
    const height = cycle([58, 74, 48], i);
    const color = cycle<Color>([s.second, lighter(s.accent), '#F3D9A4'], i);
    return [
      edged(block(x, 0, 50, height, color, 14), block(x, height - 4, 40, 14, TIMBER, 5)),
      disc(x, height * 0.45, 22, cream),
    ];
  });

export const bottles = (s: Setting, count = 3): Art =>
  row(count, 46, (x, i) => {
    // Doubling the index skips every other colour, so neighbours contrast more than in a row of
    // books: three bottles take entries 0, 2 and 4. Five is odd, so a longer row still gets to
    // entries 1 and 3.
    const color = cycle(colorsOf(s), 2 * i);
    // The body ends at height + 2 and the neck starts at height; this overlap lets `merged` join
    // them into one outline. The label ends at 32, inside even the 42 px body.
    const height = cycle([56, 42, 64], i);
    return [
      merged(block(x, 2, 30, height, color, 10), block(x, height, 10, 20, color, 3)),
      block(x, 14, 20, 18, white, 4),
    ];
  });

/** A board on the wall, with things on it. */
export const shelf = (width: number, ...things: Art[]): Art => [
  things,
  edged(bothSides(dome(width * 0.34, -14, 22, -24, TIMBER)), block(0, -16, width, 16, TIMBER, 7)),
];

/** An open case with something on each board, from the bottom up. */
export const shelving = (width: number, ...boards: Art[]): Art => [
  shade(width + 40),
  edged(block(0, 0, width, boards.length * 108 + 24, TIMBER, 12)),
  boards.map((things, i) => [
    block(0, 20 + i * 108, width - 30, 94, darker(TIMBER, 0.1), 6),
    at(0, 22 + i * 108, things),
  ]),
];
/**
 * Four boards make the case 4 × 108 + 24 = 456 high. The plant's top leaf ends near 234, so the
 * scale of 0.36 brings it to about 84, low enough for the opening of 94.
 */
export const bookcase = (s: Setting) =>
  shelving(200, books(s, 6), jars(s, 2), at(-20, 0, books(s, 4)), [at(36, 0, books(s, 3)), at(-42, 0, plant(s), 0.36)]);

/** A chest of drawers, 40 px and 56 for each drawer high. */
export const drawers = (color: Color, width = 200, count = 3): Art => [
  shade(width + 40),
  edged(
    bothSides(block(width / 2 - 24, 0, 18, 24, TIMBER, 5)),
    block(0, 16, width, count * 56 + 16, color, 10),
    times(count, i => block(0, 28 + i * 56, width - 32, 44, lighter(color, 0.3), 8)),
    block(0, count * 56 + 26, width + 18, 14, cream, 6),
  ),
  times(count, i => disc(0, 50 + i * 56, 13, darker(color, 0.25))),
];

/** Its top is 150 px high. */
export const table = (width: number, color = TIMBER): Art => [
  shade(width + 20),
  edged(
    bothSides(block(width / 2 - 28, 0, 18, 136, color, 6)),
    block(0, 108, width - 36, 26, color),
    block(0, 130, width, 20, lighter(color, 0.25), 8),
  ),
];

/**
 * Legs, backs, base, cushions, arms and pillow are listed from back to front. The cushions start
 * at 62 and the base ends at 78, so they hide its upper edge.
 */
export const seat = (color: Color, places = 2): Art => {
  // Each place is 120 wide and the arms add 42 on either side: two places give 240 + 84 = 324,
  // within the shade of 360.
  const width = places * 120;
  return [
    shade(width + 120),
    edged(
      bothSides(block(width / 2, 0, 20, 30, TIMBER, 6)),
      row(places, 120, x => block(x, 80, 124, 124, color, 36)),
      block(0, 22, width + 40, 56, color, 14),
      row(places, 120, x => block(x, 62, 120, 44, lighter(color, 0.25), 18)),
      bothSides(block(width / 2 + 16, 22, 52, 116, color, 24)),
      at(-width / 2 + 56, 100, block(0, 0, 66, 64, cream, 18), 1, 12),
    ),
  ];
};

/**
 * Gives false by day, which the lists of art accept as nothing. Otherwise two translucent discs
 * overlap, so the glow is strongest near the bulb. Callers list it first to keep it behind the
 * lamp.
 */
const lampLight = (s: Setting, y: number) =>
  s.time !== 'day' && shining(disc(0, y, 250, '#FFF3B838'), disc(0, y, 170, '#FFF3B855'));

/** Tall for the floor, short for a table. */
export const lamp = (s: Setting, height = 290): Art => [
  lampLight(s, height + 20),
  edged(block(0, 0, 10, height, TIMBER), dome(0, 0, 70, 22, TIMBER)),
  shining(edged(polygon(LAMPLIGHT, -56, height, 56, height, 34, height + 76, -34, height + 76))),
];

/** Hangs from above the window; keep it to the side of the title. */
export const pendant = (s: Setting): Art => [
  lampLight(s, 0),
  block(0, 40, 4, s.above, darker(s.wall, 0.18)),
  shining(disc(0, 0, 36, LAMPLIGHT)),
  edged(dome(0, 0, 110, 56, s.accent)),
];

/**
 * The picture scales with the frame but its border is a fixed 12 on each side, so both sizes must
 * be well over 24. At width 130 the left peak starts at about -51 and the right one ends at about
 * 49, inside the paper's ± 53.
 */
export const framed = (s: Setting, width = 130, height = 104): Art => [
  edged(block(0, 0, width, height, TIMBER, 8)),
  block(0, 12, width - 24, height - 24, lighter(cream), 3),
  disc(width * 0.2, height * 0.68, 20, '#F9D27E'),
  peak(-width * 0.12, 12, width * 0.54, height * 0.56, s.second),
  peak(width * 0.16, 12, width * 0.44, height * 0.36, s.accent),
];

/**
 * Each mark is drawn away from the origin, so turning it by 90 degrees carries it around the dial.
 * Both hands are one bent line through the centre, and they show the same time whatever s.time is.
 */
export const wallClock = (s: Setting): Art => [
  edged(disc(0, 0, 100, s.accent)),
  disc(0, 0, 78, white),
  times(4, i => at(0, 0, block(0, 28, 4, 7, METAL), 1, i * 90)),
  line(darker(METAL, 0.4), 5, 0, 24, 0, 0, 16, -10),
];

/**
 * Each sheet is built around the middle of its foot, with its pin and lines inside, so they tilt
 * along with it. The highest starts at 64 and ends near 126, below the paper's top edge at 148.
 */
export const pinboard = (s: Setting): Art => [
  edged(block(0, 0, 220, 160, TIMBER, 10)),
  block(0, 12, 196, 136, lighter(TIMBER, 0.3), 4),
  row(3, 60, (x, i) =>
    at(
      x,
      cycle([64, 28, 56], i),
      [
        block(0, 0, 50, 62, cycle([white, lighter(s.second), lighter(s.accent)], i), 3),
        disc(0, 56, 10, s.accent),
        [18, 32].map(y => block(0, y, 30, 4, METAL)),
      ],
      1,
      cycle([5, -4, -8], i),
    ),
  ),
];

/** Lies around its origin. */
export const roundRug = (color: Color, width = 620, height = 150): Art => [
  edged(oval(0, 0, width, height, color)),
  oval(0, 0, width - 46, height - 26, lighter(color, 0.7)),
  oval(0, 0, width - 60, height - 36, color),
];

/** Little flags in swags over the whole width. */
export const garland = (s: Setting): Art =>
  s.across(400, x => [
    curve(darker(s.wall, 0.2), 3, arc(x, 40, 262, 110, 220, 320)),
    row(5, 72, (dx, i) =>
      at(x + dx, -70 + dx * dx * 0.00086, peak(0, 0, 50, -54, cycle([s.accent, white, s.second], i)), 1, dx * 0.1),
    ),
  ]);

/** Striped cloth that hangs down from its origin. */
export function stripedAwning(color: Color, width: number, height = 90): Art {
  // Rounding the count and then dividing the width by it makes whole stripes fill the cloth
  // exactly: 400 gives 6 stripes of about 66.7. An even count ends in white, an odd one has the
  // colour at both ends. The width must be at least 35 to get one stripe.
  const count = Math.round(width / 70);
  return edged(
    row(count, width / count, (x, i) =>
      block(x, -height, width / count, height, i % 2 ? white : color, width / count / 2),
    ),
    block(0, -height * 0.4, width + 24, height * 0.45, lighter(color, 0.6), 12),
  );
}
