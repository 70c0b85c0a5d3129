/*
 * Builds a stadium backdrop from painted layers, ordered from back to front. The sky comes first,
 * then floodlights and the seat block, then three tiers of fans, and last the grass and track.
 * Each tier is drawn over the one behind it and gets a larger float reach the nearer it is: 4, 6,
 * then 8.
 */
import { type Color, node, part, shape } from '#engine';
import { cream, FloatEffect, paint, painting, WINDOW, white } from '#scenery';

const { at, block, bothSides, cycle, disc, edged, line, oval, peak, polygon, row, times, tinted } = paint;
const { width, height } = WINDOW;
const SEATS: Color = '#7C82C4';
const FURS: Color[] = ['#F3C07B', '#FFB3BA', '#FFFDF8', '#C99A6B', '#B9C0CF', '#FFD66B', '#A9DA90'];
const SHIRTS: Color[] = ['#FF7F6B', '#6CC6EA', '#FFCB45', '#8FD14F'];

/**
 * The number alone fixes the look, so a fan is the same on every build. Stepping the furs by 3
 * through a list of seven still reaches them all, and ears, furs and shirts repeat together only
 * after 84 fans.
 */
const fan = (i: number) => {
  const fur = cycle(FURS, i * 3);
  const ear = cycle([disc(22, 76, 22, fur), peak(18, 68, 24, 32, fur), oval(13, 90, 16, 44, fur)], i);
  const face = [bothSides(disc(11, 58, 7, '#493222')), oval(0, 43, 11, 12, '#493222')];
  return tinted([block(0, -20, 62, 56, cycle(SHIRTS, i), 22), bothSides(ear), disc(0, 52, 58, fur), face], SEATS, 0.5);
};
/**
 * The middle tier shifts by 44, half the seat spacing, so its fans stand between those behind.
 * Adding i * 5 starts each tier with a different fan.
 */
const tier = (y: number, i: number) => [
  painting(
    `fans ${i}`,
    { x: (i % 2) * 44, y },
    row(13, 88, (x, seat) => at(x, 0, fan(seat + i * 5))),
    part(FloatEffect, { reach: 4 + i * 2 }),
  ),
  painting(`rail ${i}`, { y }, block(0, -34, width, 42, paint.lighter(SEATS, 0.15))),
];
const floodlight = [
  polygon('#FFF6D018', 250, 590, 390, 560, 200, -100, -420, -100),
  line('#6A70B8', 14, 320, 300, 320, 560),
  at(
    320,
    570,
    [block(0, -44, 150, 88, '#6A70B8', 16), row(3, 44, x => row(2, 38, y => disc(x, y, 32, '#FFF6D0')))],
    1,
    10,
  ),
];

/** A running track under floodlights: full stands behind it, grass in front. */
export const stadium = node(
  'backdrop',
  WINDOW,
  shape('air', WINDOW, { fill: '#3F468F' }),
  painting('stands', {}, [
    bothSides(floodlight),
    block(0, -100, width, 420, SEATS),
    block(0, 310, width, 26, '#A4A9DE'),
  ]),
  ...[200, 100, 0].flatMap(tier),
  painting('track', {}, [
    block(0, -height / 2, width, height / 2 - 100, '#8CCB7E'),
    row(7, 200, x =>
      polygon('#9BD58B', x - 40, -300, x + 40, -300, x * 1.5 + 60, -height / 2, x * 1.5 - 60, -height / 2),
    ),
    edged(block(0, -100, width, 90, cream)),
    row(15, 80, (x, i) => peak(x, -14, 62, -56, paint.lighter(cycle(SHIRTS, i)))),
    edged(block(0, -305, width, 205, '#E58B6F')),
    times(4, i => block(0, -297 + i * 61, width, 6, white)),
  ]),
);
