/*
 * Sets up a packing level at an airport by night: paintings for the backdrop, two nodes that stay
 * at scale 0 until the end, and the trip that `suitcase` turns into prefab and moves. The things
 * start on a rack that leaves upwards once the case is shut. Case and sloth then move towards each
 * other, and the sloth comes to lie in front of the load.
 */
import { node, pic, picture } from '#engine';
import { appearsAtEnd, endsUp, movesAtEnd, stepsInFrontOf } from '#finale';
import { friend } from '#puppet';
import { backdrop, paint, painting, square, sun, swaying, WINDOW } from '#scenery';
import { Packing } from './Packing';
import { SHELL, suitcase } from './suitcase';

export class vantu_kel_level_121 extends Packing {}

const { at, block, bothSides, cycle, disc, edged, line, outlined, row, times } = paint;
/**
 * Height of the belt's surface, where the sloth's feet and the belt painting are placed. The
 * case's `centre` is written out as a number and doesn't follow, so move them together.
 */
const BELT = -456;

/**
 * A window is lit where the sum divides by 4, so the pattern is the same on each run. For tower 0
 * that is the left window on floor 0, the right one on floor 1 and none on floors 2 and 3. A dark
 * window yields `false` and paints nothing.
 */
const tower = (height: number, i: number) => [
  block(0, 0, 112, height, i % 2 ? '#3A4680' : '#333D73'),
  times(Math.floor(height / 54), up =>
    row(2, 44, (x, k) => (up * 3 + k + i) % 4 === 0 && block(x, up * 54 + 10, 22, 28, '#C9B877')),
  ),
];
/**
 * Placed at the backdrop's horizon, -330, so that the towers rise from the floor line. The window
 * bars come last to lie over moon and towers.
 */
const terminal = painting('night window', { y: -330 }, [
  block(0, 0, WINDOW.width, 1300, '#252C5C'),
  disc(290, 920, 110, '#FFE9A8'),
  row(11, 120, (x, i) => at(x, 0, tower(cycle([330, 480, 270, 400], i), i))),
  row(4, 366, x => block(x, 0, 14, 1300, '#5A6599')),
]);
/**
 * The boards' upper edges are at 20 + 20 = 40 and 170 + 20 = 190. One-row things start with their
 * middles 53 above them, at 93 and 243, so a moved board needs new places in `things`.
 */
const rack = painting(
  'rack',
  {},
  [bothSides(line('#AEB7CC', 8, 352, 40, 352, 900)), [20, 170].map(y => edged(block(0, y, 724, 20, '#C9CED9', 8)))],
  movesAtEnd({ x: 0, y: 900 }, 0.5),
);
const belt = painting('baggage belt', { y: BELT }, [
  outlined(block(0, -62, WINDOW.width, 64, '#5B6175')),
  row(18, 70, x => [disc(x, -30, 42, '#C9CED9'), disc(x, -30, 12, sun)]),
]);
/**
 * A child of the sloth, so its place counts from there and it travels along at the end.
 */
const snore = node('dream', { x: 250, y: 556, scale: 0 }, picture('snore', 'zzz', square(0, 0, 206)), appearsAtEnd());
// The alarm clock goes off inside the case, and nobody cares.
const alarm = node(
  'alarm',
  { x: 120, y: -355, scale: 0 },
  painting('ringing', {}, outlined(paint.star(0, 0, 250, sun, 14))),
  picture('clock', 'alarm-clock', square(0, 0, 120), swaying(14, 0.12)),
  appearsAtEnd(),
);

/** The sloth has a night flight to catch and no wish to. It ends up as luggage. */
const { prefab, moves } = suitcase(vantu_kel_level_121, {
  title: '把出差的行李装好。',
  backdrop: backdrop({ horizon: -330, floor: '#8C93B4' }, terminal, rack, belt),
  traveller: friend(
    'sloth',
    { animal: 'sloth', wears: 'suit', feels: 'bored', holds: pic('hot-beverage') },
    { x: -268, y: BELT, size: 400 },
    endsUp('sleep', 'sit'),
    stepsInFrontOf('load'),
    movesAtEnd({ x: -130, y: -107 }, 0.6),
    snore,
  ),
  centre: { x: 96, y: -248 },
  carrier: [movesAtEnd({ x: -96, y: 0 }, 0.6)],
  finale: [alarm],
  mark: { x: 210, y: 120 },
  shell: '#B5774A',
  lining: '#7D6B9E',
  lid: outlined(
    block(0, 20, SHELL.width, SHELL.height / 2 - 20, '#9C6238', 38),
    bothSides([block(140, -50, 44, 130, '#7A4A2A', 14), block(140, -10, 64, 48, sun, 10)]),
  ),
  stickers: [picture('plane', 'airplane', square(-130, -105, 130)), picture('snore', 'zzz', square(0, 110, 100))],
  things: [
    [pic('water-bottle'), -285, 299],
    [pic('furled-umbrella'), -150, 93],
    [pic('slim-keyboard'), -85, 243],
    [pic('striped-tie'), 285, 299],
    [pic('office-shoe'), 190, 93],
    [pic('alarm-clock'), 130, 243],
  ],
  packed: 'ABBB ACCD EEFD',
});

export default prefab;

/**
 * The tie is D, first met in the plan's second row, so it goes 1.5 CELL right of the case's middle
 * and half a CELL below.
 */
export const solve = moves();
