/*
 * Describes a puzzle of four regions, a hamburger that flies to the painter and shrinks to
 * nothing. The burger's layers serve twice: lunch adds a flag and a face for the picture and the
 * departure, while finished turns the bare burger, with the same colours, into the small one shown
 * by the snack van. Only the departure differs from an ordinary Studio.
 */
import type { Color } from '#engine';
import { paint, street, white } from '#scenery';
import { atLast, face, finished, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, heart, inked, outline, pen, scallops, scattered, slab, twinkle } from './sketching';
import { snackVan } from './stands';

export class vantu_kel_level_273 extends Studio {
  /** The hamburger flies into the painter's mouth, and not behind his head. */
  protected override depart(departure: NonNullable<Studio['departure']>) {
    // The canvas takes the painter's place in the drawing order before the base class starts the
    // departure, so the order is already right when the flight begins.
    this.dropPaintGame.node.index = this.painter.node.index;
    super.depart(departure);
  }
}

const { at, block, line, oval, polygon, row } = paint;

/**
 * Shared by the puzzle and the van's small burger, so a change here keeps the two alike. The order
 * is fixed by the region numbers: 0 lettuce, 1 cheese, 2 bun, 3 meat.
 */
const colors: Color[] = ['#69CD91', '#FFE17D', '#F2BE96', '#D87F1E'];

/**
 * Both halves of the bun are one region and come first, so the fillings lie over their cut edges.
 */
const burger = [
  region(
    2,
    [-120, 130],
    [
      outline('M-205 62C-215 265 215 265 205 62Q0 40 -205 62'),
      outline('M-200 -150L200 -150Q210 -240 130 -240L-130 -240Q-210 -240 -200 -150'),
    ],
    shade => [
      scattered(
        at(0, 0, oval(0, 0, 22, 12, '#FFF6E3'), 1, 25),
        -120,
        160,
        -60,
        188,
        30,
        192,
        105,
        170,
        150,
        120,
        -160,
        110,
      ),
      pen(shade, 16, 'M-205 76Q0 54 205 76', 'M-180 -222Q0 -240 180 -222'),
    ],
  ),
  region(3, [-110, -132], [slab(0, -172, 440, 110, 46)], shade =>
    row(7, 56, x => line(shade, 10, x - 10, -152, x + 10, -118)),
  ),
  region(1, [0, -62], [outline('M-212 0L212 0L222 -82L120 -76L10 -128L-100 -76L-222 -86')], shade =>
    scattered(oval(0, 0, 28, 20, shade), -165, -58, -80, -50, 10, -88, 75, -55, 170, -55),
  ),
  region(
    0,
    [0, 15],
    [outline(`M-205 62Q0 44 205 62Q245 40 228 -6${scallops(228, -228, -6, 7, -14)}Q-245 40 -205 62`)],
    shade => row(7, 65, x => pen(shade, 6, `M${x} 44L${x} -4`, `M${x - 15} 8L${x} 24L${x + 15} 8`)),
  ),
];

/**
 * The flag's stick starts at y 200, below the bun's top, and is drawn first so that the bun hides
 * its foot.
 */
const lunch = [
  still(inked(line('#E7C193', 5, 0, 200, 0, 262)), inked(polygon('#FF7F6B', 6, 266, 66, 248, 6, 230))),
  ...burger,
  ...face(0, 128, 1.05),
];

/** A hamburger, which the painter can't resist. */
export default studio(vantu_kel_level_273, {
  startOrder: [3, 2, 1, 0],
  colors,
  place: street({ variant: 0 }),
  stand: snackVan(finished(burger, colors)),
  frame: '#E8505B',
  painter: { animal: 'bear', wears: 'checkedShirt', hat: 'bandana' },
  departs: { layers: lunch, x: 165, y: -400, scale: 0 },
  ending: { feels: 'yum', does: 'eat' },
  layers: [
    still(
      backcloth('#D9ECFB'),
      block(0, -280, 540, 90, white),
      row(5, 108, x => [block(x - 27, -280, 54, 45, '#FFB9B0'), block(x + 27, -235, 54, 45, '#FFB9B0')]),
    ),
    ...lunch,
    atLast(-220, 215, twinkle),
    atLast(215, 220, heart),
  ],
});

/**
 * The start 3, 2, 1, 0 is two swapped pairs. Taps 0, 1 and 2 lift 3, 2 and 1; then 1 and 2 are
 * filled, 3 gives up 0 for region 0, and the 3 lifted first goes in last.
 */
export const solve = taps(0, 1, 2, 1, 2, 3, 0, 3);
export { wrong } from './Studio';
