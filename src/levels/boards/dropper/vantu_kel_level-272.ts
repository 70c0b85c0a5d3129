/*
 * Describes a puzzle of four regions: sleeve, coffee, foam and table. The glass with its handle is
 * a still layer between table and coffee, and since the coffee is narrower, 124 against 142 on
 * each side near the top, a strip of glass stays visible around it. Sleeve, face and foam then go
 * over the coffee in that order. There is no departs entry; steam and hearts are added at the win.
 */
import type { Color } from '#engine';
import { livingRoom, paint, white } from '#scenery';
import { asTelevision } from './housings';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, blot, GLEAM, heart, inked, outline, pen, scallops, scattered, steam } from './sketching';

export class vantu_kel_level_272 extends Studio {}

const { at, disc, oval } = paint;

/**
 * The shade fills the bean while its crease keeps a fixed dark brown. The tilt of 30 degrees is
 * applied here, inside the drawing, so scattered only has to place finished beans.
 */
const bean = (color: Color) => at(0, 0, [oval(0, 0, 42, 28, color), pen('#3D1B19', 3, 'M-18 0Q0 8 18 0')], 1, 30);

/** Coffee in a glass, with a sleeve and a cap of foam. */
export default studio(vantu_kel_level_272, {
  startOrder: [2, 3, 1, 0],
  colors: ['#8EC3CF', '#6C3431', '#E6B286', '#CD7A32'],
  place: livingRoom({ variant: 1, tone: 'lilac', time: 'night', bare: true }),
  stand: asTelevision,
  frame: '#B9834F',
  painter: { animal: 'sloth', feels: 'sleep', wears: 'cardigan', accessory: 'spectacles' },
  layers: [
    still(
      backcloth('#F3DFE6'),
      scattered(disc(0, 0, 22, '#FBF0F3'), -220, 220, -190, 100, -230, -20, 210, 230, 230, 110, -130, 240),
    ),
    region(3, [-190, -210], [below('M-270 -125L270 -125')], shade => [
      pen(
        shade,
        6,
        'M-270 -175L270 -175',
        'M-270 -232L270 -232',
        'M-170 -125L-170 -175',
        'M190 -175L190 -232',
        'M-60 -232L-60 -280',
      ),
    ]),
    still(
      inked(oval(0, -195, 300, 60, white)),
      inked(pen('#EAF7FB', 20, 'M120 70C225 80 215 -90 105 -85')),
      inked(blot('#EAF7FB', 'M-142 130L142 130L108 -185Q0 -215 -108 -185')),
    ),
    region(1, [0, 45], [outline('M-124 120L124 120L94 -172Q0 -196 -94 -172')], shade => [
      scattered(bean(shade), -65, 45, 0, 30, 68, 50),
      pen(GLEAM, 8, 'M-104 70L-98 15'),
    ]),
    region(0, [-80, -75], [outline('M-134 -8Q0 -26 134 -8L120 -138Q0 -158 -120 -138')], shade =>
      pen(shade, 11, 'M-134 -22Q0 -40 134 -22', 'M-120 -124Q0 -144 120 -124'),
    ),
    ...face(0, -82, 0.85),
    region(
      2,
      [0, 145],
      [
        outline(
          `M-148 100C-180 150 -130 180 -95 172C-80 215 -20 215 0 200C40 225 95 205 98 172C140 182 180 145 148 100${scallops(148, -148, 100, 4, -11)}`,
        ),
      ],
      shade => [
        blot(shade, 'M0 122C-56 156 -22 190 0 164C22 190 56 156 0 122'),
        scattered(disc(0, 0, 14, shade), -110, 130, -75, 150, 80, 145, 115, 125),
      ],
    ),
    atLast(0, 212, at(0, 0, steam, 0.75)),
    atLast(-205, 120, heart),
    atLast(210, 170, heart),
  ],
});

/**
 * From 2, 3, 1, 0, taps 0, 1 and 2 lift 2, 3 and 1, and 1 drops into region 1. Tap 3 lifts 0,
 * which fits the long empty region 0, and the stack then gives 3 and 2.
 */
export const solve = taps(0, 1, 2, 1, 3, 0, 3, 2);
export { wrong } from './Studio';
