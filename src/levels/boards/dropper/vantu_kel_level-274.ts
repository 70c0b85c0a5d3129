/*
 * Sets up a picture of four regions that starts with two pairs of colours exchanged, and hands it
 * to studio with the painter, the place and the stand. A region's index ties it to its entry in
 * colors, while its position in layers decides what it covers. The lower scoop ends flat at -90
 * and the glass begins at -78, so the glass has to come later to hide that edge; the cherry in the
 * same way hides the foot of its stem at 225.
 */
import { ink, paint, park } from '#scenery';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, blot, GLEAM, heart, inked, outline, pen, round, scallops, scattered, twinkle } from './sketching';
import { onIceCreamCart } from './stands';

export class vantu_kel_level_274 extends Studio {}

const { at, block, bothSides, disc, line, oval, row, times } = paint;

/** A sundae: peach below, blueberry above. */
export default studio(vantu_kel_level_274, {
  startOrder: [1, 0, 3, 2],
  colors: ['#466496', '#FFDCC8', '#D2E1FF', '#E1323C'],
  place: park({ variant: 2, time: 'dusk' }),
  stand: onIceCreamCart,
  frame: '#FF9DB5',
  painter: { animal: 'penguin', wears: 'waistcoat', hat: 'beret' },
  layers: [
    still(
      backcloth('#DDF5E6'),
      row(5, 108, x => block(x, -280, 54, 560, '#CBEDD9')),
      block(0, -280, 540, 70, '#FFF6E3'),
      at(
        95,
        110,
        [
          inked(block(0, 0, 34, 150, '#F2C98A', 6)),
          times(4, i => line('#B9834F', 6, -14, 30 + i * 30, 14, 44 + i * 30)),
        ],
        1,
        -28,
      ),
    ),
    region(1, [-105, -25], [outline(`M-175 -90C-200 90 200 90 175 -90`)], shade => [
      pen(shade, 7, 'M-150 -48Q-125 -68 -100 -50', 'M100 -50Q125 -68 150 -48'),
      scattered(blot(shade, 'M-22 8Q0 -30 24 10Q0 -4 -22 8'), -110, -5, 112, -8),
    ]),
    region(2, [0, 90], [outline(`M-112 45C-135 205 135 205 112 45${scallops(112, -112, 32, 4, -13)}`)], shade => [
      scattered(disc(0, 0, 20, shade), -72, 62, -40, 112, 20, 60, 72, 92, 30, 122, -18, 40),
      pen(GLEAM, 8, 'M-88 88Q-82 118 -60 134'),
    ]),
    still(pen(ink, 6, 'M0 225Q6 258 36 266')),
    region(3, [0, 192], [round(0, 192, 92, 86)], shade => [
      pen(shade, 9, 'M-8 164Q24 164 30 194'),
      oval(-18, 206, 16, 20, GLEAM),
    ]),
    region(
      0,
      [-110, -125],
      [
        outline(
          'M-205 -78L205 -78Q190 -200 34 -212L30 -232Q95 -238 100 -262L-100 -262Q-95 -238 -30 -232L-34 -212Q-190 -200 -205 -78',
        ),
      ],
      shade => [
        line(shade, 18, -205, -90, 205, -90),
        bothSides(pen(shade, 7, 'M150 -110Q140 -160 95 -185')),
        line(shade, 10, -100, -256, 100, -256),
      ],
    ),
    ...face(0, -148, 0.95),
    atLast(-185, 170, twinkle),
    atLast(210, 60, twinkle),
    atLast(-205, 60, heart),
  ],
});

/**
 * Each index comes twice: the first tap lifts that region's paint, the second fills it with the
 * paint lifted last. From [1, 0, 3, 2], regions 0 and 1 give up 1 and 0, then take 0 and 1;
 * regions 2 and 3 do the same.
 */
export const solve = taps(0, 1, 0, 1, 2, 3, 2, 3);
export { wrong } from './Studio';
