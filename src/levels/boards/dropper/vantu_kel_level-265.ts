/*
 * Sets up a painting puzzle of five regions, mostly as data handed to studio. A region's first
 * argument is its number, which is also the index of its right colour in colors, while startOrder
 * tells which colour it holds at the beginning. Layers paint in list order and y grows upwards, so
 * the sky on the whole canvas comes first and sea, island and rocks go over it.
 */
import type { Color } from '#engine';
import { beach, paint } from '#scenery';
import { inSandcastle } from './housings';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import {
  below,
  bird,
  blot,
  cloud,
  fish,
  heart,
  inked,
  outline,
  pen,
  scallops,
  scattered,
  wavelet,
  wholeCanvas,
} from './sketching';

export class vantu_kel_level_265 extends Studio {}

const { at, bothSides, disc, star } = paint;

const frond: Color = '#58B368';
/**
 * Both leaves start at the trunk's top, 0 22, and bothSides mirrors them, so two paths give four
 * leaves.
 */
const palm = inked(
  pen('#B9834F', 10, 'M0 -70Q-8 -20 0 22'),
  bothSides([blot(frond, 'M0 22Q30 62 62 14Q34 26 0 22'), blot(frond, 'M0 22Q16 78 44 66Q24 50 0 22')]),
);

/**
 * This list is used twice, in layers to draw it and in departs to send it off. The smaller cloud
 * at -10 192 is not in it and so takes no part in the departure.
 */
const puff = [atLast(0, 205, at(0, 0, cloud, 1.15)), atLast(85, 235, at(0, 0, heart, 0.8))];

/** A volcano on an island, behind black rocks of lava. Its puff rises out of the picture. */
export default studio(vantu_kel_level_265, {
  startOrder: [3, 0, 1, 4, 2],
  colors: ['#3BD7B8', '#FFB468', '#3C321E', '#B45A32', '#8AD7E3'],
  place: beach({ variant: 3, time: 'dusk', bare: true }),
  stand: inSandcastle,
  frame: '#FFCB45',
  painter: { animal: 'tortoise', wears: 'tourist' },
  departs: { layers: puff, x: 60, y: 900 },
  layers: [
    region(4, [-185, 130], [wholeCanvas], shade =>
      scattered(pen(shade, 7, 'M-40 0L30 0', 'M-12 -18L50 -18'), -205, 140, 195, 110, 140, 245, -215, 50),
    ),
    still(at(-180, 220, cloud, 0.9), at(205, 190, bird)),
    region(0, [0, -240], [below('M-270 -50L270 -50')], shade =>
      scattered(wavelet(shade), -215, -205, -110, -245, 10, -232, 125, -248, 220, -210),
    ),
    region(1, [0, -150], [outline('M-250 -120C-245 -30 245 -30 250 -120C240 -215 -240 -215 -250 -120')], shade => [
      scattered(disc(0, 0, 10, shade), -200, -125, -165, -150, -60, -160, -20, -140, 40, -168, 175, -145, 210, -120),
      star(110, -150, 42, shade),
      star(-110, -145, 30, shade),
    ]),
    region(3, [0, 60], [outline('M-190 -90Q-85 50 -58 165Q0 145 58 165Q85 50 190 -90')], shade => [
      blot(shade, `M-70 170L70 170${scallops(72, -72, 122, 4, -12)}`),
      bothSides(pen(shade, 7, 'M72 60Q90 20 115 -5')),
    ]),
    ...face(0, 58, 0.9),
    still(at(-165, 0, palm), at(168, 4, palm, 1.1), at(-112, -24, palm, 0.8)),
    region(
      2,
      [0, -75],
      [
        outline(
          'M-222 -104L-204 -48L-160 -30L-128 -62L-92 -40L-58 -34L-30 -66L18 -46L52 -52L78 -74L112 -32L164 -24L196 -52L220 -104Q0 -122 -222 -104',
        ),
      ],
      shade =>
        pen(
          shade,
          6,
          'M-160 -30L-172 -62L-150 -88',
          'M-58 -34L-70 -70',
          'M18 -46L8 -76L30 -96',
          'M112 -32L122 -66L104 -92',
          'M164 -24L172 -58',
          'M-104 -76L-92 -96',
        ),
    ),
    atLast(-10, 192, at(0, 0, cloud, 0.6)),
    ...puff,
    atLast(-205, -215, at(0, 0, fish('#FF7F6B'), 0.8, 30)),
  ],
});

/**
 * A tap on a filled region lifts its colour onto a stack, and a tap on an empty one drops the last
 * colour lifted. Taps 0 and 1 lift 3 and 0, and 0 goes home; 2 lifts 1, which goes home; 3 and 4
 * lift 4 and 2, then 2, 4 and 3 empty the stack.
 */
export const solve = taps(0, 1, 0, 2, 1, 3, 4, 2, 4, 3);
export { wrong } from './Studio';
