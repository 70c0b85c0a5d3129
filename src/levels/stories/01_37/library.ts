/*
 * Draws a library in which a bookcase stands over a kitchen with a cake, and exports the pieces
 * for a level to move and light. `shelvesOf` computes the same shelves dark or lit, so the lit
 * picture can lie over the dark one book for book. `library` is the backdrop alone: the bookcase
 * hangs on `rail` and has to be placed in front of it. Several sizes and places derive from
 * `SHELVES` and `CLUE`, so a change there moves them together.
 */
import { type Color, node, type Place, picture, shape } from '#engine';
import { darker, dot, drawn, inked, oval, patterned, repeated, stroke, tube } from '#puppet';
import { beckoning, ink, pink, square, sun, swaying, white } from '#scenery';
import { board, place, rug } from '../sets/places';
import { crumb } from '../sets/props';

export const SHELVES = { x: 60, y: 30, width: 600, height: 740 };
/** The middle of the book that is a biscuit. */
export const CLUE = { x: 180, y: 152 };

const SPINES: Color[] = ['#E2574C', '#5FA8D8', '#7DBE55', '#B79BE0', '#F2B84B', '#4F9E98', '#FF9DB5'];
const TIMBER: Color = '#B9774B';
/** The boards, in the picture's own px, whose y runs down. */
const BOARDS = [-205, -55, 95];

/**
 * Colour and height come from sums, not chance, so lit and dark shelves agree. Row 1, book 2: (6 +
 * 2) % 7 = 1 picks the second colour, and 98 + (19 % 4) * 9 = 125 is the greatest height, which
 * fits the 134 left between two boards.
 */
function book(row: number, i: number, isLit: boolean) {
  const color = SPINES[(i * 3 + row * 2) % SPINES.length]!;
  const height = 98 + ((i * 7 + row * 5) % 4) * 9;
  const [x, foot] = [i * 60 - 240, BOARDS[row]!];
  const spine = inked(`M${x - 28} ${foot}v${-height}h56v${height}Z`, isLit ? color : darker(color, 0.42), 5);
  const bands = stroke(
    `M${x - 18} ${foot - 16}h36M${x - 18} ${foot - height + 16}h36`,
    isLit ? '#FFF1B0' : '#FFFFFF22',
    5,
  );
  return spine + bands + (isLit ? oval(x, foot - height / 2, 11, 17, '#FFF1B0', 3) : '');
}

const shelvesOf = (isLit: boolean) => {
  const frame = isLit ? TIMBER : darker(TIMBER, 0.25);
  return (
    inked('M-296-366H296V120H-296Z', frame, 6) +
    inked('M-274-346H274V100H-274Z', isLit ? '#FFE9B0' : '#4B3838', 5) +
    repeated(3, row => repeated(9, i => book(row, i, isLit)) + inked(`M-276 ${BOARDS[row]}h552v16h-552Z`, frame, 5))
  );
};

/**
 * As large as `SHELVES` and centred on 0, so a path point (x, y) lies at (60 + x, 30 - y) in the
 * room.
 */
const VIEW = [-300, -370, 600, 740] as const;
const dark = drawn('night bookcase', VIEW, () => {
  const doors = repeated(
    2,
    i => inked(`M${i * 276 - 266} 146h256v190h-256Z`, darker(TIMBER, 0.34), 5) + dot(i * 72 - 36, 240, 11, sun, 4),
  );
  return shelvesOf(false) + inked('M-296 120H296V366H-296Z', darker(TIMBER, 0.25), 6) + doors;
});
/** The bookcase's x is counted from here, which leaves it a way short enough for one push. */
const RAIL_X = -210;
/**
 * 60 - (-210) = 270 on the rail puts the bookcase at x 60 in the room, right over the kitchen.
 */
export const SHUT = SHELVES.x - RAIL_X;
export const bookcase = picture('bookcase', dark, { ...SHELVES, x: SHUT });
export const rail = node('rail', { x: RAIL_X }, bookcase);

const baked = drawn(
  'biscuit book',
  [-45, -72, 90, 144],
  () =>
    inked('M-36 66V-66H-2Q-4-48 10-46Q8-28 24-30Q24-16 36-18V66Z', '#D9964F', 5) +
    inked('M-36 66V-66H-22V66Z', '#6B4026', 4) +
    inked('M-20 54H36V66H-20Z', white, 4) +
    inked('M7 22Q-18 4-8-6Q2-12 7-2Q12-12 22-6Q32 4 7 22Z', pink, 3) +
    dot(-10, -26, 5, '#6B4026') +
    dot(22, 32, 5, '#6B4026') +
    dot(-6, 40, 5, '#6B4026') +
    dot(-12, -50, 4, '#6B4026'),
);
/**
 * By default it stands as book 6 of row 1: `CLUE` less `SHELVES` is 120 across and 122 up, and the
 * biscuit's foot, 66 lower, meets the board at -55 within a unit. `where` is spread last and may
 * move it.
 */
export const biscuitBook = (name: string, where: Place = {}) =>
  picture(name, baked, { ...CLUE, width: 90, height: 144, ...where });

/** Where the biscuit stood. */
export const gap = shape(
  'gap',
  { x: CLUE.x, y: CLUE.y - 67, width: 62, height: 132, anchorY: 0, active: false },
  { fill: '#4B3838' },
);

/** A trail from where the lens lies, up the shelves. */
const TRAIL = [
  [-10, -230],
  [-40, -180],
  [-30, -125],
  [-70, -62],
  [-125, -58],
  [-150, 10],
  [-120, 90],
  [-55, 92],
  [10, 90],
  [70, 93],
  [120, 92],
] as const;
/** What the lens shows: the shelves in its light, and the crumbs. */
export const inTheLight = [
  picture(
    'lit shelves',
    drawn('lit bookcase', VIEW, () => shelvesOf(true)),
    SHELVES,
  ),
  biscuitBook('bitten book'),
  ...TRAIL.map(([x, y]) => crumb(x, y, 26, '#F0BE73')),
];

const TIERS = 7;
const tieredCake = drawn(
  'secret wedding cake',
  [-170, -560, 340, 570],
  () =>
    oval(0, -8, 164, 14, white, 6) +
    repeated(TIERS, i => {
      // A tier is 62 + 14 = 76 high, the very step between two feet, so the tiers stack without a
      // gap.
      const [half, foot] = [148 - i * 18, -12 - i * 76];
      // Eight pearls at the bottom and one fewer per tier, centred on x 0: the lowest row runs
      // from -122.5 to 122.5, the top pair sits at -17.5 and 17.5.
      const pearls = repeated(TIERS + 1 - i, k => dot((k - (TIERS - i) / 2) * 35, foot - 50, 8, i % 2 ? white : pink));
      return (
        inked(`M${-half} ${foot}v-62q0-14 14-14H${half - 14}q14 0 14 14v62Z`, i % 2 ? '#FFC9D6' : white, 6) + pearls
      );
    }),
);
const steps = drawn(
  'baker ladder',
  [-90, -330, 180, 340],
  () =>
    repeated(4, i => tube(`M${-48 - i * 7} ${-250 + i * 66}h${96 + i * 14}`, 9, '#E7C193', 5)) +
    tube('M-42-310L-76-4M42-310L76-4', 11, '#E7C193', 5) +
    tube('M-66-314H66', 14, '#E7C193', 5),
);
/**
 * The y is not derived from the ladder, whose middle at -202 plus half of 262 puts its upper edge
 * at -71, just above this. Move both together.
 */
export const LADDER_TOP = { x: 130, y: -80 };

/**
 * The kitchen is 570 by 710 against the bookcase's 600 by 740, so the closed case covers its edges
 * on all sides.
 */
export const library = place(
  'library',
  { wall: '#4D5580', stripes: '#545D8A', floor: '#7C5A48', horizon: -320 },
  rug({ y: -450, width: 800, height: 130 }, '#9A5560'),
  picture('far bookcase', dark, { ...SHELVES, x: -690 }),
  shape('kitchen', { ...SHELVES, width: 570, height: 710, y: 25 }, { fill: '#FFE9B0', line: ink, radius: 20 }),
  picture('cake', tieredCake, { x: -75, y: -45, width: 300, height: 570 }),
  picture('heart', 'sparkling-heart', square(-75, 262, 90), beckoning()),
  picture('ladder', steps, { x: LADDER_TOP.x, y: -202, width: 180, height: 262 }),
  board('lamp bracket', { x: -315, y: 275, width: 56, height: 40 }, sun),
  ...[-130, -85, -30, 15].map((x, i) => crumb(x, -440 + i * 24 + (i % 2) * 14, 22, '#F0BE73')),
  board('lamp arm', { x: -315, y: 235, width: 14, height: 70 }, sun),
  picture(
    'lamp',
    drawn(
      'library lamp',
      [-60, -40, 120, 90],
      () => dot(0, 22, 20, '#FFF1B0', 4) + inked('M-52 20Q-50-32 0-32Q50-32 52 20Z', '#4FA56B', 6),
    ),
    { x: -315, y: 190, width: 120, height: 90 },
  ),
);

const wisps = drawn('cake smell', [-70, -60, 140, 120], () =>
  repeated(3, i => stroke(`M60 ${i * 36 - 36}q-20-20-40 0t-40 0t-40 0`, '#FFE9B0', 9)),
);
/**
 * Inactive at first. The waves begin at x 60 of the drawing, which lands on -235, beside the
 * closed bookcase's left edge at -240.
 */
export const draught = picture(
  'draught',
  wisps,
  { x: -295, y: 20, width: 140, height: 120, active: false },
  swaying(8, 0.7),
);

const binding = drawn('library book', [-80, -55, 160, 110], () =>
  patterned(
    'M-74-46L0-34L74-46V38L0 50L-74 38Z',
    '#5FA8D8',
    stroke('M0-34V50', ink, 5) + inked('M38 26Q2-2 16-16Q30-24 38-10Q46-26 60-18Q72-4 38 26Z', pink, 4),
    6,
  ),
);
export const openBook = (name: string, where: Place) => picture(name, binding, { width: 160, height: 110, ...where });
/**
 * The halo comes first and so glows behind the wax.
 */
export const candle = node(
  'candle',
  { x: 195, y: -250 },
  picture('light', 'halo', { ...square(0, 30, 130), opacity: 110 }, beckoning()),
  picture('wax', 'candle', square(0, 0, 100)),
);
