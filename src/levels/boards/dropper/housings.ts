import type { Color } from '#engine';
import { beckoning, coral, cream, ink, leaf, lilac, paint, pink, sun, swaying, white } from '#scenery';
import { bale, STEEL, TIMBER } from './furniture';
import { atLast, still } from './layers';
import { bucket, flourSack, giftTower, hayStack, loudspeaker, tether } from './perches';
import { housing } from './Stand';
import { blot, heart, inked, pen, scattered, steam, twinkle } from './sketching';
import { guest } from './stands';

// What a painting on the floor is built into. The origin is the middle of the top, on which the painter stands beyond
// x 130. Bubbles show above y 160.

const { at, block, bothSides, cycle, darker, disc, dome, line, polygon, row, times } = paint;

const body = (color: Color, radius = 16) => inked(block(0, -636, 620, 632, color, radius));

/** The pig who sat for the portrait is not flattered. */
export const inHaystack = housing('left', hayStack, [
  still(
    times(5, i => row(3, 214, x => at(x, -636 + i * 127, bale, 1.08))),
    at(-200, 2, bale, 0.8),
    inked(line(TIMBER, 10, 40, 0, 70, 120), pen(STEEL, 7, 'M52 160Q44 118 70 116Q96 108 104 148', 'M70 116L80 156')),
  ),
  guest({ animal: 'pig', wears: 'dungarees', feels: 'angry', hands: 'hips', does: 'sit' }, -70, 0, 185),
]);

/** The painting is the screen of an old television with its colours out of tune. */
export const asTelevision = housing('right', loudspeaker, [
  still(
    body(darker(TIMBER, 0.15), 40),
    at(-10, 0, [
      inked(bothSides([line(STEEL, 6, 0, 30, 84, 140), disc(84, 140, 20, coral)])),
      inked(dome(0, 0, 110, 50, '#5E5560')),
    ]),
    inked(block(-190, 0, 170, 76, '#F2DDB4', 14)),
    [-230, -160].map((x, i) => at(x, 38, [inked(disc(0, 0, 44, cream)), line(ink, 7, 0, 0, 0, 16)], 1, 50 - i * 110)),
  ),
  atLast(-10, 22, inked(disc(0, 0, 18, leaf)), beckoning(0.2)),
  atLast(-10, 120, twinkle),
]);

/** The cupcake is seen through the door of an oven. */
export const asOven = housing('left', flourSack, [
  still(
    inked(block(0, -10, 600, 96, '#F6FBFD', 20)),
    row(3, 62, (x, i) => at(x + 30, 46, [inked(disc(0, 0, 40, coral)), line(white, 6, 0, 0, 0, 14)], 1, i * 70)),
    body(white),
    at(-180, 0, [
      inked(block(0, 4, 170, 12, '#5E5560', 4)),
      inked(block(0, 74, 196, 14, '#5E5560', 7)),
      inked(block(0, 20, 150, 86, '#E8505B', 16)),
      scattered(disc(0, 0, 16, white), -44, 48, 0, 72, 44, 48),
      inked(disc(0, 140, 22, sun), dome(0, 108, 156, 26, sun)),
    ]),
  ),
  atLast(-180, 160, steam),
]);

const loop = inked(blot(sun, 'M0 30C60 190 200 130 150 40Q110 0 0 30'));
export const asPresent = housing('right', giftTower, [
  still(
    body(lilac, 8),
    inked(block(0, -22, 640, 22, pink, 8)),
    at(-90, 0, [bothSides([loop, pen('#E0A21F', 6, 'M30 42Q80 70 112 66')]), inked(block(0, 2, 64, 64, sun, 20))]),
  ),
  atLast(-270, 100, twinkle),
  atLast(-90, 34, heart),
]);

const signals = (...colors: Color[]) => row(3, 46, (x, i) => inked(disc(x, 0, 28, cycle(colors, i))));
/** The painting is the big screen of a moon base, where all lamps are red until it is right. Beside them stands a model. */
export const moonBase = (model: paint.Art) =>
  housing('left', tether, [
    still(
      body(darker(STEEL, 0.2), 30),
      inked(polygon(STEEL, -110, 0, 120, 0, 104, 96, -94, 96)),
      at(5, 68, signals('#E8505B')),
      line('#2E4A52', 30, -70, 26, 80, 26),
      line('#6CF0B0', 5, -70, 26, -24, 26, -10, 38, 8, 14, 24, 30, 80, 26),
      at(-200, 73, model, 0.31),
    ),
    atLast(5, 68, signals(leaf), beckoning(0.06, 0.5)),
  ]);

const SAND: Color = '#F2CF8A';
const turret = (width: number, height: number) => [
  inked(
    block(0, 0, width, height - 18, SAND),
    row(3, width / 2.6, x => block(x, height - 20, width / 4.4, 20, SAND)),
  ),
  paint.arch(0, height - 86, 26, 44, TIMBER),
];
const shell = [
  inked(blot('#FFD9C9', 'M-12 0L-32 24Q-34 52 0 52Q34 52 32 24L12 0')),
  pen(coral, 4, 'M-6 10L-18 36', 'M0 10L0 40', 'M6 10L18 36'),
];
export const inSandcastle = housing('right', bucket, [
  still(
    inked(line(white, 5, -70, 90, -70, 156), polygon(coral, -68, 158, -16, 142, -68, 126)),
    inked(row(10, 60, x => block(x, -4, 32, 30, '#E8BE74'))),
    at(-240, 0, turret(120, 150)),
    at(-70, 0, turret(130, 104)),
    body('#E8BE74', 6),
    at(60, 0, shell),
  ),
  atLast(-240, 190, inked(paint.star(0, 0, 70, coral)), swaying(12, 0.8)),
  atLast(40, 110, heart),
]);
