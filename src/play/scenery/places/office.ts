/*
 * Paints an office with a seamed wall, low panelling and a floor of tiles or boards. Wall seams
 * are shifted by half their spacing of 250 and run to s.above; the panelling comes after them and
 * covers the lower part. Furniture sets combine the desk with a city view, a chart or shared
 * pieces, and the same desk, chart and view return as wings.
 */
import { type Art, at, block, cycle, darker, edged, lighter, row, shade, times } from '../paint/art';
import {
  bookcase,
  door,
  drawers,
  GLASS,
  METAL,
  pinboard,
  plant,
  seat,
  skyWindow,
  table,
  wallClock,
} from '../paint/furniture';
import { floorboards, gleam, panelling, plainWall, tiledFloor } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * The number of buildings follows the width: 420 gives 5, spanning 348, and 300 gives 3. They are
 * painted over the window, so the count is rounded down to keep them inside its frame.
 */
const skyline = (s: Setting, width: number): Art => [
  skyWindow(s, width, 300),
  row(Math.floor(width / 76), 72, (x, i) => {
    // Storeys come from the height divided by 34: 134 gives 3 rows of windows and 70 gives 2, the
    // upper of which ends at 63, below the roof at 78.
    const height = cycle([110, 70, 134, 90], i);
    return [
      block(x, 8, 60, height, i % 2 ? '#B7C9E2' : '#CAD8EA'),
      times(Math.floor(height / 34), up => block(x, 24 + up * 30, 36, 9, cream)),
    ];
  }),
];

const desk = (s: Setting): Art => [
  table(300),
  at(74, 0, drawers(s.second, 110, 2), 0.85),
  edged(
    block(-30, 150, 50, 28, METAL, 5),
    block(-30, 172, 160, 108, '#A9B4C6', 12),
    block(100, 151, 34, 38, s.accent, 8),
  ),
  block(-30, 184, 136, 84, GLASS, 5),
  gleam(-50, 218),
];

/**
 * Bars start at y 22, so the tallest, 108, reaches 130 on a sheet 160 high.
 */
const chart = (s: Setting): Art => [
  edged(block(0, 0, 200, 160, white, 10)),
  row(4, 40, (x, i) => block(x, 22, 26, cycle([40, 70, 56, 108], i), i % 2 ? s.accent : s.second, 5)),
];

const cooler: Art = [
  shade(120),
  edged(block(0, 0, 90, 170, white, 10), block(0, 170, 76, 104, '#C4E6F6', 26), block(0, 90, 52, 52, METAL, 8)),
  gleam(0, 214),
];

export const office = scenery('wall', s => [
  plainWall(s),
  s.across(250, x => block(x + 125, 0, 5, s.above, darker(s.wall, 0.04))),
  panelling(s, lighter(s.wall), 130),
  s.any(tiledFloor(s, s.floor('#C5CFDC')), floorboards(s)),
  s.furniture(
    [
      at(-110, 260, skyline(s, 420)),
      at(260, 470, wallClock(s)),
      at(-200, -26, desk(s)),
      at(270, -20, drawers(METAL, 140, 4)),
      at(270, 246, plant(s), 0.5),
    ],
    [
      at(-220, 350, chart(s)),
      at(200, 350, pinboard(s)),
      at(-300, -20, cooler),
      at(-180, -24, plant(s), 0.9),
      at(210, -26, desk(s)),
    ],
    [at(140, 260, skyline(s, 380)), at(-270, -18, bookcase(s)), at(200, -26, seat(s.accent))],
  ),
  s.wings(door(s), [desk(s), at(0, 380, chart(s))], cooler, at(0, 280, skyline(s, 300))),
]);
