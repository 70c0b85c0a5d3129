/*
 * Sets up a picnic packing level in which ants carry the food along a bough. `suitcase` builds
 * prefab and moves from the trip, here with a wicker handle and edges in place of the usual
 * fittings. At the end one troop of ants leaves to the right with empty hands, while another comes
 * in from the left under the hamper as the load rises.
 */
import { node, part, pic, picture } from '#engine';
import { endsUp, movesAtEnd } from '#finale';
import { friend } from '#puppet';
import { coral, FloatEffect, ink, meadow, paint, painting, square, white, wood } from '#scenery';
import { Packing } from './Packing';
import { SHELL, suitcase } from './suitcase';

export class vantu_kel_level_123 extends Packing {}

const { arc, at, block, bothSides, curve, darker, disc, edged, line, outlined, oval, polygon, row, times } = paint;
const CENTRE = { x: 0, y: -280 };
const BOUGH = 128;

/**
 * Counted from the feet at y 0, with the raised hands at 66. It faces right, the way both troops
 * walk, and also decorates the lid.
 */
const porter = [
  line(ink, 5, -18, 0, -4, 22, 12, 0),
  line(ink, 5, -16, 66, -14, 40, 0, 30, 34, 40, 36, 66),
  outlined(oval(-22, 22, 34, 26, '#B5482F'), disc(0, 28, 18, '#B5482F'), disc(13, 46, 32, '#B5482F')),
  disc(19, 48, 15, white),
  disc(21, 48, 7, ink),
];
/**
 * Returns a list, so callers spread it into their node. `y` is where the feet stand.
 */
const ants = (xs: number[], y: number, scale: number) =>
  xs.map(x => painting('ant', { x, y, scale }, porter, part(FloatEffect, { reach: 2, seconds: 0.4 })));
const bough = painting('bough', { y: BOUGH }, [
  edged(polygon('#A9784E', -700, 0, 700, 0, 700, -26, -700, -64)),
  [-330, -250, 240, 320].map((x, i) =>
    at(x, -44, edged(oval(0, -40, 46, 90, i % 2 ? '#9BD67F' : '#7CC576')), 1, i % 2 ? 30 : -25),
  ),
]);
/**
 * Drawn in perspective, 1040 wide in front and 700 at the back. A spacing of 1 makes `x` count
 * from -2 to 2, and 208 and 140 are a fifth of those widths. The sides close in by 340 over a
 * height of 290, hence the 1.17: the bar at y 30 is about 975 wide. The stripes are translucent,
 * so the crossings come out darker.
 */
const blanket = painting('blanket', { y: -566 }, [
  edged(polygon(white, -520, 0, 520, 0, 350, 290, -350, 290)),
  row(5, 1, x => polygon('#FF7F6B55', x * 208 - 52, 0, x * 208 + 52, 0, x * 140 + 35, 290, x * 140 - 35, 290)),
  [30, 140, 230].map(y => block(0, y, 1010 - y * 1.17, 44, '#FF7F6B55')),
]);
const handle = arc(0, 180, 215, 190, 0, 180);
/**
 * Painted before the rim, which therefore covers the inner part of the ovals along the edges.
 */
const wickerwork = [
  curve(ink, 36, handle),
  curve(wood, 24, handle),
  outlined(bothSides(times(7, i => oval(258, i * 50 - 150, 44, 62, darker(wood, 0.14))))),
  outlined(row(9, 56, x => oval(x, -198, 66, 36, darker(wood, 0.14)))),
];
/**
 * The hands reach 66 * 1.4, about 92 px, above the feet, and the load rises by 96 to make room for
 * them.
 */
const thieves = node(
  'thieves',
  { x: -1100 },
  ...ants([-200, -100, 0, 100, 200], -490, 1.4),
  movesAtEnd({ x: 0, y: 0 }, 0.35),
);
/**
 * Three ants stand under the cake, one under the flask and two under the loaf, so their places go
 * with the start places in `things`.
 */
const procession = node(
  'procession',
  {},
  ...ants([-310, -200, -90, 30, 170, 280], BOUGH, 1),
  movesAtEnd({ x: 1100, y: 0 }, 0.6),
);

/** The ants are making off with the hedgehog's picnic. Once it is packed, they take the hamper. */
const { prefab, moves } = suitcase(vantu_kel_level_123, {
  title: '把野餐篮装好。',
  backdrop: meadow({ variant: 0, horizon: -60, bare: true, wall: '#E4F5C4' }, blanket, bough, procession),
  traveller: friend(
    'hedgehog',
    { animal: 'hedgehog', wears: 'sundress', hat: 'flowers', feels: 'afraid', hands: 'cheeks' },
    { y: -320, size: 385 },
    endsUp('surprise'),
    movesAtEnd({ x: -60, y: 0 }, 0.9),
  ),
  centre: CENTRE,
  fittings: wickerwork,
  carrier: [movesAtEnd({ x: 0, y: 96 }, 0.9)],
  finale: [thieves],
  mark: { x: 220, y: 270 },
  shell: wood,
  lining: '#6FAE6A',
  lid: [
    times(8, i => row(7 - (i % 2), 66, x => block(x, i * 43 - 165, 52, 28, darker(wood, 0.16), 12))),
    outlined(block(0, -26, SHELL.width, 52, coral), disc(0, 0, 170, white)),
    [-190, -125, 130].map(x => at(x, 28, porter, 0.8)),
  ],
  stickers: [picture('berry', 'strawberry', square(0, 0, 120))],
  things: [
    [pic('layer-cake'), -195, 302],
    [pic('thermos-flask'), 40, 302],
    [pic('long-loaf'), 230, 246],
    [pic('melon-slice'), 240, 358],
  ],
  packed: 'AAAB AAAB CCDD',
});

export default prefab;

/**
 * Four things fill the twelve squares: 6 + 2 + 2 + 2. The cake, three wide and two high, goes half
 * a CELL left of the case's middle and half a CELL above it.
 */
export const solve = moves();
