/*
 * Describes a parrot as one list of layers, which is spread into the picture and also named as
 * what departs. The backcloth, fronds and branch stay outside that list, so they remain when the
 * bird goes. Within it the order builds the body from tail to head, with the beak after the head
 * it overlaps.
 */
import type { Color } from '#engine';
import { ink, paint, papered, white } from '#scenery';
import { atLast, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, blot, heart, inked, outline, pen, round, scattered } from './sketching';
import { inGallery } from './stands';

export class vantu_kel_level_277 extends Studio {}

const { at, disc, line, oval, row } = paint;

/**
 * Lies along the x axis from its root near the origin, so an angle alone aims it. In the picture
 * the angles -40, -140 and 130 point three fronds inwards from their corners.
 */
const frond = [blot('#B5E09A', 'M6 0Q110 70 220 0Q110 -70 6 0'), line('#97CC7A', 5, 6, 0, 200, 0)];
/**
 * A function, unlike the frond and the note, because its colour is the shade that a region passes
 * in when it paints its details. It is centred on the origin so that scattered can repeat it.
 */
const feather = (color: Color) => pen(color, 6, 'M-15 0Q0 -22 15 0');
const note = [oval(-8, -18, 28, 22, ink), pen(ink, 6, 'M3 -16L3 26Q10 12 22 10')];

/**
 * Anything added here flies off with the bird, the notes and the heart included. The legs reach
 * down to -134, across the branch at about -124, so the list must follow the branch in layers for
 * the toes to grip it. Crest and head are two shapes of region 1 and take one paint.
 */
const parrot = [
  region(
    3,
    [-105, -190],
    [
      outline(
        'M-70 -40Q-170 -140 -195 -245Q-160 -262 -138 -228Q-125 -280 -88 -262Q-70 -245 -68 -222Q-35 -255 -18 -222L30 -80',
      ),
    ],
    shade => pen(shade, 7, 'M-80 -100L-138 -228', 'M-35 -110L-68 -222', 'M-110 -140L-165 -228'),
  ),
  still(
    inked(
      scattered(
        row(2, 16, x => line('#FF9F5A', 11, x, 0, x, -34)),
        35,
        -100,
        85,
        -100,
      ),
    ),
  ),
  region(2, [90, -10], [outline('M-40 110C-110 20 -70 -110 40 -110C150 -110 175 20 120 110')], shade =>
    scattered(feather(shade), 70, 30, 115, 15, 85, -20, 118, -45, 65, -62),
  ),
  region(
    0,
    [-55, -10],
    [outline('M-20 85C-110 90 -150 -30 -160 -105Q-125 -112 -105 -90Q-80 -108 -55 -82C30 -70 55 70 -20 85')],
    shade => [
      scattered(feather(shade), -55, 45, -12, 35),
      pen(shade, 7, 'M-70 0Q-80 -50 -105 -90', 'M-25 -5Q-30 -50 -55 -82'),
    ],
  ),
  region(
    1,
    [-5, 150],
    [round(45, 150, 190, 176), outline('M-20 205Q-75 215 -80 255Q-45 258 -20 240Q-20 272 5 270Q35 255 50 225')],
    shade => [
      pen(shade, 7, 'M10 220Q-20 225 -55 245', 'M25 228L5 255'),
      scattered(feather(shade), -10, 115, 30, 92),
      inked(disc(72, 170, 46, white)),
      disc(77, 170, 20, ink),
    ],
  ),
  still(
    inked(blot('#6B5A52', 'M118 130Q150 100 165 125L130 150')),
    inked(blot('#FF9F5A', 'M118 185C185 200 210 140 180 100Q165 135 116 135Q108 160 118 185')),
  ),
  atLast(62, 128, oval(0, 0, 34, 20, '#FF8FA0')),
  atLast(215, 225, note),
  atLast(-170, 150, heart),
  atLast(225, 30, note),
];

/** A parrot on its branch, which has sat long enough. */
export default studio(vantu_kel_level_277, {
  startOrder: [1, 3, 0, 2],
  colors: ['#64C8E1', '#F5DC64', '#FFD2BE', '#5A699B'],
  place: papered({ variant: 0, wall: '#C9707A', horizon: -340 }),
  stand: inGallery,
  frame: '#FFCB45',
  painter: { animal: 'monkey', wears: 'beachShirt', hat: 'beret' },
  photo: true,
  departs: { layers: parrot, x: 300, y: 1150 },
  ending: { says: '我的杰作飞了！', feels: 'afraid', does: 'wave' },
  layers: [
    still(
      backcloth('#E3F5D2'),
      at(-270, 280, frond, 1, -40),
      at(270, 280, frond, 1, -140),
      at(270, -280, frond, 1, 130),
      inked(pen('#B9834F', 24, 'M-262 -135Q0 -110 262 -140')),
    ),
    ...parrot,
  ],
});

/**
 * From [1, 3, 0, 2], taps 0, 1 and 2 lift 1, 3 and 0, and region 0 takes the 0. Tap 3 lifts 2 for
 * region 2, which leaves 3 and then 1 on top for the regions of those numbers.
 */
export const solve = taps(0, 1, 2, 0, 3, 2, 3, 1);
export { wrong } from './Studio';
