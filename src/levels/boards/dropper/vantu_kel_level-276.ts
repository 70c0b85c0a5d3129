/*
 * Describes a cake of five regions and three flames that leave the picture separately. The flames
 * are built once and used twice, as layers and as what departs, so both places mean the same
 * objects. Layer order hides the joins: the candles stand from 60 to 192, and the icing drawn
 * after them reaches up to 84 and covers their feet. The wicks come before the candles, which
 * cover their lower ends.
 */
import { ink, paint, papered, swaying } from '#scenery';
import { asPresent } from './housings';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, blot, GLEAM, inked, outline, pen, scallops, scattered, slab, twinkle } from './sketching';

export class vantu_kel_level_276 extends Studio {}

const { at, disc, line, oval, peak, row, times } = paint;

/**
 * The foot of the flame is at the origin and its tip at 58, so whoever places it gives the point
 * where it sits on the wick.
 */
const flame = [inked(blot('#FF9F43', 'M0 0C-34 4 -18 36 0 58C18 36 34 4 0 0')), oval(0, 16, 15, 24, '#FFF0A8')];

/**
 * The x values must match those of the candles and wicks, 88 apart. A wick ends at 210, so a flame
 * placed at 204 overlaps it by 6 and leaves no gap.
 */
const flames = [-88, 0, 88].map(x => atLast(x, 204, flame, swaying(10, 0.5)));

/** A birthday cake whose candles wait to be lit. It blows them out itself. */
export default studio(vantu_kel_level_276, {
  startOrder: [1, 4, 3, 0, 2],
  colors: ['#EB3C64', '#FFCD5F', '#FFD7C3', '#7D96E3', '#FFF5A6'],
  place: papered({ variant: 1 }),
  stand: asPresent,
  frame: '#FFCB45',
  painter: { animal: 'hamster', wears: 'partyDress', hat: 'party' },
  departs: { layers: flames, x: -3000, y: 200 },
  ending: { says: '喂！我还没许愿呢！', feels: 'cry' },
  layers: [
    still(
      backcloth('#D8F3EC'),
      row(8, 66, (x, i) => peak(x, 280, 56, -44, i % 2 ? '#FFC9D6' : '#FFF6E3')),
      row(3, 88, x => line(ink, 5, x, 190, x, 210)),
    ),
    region(
      3,
      [0, -228],
      [outline('M-245 -170L245 -170Q240 -225 90 -232L120 -268L-120 -268L-90 -232Q-240 -225 -245 -170')],
      shade => [row(9, 50, x => disc(x, -203, 15, shade)), line(shade, 12, -120, -260, 120, -260)],
    ),
    region(1, [-125, -135], [slab(0, -182, 390, 130, 18)], shade => [
      line(shade, 14, -195, -171, 195, -171),
      scattered(oval(0, 0, 30, 20, shade), -165, -115, -125, -146, -85, -118, 85, -144, 125, -115, 165, -144),
    ]),
    ...face(0, -138, 0.8),
    region(0, [0, -48], [outline(`M-198 20L198 20${scallops(200, -200, -78, 6, -9)}`)], shade =>
      row(7, 56, (x, i) => [oval(x, -40 - (i % 2) * 20, 22, 16, shade), disc(x + 14, -32 - (i % 2) * 20, 6, GLEAM)]),
    ),
    region(
      4,
      [0, 145],
      [-88, 0, 88].map(x => slab(x, 60, 56, 132, 10)),
      shade => times(3, i => row(3, 88, x => line(shade, 15, x - 30, 96 + i * 32, x + 30, 116 + i * 32))),
    ),
    region(
      2,
      [0, 38],
      [outline(`M-206 2Q-215 84 -150 84L150 84Q215 84 206 2${scallops(206, -206, 2, 5, -12)}`)],
      shade => row(5, 80, x => at(x, 40, pen(shade, 11, 'M-22 -4C-20 30 26 24 20 0Q12 -16 -2 0'))),
    ),
    ...flames,
    atLast(-205, 160, twinkle),
    atLast(205, 150, twinkle),
  ],
});

/**
 * Paints return in the reverse of the order they were lifted. From [1, 4, 3, 0, 2], taps 0, 1 and
 * 3 lift 1, 4 and 0, and 0 fills region 0. Regions 3 and 2 are then filled as soon as 3 and 2 have
 * been lifted, and the last two taps put down 4 and 1.
 */
export const solve = taps(0, 1, 3, 0, 2, 3, 4, 2, 4, 1);
export { wrong } from './Studio';
