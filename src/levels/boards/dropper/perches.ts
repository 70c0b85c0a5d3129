/*
 * Draws the supports that hold the pipette's glass, each paired with the height at which the glass
 * goes. Stand puts one on the floor through `withGlass` and adds GLASS_DEPTH to the same height to
 * place the pipette, so glass and pipette meet the support only while that height matches its
 * drawing.
 */
import type { Color } from '#engine';
import { coral, cream, ink, paint, sun, water, white, wood } from '#scenery';
import { bale, present, STEEL, TIMBER } from './furniture';
import { blot, inked, pen } from './sketching';

const { at, block, bothSides, darker, disc, line, oval, polygon, row, times } = paint;

/** What the pipette's glass stands on until the first tap. The art stands on its origin. */
export interface Perch {
  height: number;
  art: paint.Art;
}

const perch = (height: number, ...art: paint.Art[]): Perch => ({ height, art });

/** How far above its perch the pipette's tip rests. */
export const GLASS_DEPTH = 28;
/**
 * The glass comes after the art so that it is painted over it. It is 52 tall, so a tip resting at
 * GLASS_DEPTH is 24 below the rim.
 */
export const withGlass = ({ height, art }: Perch): paint.Art => [
  art,
  inked(block(0, height, 72, 52, '#DCF1F8', 14)),
  oval(0, height + 42, 56, 12, '#9CCFE3'),
];

export const stool = perch(
  147,
  inked(bothSides(line(wood, 14, 42, 4, 28, 125)), line(wood, 10, -34, 50, 34, 50)),
  inked(block(0, 123, 112, 20, wood, 9)),
);

/**
 * A bale is 116 * 0.61, or about 71, tall here, and steps of 75 leave room for the ink between
 * bales. The top one ends near 296.
 */
export const hayStack = perch(
  300,
  times(4, i => at(i % 2 ? 4 : -4, i * 75, bale, 0.61)),
);

export const mooringPost = perch(
  330,
  inked(block(0, 0, 76, 326, TIMBER, 10)),
  times(3, i => inked(line(cream, 12, -40, 220 + i * 18, 40, 226 + i * 18))),
  inked(pen(cream, 8, 'M40 226Q80 130 130 176')),
);

export const wafer = perch(
  230,
  inked(block(0, 0, 90, 22, white, 10)),
  inked(polygon('#E7A95C', -12, 22, 12, 22, 50, 206, -50, 206)),
  times(3, i => bothSides(line(TIMBER, 4, -18 - i * 9, 64 + i * 46, 26 + i * 9, 104 + i * 46))),
  inked(block(0, 204, 112, 22, '#F2C98A', 10)),
);

export const loudspeaker = perch(
  280,
  inked(block(0, 0, 108, 276, darker(TIMBER, 0.3), 12)),
  [66, 160, 232].map((y, i) => [inked(disc(0, y, i < 2 ? 76 : 40, '#F2DDB4')), disc(0, y, i < 2 ? 30 : 16, ink)]),
);

/**
 * The cut face is centred on 80 and reaches from 68 to 92, so a height of 84 sets the glass on the
 * wood and not on its far rim.
 */
export const stump = perch(
  84,
  inked(blot(TIMBER, 'M-66 0Q-46 20 -46 80L46 80Q46 20 66 0')),
  row(3, 26, x => line(darker(TIMBER, 0.3), 4, x, 14, x, 56)),
  inked(oval(0, 80, 94, 24, '#F5DDB0')),
);

export const flourSack = perch(
  130,
  inked(blot(cream, 'M-44 126Q-66 60 -56 0L56 0Q66 60 44 126')),
  inked(disc(0, 60, 58, water)),
  [line(white, 4, 0, 40, 0, 78), times(2, i => bothSides(line(white, 6, 2, 52 + i * 14, 11, 61 + i * 14)))],
);

export const pedestal = perch(
  310,
  inked(block(0, 0, 70, 300, white)),
  row(3, 20, x => line(STEEL, 5, x, 40, x, 268)),
  [0, 282].map(y => inked(block(0, y, 108, 24, white, 8))),
);

export const hydrant = perch(
  150,
  inked(block(0, 74, 112, 30, sun, 8)),
  inked(block(0, 0, 68, 140, '#E8505B', 8)),
  [0, 128].map(y => inked(block(0, y, 92, 18, '#E8505B', 6))),
  inked(disc(0, 88, 30, sun)),
);

const carton = (x: number, y: number) => [inked(block(x, y, 104, 86, wood, 4)), block(x, y + 52, 22, 34, cream)];
export const cartons = perch(184, carton(4, 0), carton(-6, 94));

/**
 * Each present starts 4 above the lid below it: 130 gives 134, and 134 + 90 gives 228. A change to
 * one height must be carried into all that follows, including the perch's own 330.
 */
export const giftTower = perch(
  330,
  present(100, 130, water, white),
  at(0, 134, present(84, 90, sun, coral)),
  at(0, 228, present(74, 98, '#B79BE0', cream)),
);

const CAP: Color = '#F2554D';
export const toadstool = perch(
  190,
  inked(block(0, 0, 44, 140, cream, 16)),
  inked(blot(CAP, 'M-66 124Q-64 186 -30 188L30 188Q64 186 66 124Q0 110 -66 124')),
  [disc(-36, 148, 22, white), disc(4, 164, 18, white), disc(38, 144, 24, white)],
);

/** Without gravity the glass needs only a tether. */
export const tether = perch(420, inked(pen(white, 7, 'M70 120C-70 160 60 300 0 420')));

export const steamers = perch(
  240,
  times(5, i => [
    inked(block(i % 2 ? 4 : -3, i * 48, 108, 42, '#E8D29A', 8)),
    line('#B99A52', 4, -48, 28 + i * 48, 48, 28 + i * 48),
  ]),
);

export const bucket = perch(
  104,
  inked(polygon(water, -56, 0, 56, 0, 42, 100, -42, 100)),
  inked(block(0, 0, 122, 16, white, 8)),
  paint.star(0, 58, 48, white),
);
