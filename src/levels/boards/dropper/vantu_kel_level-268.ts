/*
 * Describes a puzzle of three regions: hull, sails and sea. The two sails are outlines of a single
 * region, so one tap paints both, and the mast stands behind them in a still layer. The sea is
 * listed after the hull and its face because its wavy edge near y -148 has to cover the hull's
 * bottom, which reaches down to -185.
 */
import { beach, paint } from '#scenery';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, below, cloud, fish, inked, outline, pen, scallops, scattered, twinkle, wavelet } from './sketching';
import { asSail } from './stands';

export class vantu_kel_level_268 extends Studio {}

const { at, disc, line, polygon, star } = paint;

/** A boat under sail at night, when the sea is darkest. */
export default studio(vantu_kel_level_268, {
  startOrder: [1, 2, 0],
  colors: ['#E1AF69', '#A0DCFF', '#191F51'],
  place: beach({ variant: 4 }),
  stand: asSail,
  frame: '#FF7F6B',
  painter: { animal: 'duck', wears: 'sailor' },
  photo: true,
  ending: { does: 'salute' },
  layers: [
    still(
      backcloth('#B9A6E0'),
      disc(-185, 195, 110, '#FFF0B8'),
      at(195, 205, cloud, 0.8),
      scattered(star(0, 0, 24, '#FFF0B8', 4), -95, 245, -240, 125, 240, 20, 110, 250, -235, -40),
      inked(line('#A9714B', 10, 0, -60, 0, 255)),
      inked(polygon('#FF7F6B', 6, 262, 66, 246, 6, 230)),
    ),
    region(
      1,
      [70, 50],
      [outline('M16 218Q170 130 185 -22L16 -22'), outline('M-16 190Q-120 110 -165 -22L-16 -22')],
      shade => [
        pen(shade, 16, 'M-170 10Q0 30 190 8'),
        pen(shade, 8, 'M-150 110Q0 130 170 108'),
        star(70, 150, 36, shade),
      ],
    ),
    region(
      0,
      [-10, -100],
      [outline('M-205 -42Q0 -62 215 -36Q190 -150 120 -185L-130 -185Q-190 -130 -205 -42')],
      shade => [
        pen(shade, 5, 'M-205 -78Q0 -98 215 -72', 'M-205 -116Q0 -136 215 -110'),
        scattered(inked(disc(0, 0, 28, '#FFF6E3')), -135, -88, 140, -84),
      ],
    ),
    ...face(0, -98, 0.8),
    region(2, [0, -225], [below(scallops(-270, 270, -148, 6, -12))], shade =>
      scattered(wavelet(shade), -200, -205, -100, -245, 10, -205, 110, -248, 205, -208),
    ),
    atLast(-210, -150, at(0, 0, fish('#FF9F5A'), 0.9, 40)),
    atLast(-195, 70, twinkle),
    atLast(225, 90, twinkle),
  ],
});

/**
 * No region starts with its own colour, so each has to be tapped at least twice, once to lift and
 * once to fill. Six taps are therefore the fewest for three regions.
 */
export const solve = taps(0, 1, 2, 0, 2, 1);
export { wrong } from './Studio';
