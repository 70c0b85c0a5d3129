/*
 * Describes a puzzle of four regions in which the whole lorry drives off at the end. The lorry's
 * layers sit in one array that goes both into the picture and into departs, so load, body, face
 * and wheels leave together while road and hills stay. On the road, every second course of bricks
 * is shifted by 45, half the 90 between joints.
 */
import type { Color } from '#engine';
import { ink, paint, shop } from '#scenery';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, cloud, heart, inked, outline, pen, round, scattered, slab, sunshine } from './sketching';
import { onPorters } from './stands';

export class vantu_kel_level_269 extends Studio {}

const { arc, at, curve, disc, dome, line, oval, polygon, row, times } = paint;

/**
 * Only the rim and pores take the given shade; the inside is left unpainted, so the region's own
 * colour shows through and changes with it.
 */
const orange = (color: Color) => [
  curve(color, 6, arc(0, 0, 35, 35, 0, 360)),
  at(6, 18, oval(0, 0, 22, 11, '#5DB04F'), 1, 30),
  scattered(disc(0, 0, 5, color), -12, -10, 2, -18, 14, -8),
];

/**
 * Order matters here: the heap of oranges ends at y 20 and the body's side rises to 35, so the
 * body hides the heap's straight lower edge. The wheels come last to lie over the body.
 */
const lorry = [
  region(
    2,
    [-80, 105],
    [
      outline(
        'M-228 20C-255 80 -215 110 -188 102C-205 160 -150 175 -126 160C-125 225 -35 225 -34 160C-10 175 45 160 28 102C55 110 95 80 68 20',
      ),
    ],
    shade => scattered(orange(shade), -192, 60, -118, 58, -42, 58, 32, 60, -152, 124, -80, 116, -8, 124, -80, 172),
  ),
  region(
    0,
    [-30, -25],
    [slab(-78, -100, 320, 135, 14), outline('M70 -100L70 105L165 105Q185 105 195 85L222 15Q250 10 250 -20L250 -100')],
    shade => [
      pen(shade, 8, 'M-238 5L76 5', 'M-238 -35L76 -35', 'M76 105L76 -100', 'M100 -10L125 -10'),
      inked(polygon('#EAF7FB', 100, 20, 100, 82, 168, 82, 192, 20)),
      inked(oval(244, -32, 24, 34, '#FFE58F')),
    ],
  ),
  ...face(143, 52, 0.55),
  region(1, [-140, -120], [round(-140, -120, 124), round(150, -120, 124)], shade =>
    scattered(
      [
        times(10, i => at(0, 0, line(shade, 8, 44, 0, 60, 0), 1, i * 36)),
        disc(0, 0, 44, '#E6E8F0'),
        disc(0, 0, 14, ink),
      ],
      -140,
      -120,
      150,
      -120,
    ),
  ),
];

/** A lorry full of oranges on a brick road, which leaves the picture when it is ready. */
export default studio(vantu_kel_level_269, {
  startOrder: [1, 2, 3, 0],
  colors: ['#3282DC', '#32393B', '#FFB964', '#7D2D28'],
  place: shop({ variant: 2 }),
  stand: onPorters,
  frame: '#8FD14F',
  painter: { animal: 'raccoon', wears: 'safetyVest', hat: 'flat' },
  departs: { layers: lorry, x: 900, y: 0 },
  layers: [
    still(
      backcloth('#E6F6FB'),
      dome(-130, -150, 280, 190, '#D3EEB5'),
      dome(140, -150, 260, 130, '#C2E5A0'),
      at(180, 215, cloud),
    ),
    region(3, [0, -225], [below('M-270 -150L270 -150')], shade =>
      times(3, i => [
        line(shade, 6, -270, -193 - i * 43, 270, -193 - i * 43),
        row(6, 90, x => line(shade, 6, x + (i % 2) * 45, -150 - i * 43, x + (i % 2) * 45, -193 - i * 43)),
      ]),
    ),
    ...lorry,
    atLast(-195, 205, at(0, 0, sunshine, 0.9)),
    atLast(-232, -125, at(0, 0, cloud, 0.45)),
    atLast(70, 180, heart),
  ],
});

/**
 * From 1, 2, 3, 0, taps 0 and 1 lift 1 and 2, then 3 lifts 0, which fits the emptied region 0. Tap
 * 2 lifts 3 for region 3, and 2 and 1 follow from the stack. At most three colours are held at
 * once.
 */
export const solve = taps(0, 1, 3, 0, 2, 3, 2, 1);
export { wrong } from './Studio';
