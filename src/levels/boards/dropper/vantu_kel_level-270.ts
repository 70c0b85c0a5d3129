/*
 * Describes a puzzle of four regions, cake, paper case, icing and cherry, stacked into one
 * cupcake. The same array is drawn in the picture and given to departs, so the cupcake leaves as a
 * whole, growing to 1.36, while plate and rays stay behind.
 */
import type { Color } from '#engine';
import { ink, kitchen, paint, white } from '#scenery';
import { asOven } from './housings';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, GLEAM, heart, inked, outline, pen, round, scallops, scattered, slab, twinkle } from './sketching';

export class vantu_kel_level_270 extends Studio {}

const { at, cycle, line, oval, polygon, times } = paint;

/**
 * Six sprinkles share these three colours: cycle starts over after the third, so sprinkles 0 and 3
 * match.
 */
const sprinkles: Color[] = ['#6CC6EA', white, '#8FD14F'];

/**
 * Listed from back to front. The case's wavy top near y -92 covers the cake's lower edge at -110,
 * and the icing covers the cake's top. The stalk comes before the cherry, whose top is at 244, so
 * the stalk's foot at 235 is hidden.
 */
const cupcake = [
  region(3, [0, -42], [slab(0, -110, 350, 135, 56)], shade =>
    scattered(oval(0, 0, 18, 12, shade), -140, -45, -95, -62, -50, -40, 10, -66, 60, -42, 105, -62, 145, -40),
  ),
  region(0, [-100, -145], [outline(`M-122 -248${scallops(-168, 168, -92, 7, 8)}L122 -248`)], shade =>
    [-3, -2, 2, 3].map(i => line(shade, 8, i * 46, -98, i * 34, -246)),
  ),
  ...face(0, -170),
  region(
    2,
    [0, 70],
    [
      outline(
        `M-165 5C-190 55 -150 80 -118 80C-135 125 -90 142 -66 138C-60 185 60 185 66 138C90 142 135 125 118 80C150 80 190 55 165 5${scallops(165, -165, 5, 5, -11)}`,
      ),
    ],
    shade => [
      pen(shade, 8, 'M-118 80Q-20 48 80 66', 'M-66 138Q0 112 56 122'),
      [
        [-120, 30, 30],
        [-50, 25, -40],
        [40, 28, 50],
        [115, 40, -20],
        [-50, 100, 10],
        [70, 98, -50],
      ].map(([x, y, angle], i) => at(x!, y!, line(cycle(sprinkles, i), 7, -7, 0, 7, 0), 1, angle)),
    ],
  ),
  still(pen(ink, 6, 'M0 235Q-4 262 -34 268')),
  region(1, [0, 200], [round(0, 200, 94, 88)], shade => [
    pen(shade, 9, 'M-8 171Q24 171 31 202'),
    oval(-18, 214, 16, 20, GLEAM),
  ]),
];

/** A cupcake with a cherry on top, and too much baking powder. */
export default studio(vantu_kel_level_270, {
  startOrder: [1, 3, 0, 2],
  colors: ['#B496FF', '#EB1919', '#FFDCDC', '#FFD250'],
  place: kitchen({ variant: 0 }),
  stand: asOven,
  frame: '#6CC6EA',
  painter: { animal: 'mouse', wears: 'baker' },
  departs: { layers: cupcake, x: 0, y: 88, scale: 1.36 },
  ending: { feels: 'amazed', hands: 'cheeks' },
  layers: [
    still(
      backcloth('#DDF1FB'),
      times(6, i => at(0, 0, polygon('#EEF9FE', 0, 0, -70, 260, 70, 260), 1, i * 60)),
      inked(oval(0, -245, 380, 44, white)),
    ),
    ...cupcake,
    atLast(-190, 190, heart),
    atLast(190, 170, twinkle),
    atLast(220, -130, heart),
    atLast(-222, -120, twinkle),
  ],
});

/**
 * From 1, 3, 0, 2, the first three taps stack 1, 3 and 0, and 0 goes home at once. Tap 3 then
 * lifts 2 onto the pile, which comes off as 2, 3, 1.
 */
export const solve = taps(0, 1, 2, 0, 3, 2, 3, 1);
export { wrong } from './Studio';
