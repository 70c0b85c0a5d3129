/*
 * Paints a cottage with its garden wall, balloons and gate. Wall and gates are drawn in
 * coordinates that start at the middle of the gate's foot, so they fit together wherever GATE is
 * put. The right side alone is drawn and then mirrored. The gate exists as two paintings, closed
 * and open, of which the open one begins inactive until a story swaps them.
 */
import { type Color, node, picture } from '#engine';
import { coral, cream, ink, paint, painting, square, sun, swaying, white } from '#scenery';

const { arc, arch, at, block, bothSides, cycle, disc, edged, line, merged, outlined, peak, polygon, row } = paint;

/** The middle of the gate's foot. */
export const GATE = { x: 75, y: -330 };
/**
 * Brings the leaf's hinge side to the pillar, whose inner edge is at 258 - 25 = 233. The open gate
 * repeats 235 as a plain number, so change both together.
 */
const LEAF_WIDTH = 235;
const PAINT = '#5FB8A5';

const curtained = (x: number, y: number) =>
  at(x, y, [
    edged(arch(0, 0, 84, 110, '#FFF1B0')),
    line(white, 6, 0, 4, 0, 106),
    outlined(block(0, -14, 108, 22, coral, 8)),
  ]);
/**
 * Below the steps the path widens towards the viewer, and its stones follow: from the first row to
 * the fifth they grow from 110 to 174 wide and their spacing from 150 to 254. Every other row is
 * shifted the other way.
 */
export const cottage = painting('cottage', { x: GATE.x, y: -230 }, [
  outlined(
    block(150, 480, 60, 130, '#D9826B', 6),
    block(0, 0, 470, 470, cream),
    polygon(coral, -285, 450, 285, 450, 150, 590, -150, 590),
    peak(0, 450, 230, 175, cream),
  ),
  // the window under the gable is a fish
  outlined(polygon(sun, -18, 505, -52, 530, -52, 480), paint.oval(10, 505, 76, 52, sun)),
  disc(28, 510, 9, ink),
  curtained(-140, 320),
  curtained(140, 320),
  outlined(arch(0, 90, 130, 230, '#5BB4E0')),
  edged([60, 20, -20].map((y, i) => block(0, y, 480 + i * 10, 42, '#E9D6B8', 6))),
  polygon('#E9D6B8', -235, -20, 235, -20, 235, -100, 450, -720, -450, -720, -235, -100),
  paint.times(5, i =>
    row(3, 150 + i * 26, x => paint.oval(x + cycle([-24, 24], i), -150 - i * 92, 110 + i * 16, 40 + i * 7, '#F3E6CF')),
  ),
]);

const hedge = [
  merged(
    block(570, 0, 600, 270, '#8CC876', 20),
    row(7, 90, x => disc(570 + x, 270, 110, '#8CC876')),
  ),
  row(12, 50, (x, i) => disc(590 + x, cycle([70, 230, 140, 280, 180], i), 22, cycle([white, '#F7A3B7'], i))),
];
const pillar = outlined(block(258, 0, 50, 370, '#F0D2A8', 6), block(258, 366, 68, 24, cream, 8));
/**
 * Drawn upright from the knot at y 385, near the pillar's top, and then tilted about that knot.
 * The second swaying value depends on the tilt, 2.6 for 24 and 1.95 for -2, so the balloons don't
 * move alike.
 */
const balloon = (x: number, angle: number, color: Color) =>
  painting(
    `balloon ${x} ${angle}`,
    { x, y: 385 },
    at(
      0,
      0,
      [line(ink, 4, 0, 0, 0, 110), outlined(peak(0, 98, 20, 16, color), paint.oval(0, 158, 80, 98, color))],
      1,
      angle,
    ),
    swaying(5, 2 + angle / 40),
  );
export const gardenWall = painting(
  'garden wall',
  GATE,
  bothSides([hedge, pillar]),
  balloon(-258, 24, '#F7A3B7'),
  balloon(-258, -2, sun),
  balloon(258, 16, '#B79BE0'),
);

/** The right half of the gate, from the middle to its hinges. */
const gateLeaf = [
  outlined({ color: PAINT, points: [{ x: 0, y: 0 }, { x: LEAF_WIDTH, y: 0 }, ...arc(0, 330, LEAF_WIDTH, 90, 0, 90)] }),
  [60, 120, 180].map(x => line('#4A9C8B', 5, x, 8, x, 400 - x * 0.14)),
  outlined(
    [60, 280].map(y => block(175, y, 116, 22, '#6F7C99', 10)),
    disc(34, 170, 36, sun),
  ),
];
export const closedGate = painting(
  'closed gate',
  GATE,
  bothSides(gateLeaf),
  picture('bow', 'ribbon', square(0, 290, 150)),
);
/**
 * Each leaf is foreshortened to 55 wide, and its outer edge is 440 tall against 330 at the hinges,
 * which makes it look swung towards the viewer. A scaleX of -1 gives the left one.
 */
export const openGate = node(
  'open gate',
  { ...GATE, active: false },
  ...[-1, 1].map(side =>
    painting(
      `leaf ${side}`,
      { scaleX: side },
      outlined(polygon(PAINT, 235, 0, 290, -50, 290, 390, 235, 330), disc(276, 150, 24, sun)),
    ),
  ),
);
