/*
 * Describes a puzzle of three regions, the piglet's dungarees, boots and head, and leaves the
 * behaviour to Studio. One region may hold several outlines that take their colour together:
 * bothWays turns one boot or ear into a pair. The boots come before the dungarees, and the head
 * after them, so each later part covers the edge of the one beneath. Hearts and splashes wait for
 * the win; in the row of three drops the middle one, where x is 0, sits higher.
 */
import { farm, ink, paint, white } from '#scenery';
import { inHaystack } from './housings';
import { atLast, face, region, still } from './layers';
import { Studio, studio, taps } from './Studio';
import { backcloth, blot, bothWays, cloud, grass, heart, inked, outline, pen, round, scattered } from './sketching';

export class vantu_kel_level_267 extends Studio {}

const { at, block, bothSides, disc, line, oval, row } = paint;

/** A piglet on its way to the puddle. */
export default studio(vantu_kel_level_267, {
  startOrder: [1, 2, 0],
  colors: ['#55A0E1', '#8E3414', '#FAB4A0'],
  place: farm({ variant: 1, sunless: true }),
  stand: inHaystack,
  frame: '#8FD14F',
  painter: { animal: 'hen', wears: 'dungarees', hat: 'straw' },
  layers: [
    still(
      backcloth('#E6F6FB'),
      block(0, -280, 540, 130, '#CDEBA8'),
      at(-205, 225, cloud, 0.65),
      inked(oval(190, -235, 130, 44, '#A9DDF2')),
      scattered(grass('#8FC765'), -210, -220, -170, -260, 220, -180),
    ),
    still(
      inked(bothSides(line(white, 40, 80, 10, 150, -50))),
      inked(bothSides(disc(158, -58, 40, '#C98B6B'))),
      inked(block(0, -40, 190, 90, white, 30)),
    ),
    region(
      1,
      [-62, -205],
      bothWays(outline('M18 -130L100 -130L100 -195Q150 -200 150 -238Q150 -256 130 -256L18 -256')),
      shade =>
        bothSides([
          line(shade, 12, 18, -244, 150, -244),
          pen(shade, 6, 'M40 -175L80 -175', 'M104 -208Q126 -210 132 -224'),
        ]),
    ),
    region(
      0,
      [0, -70],
      [
        outline(
          'M-72 40L-44 40L-44 0L44 0L44 40L72 40L76 -25Q122 -60 112 -152L8 -152L0 -128L-8 -152L-112 -152Q-122 -60 -76 -25',
        ),
      ],
      shade => [
        pen(shade, 6, 'M-36 -40L36 -40L36 -66Q0 -104 -36 -66L-36 -40'),
        bothSides([line(shade, 14, 10, -143, 112, -143), inked(disc(58, -12, 13, '#FFCB45'))]),
      ],
    ),
    region(
      2,
      [-70, 110],
      [round(0, 128, 250, 205), ...bothWays(outline('M40 215Q90 275 138 258Q150 200 108 165'))],
      shade => [
        bothSides(blot(shade, 'M82 212Q104 244 124 242Q128 212 110 194')),
        inked(oval(0, 106, 80, 52, shade)),
        bothSides(oval(15, 106, 11, 20, ink)),
      ],
    ),
    ...face(0, 152, 1.15, 56),
    atLast(
      190,
      -205,
      row(3, 38, x => inked(oval(x, x ? 10 : 34, 18, 28, '#A9DDF2'))),
    ),
    atLast(195, 150, heart),
    atLast(-195, 90, heart),
  ],
});

/**
 * Starting from 1, 2, 0, the first three taps clear the canvas and stack the colours in that
 * order. Colour 0 is on top and goes first; 2 was lifted after 1, so region 2 has to be filled
 * before region 1.
 */
export const solve = taps(0, 1, 2, 0, 2, 1);
export { wrong } from './Studio';
