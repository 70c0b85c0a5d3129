/*
 * Draws the setting of the dressing-table close-up: three loose items, a swaying clock and the
 * backdrop. The backdrop stacks the mirror, her shoulders and the table, and holds the clock as a
 * child. The items stay outside it, so that the level can lay her face between backdrop and items.
 * Shared constants keep mirror, table and items lined up.
 */
import { node, picture } from '#engine';
import { dot, drawn, inked, oval as ovalSvg, patterned, plain, repeated, stroke, topPicture, tube } from '#puppet';
import { beckoning, coral, paint, painting, square, sun, swaying, white } from '#scenery';

const { arch, block, disc, edged, line, outlined, oval, row, times } = paint;

/**
 * Upper edge of the table: the cloth rises from -490 by 490 - 280 = 210, and the mirror arches
 * start 10 lower so that no gap shows.
 */
const TABLE = -280;
const ITEM = [-100, -100, 200, 200] as const;

/**
 * The teeth are drawn first, so the spine, which reaches down to -6, covers their tops at -10.
 */
const comb = drawn(
  'vanity comb',
  ITEM,
  () =>
    `<g transform="rotate(-24)">${
      repeated(7, i => tube(`M${i * 23 - 69} -10V40`, 9, '#4FC1B0', 5)) +
      inked('M-82-6V-24Q-82-48-54-48H54Q82-48 82-24V-6Z', '#4FC1B0', 6) +
      stroke('M-56-30H10', '#B5EDE4', 7)
    }</g>`,
);
const napkins = drawn('vanity napkins', ITEM, () =>
  [
    inked('M-40 6Q-66-40-58-72Q-26-58-6-90Q20-62 56-72Q60-30 40 6Z', white, 6),
    stroke('M-14 0Q-20-30-10-56M16 0Q22-24 26-44', '#C9DCEA', 5),
    patterned(
      'M-74 0H74Q86 0 86 12V66Q86 78 74 78H-74Q-86 78-86 66V12Q-86 0-74 0Z',
      '#6FB7EA',
      repeated(9, i => dot(i * 20 - 80, i % 2 ? 24 : 54, 7, white)),
      6,
    ),
  ].join(''),
);
const coffee = drawn('vanity coffee', ITEM, () =>
  [
    repeated(3, i => stroke(`M${i * 30 - 42} -46q-12-12 0-24t0-22`, white, 8)),
    tube('M44-4C96-14 96 56 40 50', 12, coral, 6),
    inked('M-72-22H48V48Q48 78 18 78H-42Q-72 78-72 48Z', coral, 6),
    ovalSvg(-12, -22, 60, 16, '#7A4A2E', 6),
    plain('M-4 6L-32 42H-14L-20 68L10 30H-8Z', sun),
  ].join(''),
);
/**
 * The level pairs items with body parts, bad looks and good looks by index, so this order must
 * match its lists.
 */
const ITEMS = { comb, napkins, coffee };
/**
 * Gives -230, 0 and 230; the ovals on the table use it too, so each item keeps its own one beneath
 * it.
 */
const itemX = (i: number) => (i - 1) * 230;
export const items = Object.entries(ITEMS).map(([name, drawing], i) =>
  picture(name, drawing, square(itemX(i), -375, 200), beckoning(0.06, 1 + i * 0.2)),
);

const bulb = (x: number, y: number) => [disc(x, y, 84, '#FFF6D070'), edged(disc(x, y, 42, '#FFF6C9'))];
export const clock = picture('clock', 'alarm-clock-plain', square(290, -245, 120), swaying(7, 0.25));

export const vanity = node(
  'close-up',
  {},
  painting('mirror', {}, [
    block(0, -950, 1700, 1900, '#D9C6EE'),
    times(12, i => row(15, 120, x => disc(x + (i % 2) * 60, TABLE + 50 + i * 100, 22, '#E7DAF6'))),
    outlined(arch(0, TABLE - 10, 690, 710, '#F58FA8'), arch(0, TABLE - 10, 570, 655, '#E6F6FC')),
    line(white, 22, -250, -60, -190, 10),
    line(white, 12, -250, -110, -210, -64),
    paint.bothSides([
      times(3, i => bulb(315, -210 + i * 120)),
      [10, 32, 54].map(turn => paint.at(0, 75, bulb(315, 0), 1, turn)),
    ]),
  ]),
  picture('shoulders', topPicture('cardigan'), { y: -370, scale: 2.2 }),
  painting('table', {}, [
    outlined(
      block(0, -970, 1720, 480, '#E9B98A'),
      block(0, -490, 1720, 490 + TABLE, '#FFF1DC'),
      block(0, -516, 1720, 30, '#F6D7B0'),
    ),
    row(3, 460, x => edged(block(x, -680, 400, 130, '#F3CB9F', 16), disc(x, -615, 34, sun))),
    times(3, i => edged(oval(itemX(i), -440, 210, 60, '#FBD5DF'))),
  ]),
  clock,
);
