/*
 * Paints a living room over wallpaper, with panelling in some pictures and none in others. Three
 * furniture sets centre on a television, a bookcase or a fireplace, each with a seat and a window.
 * Floor pieces that stand further back have a higher y, as with the lamp at -14 behind the seat at
 * -26, and are listed earlier.
 */
import { type Art, arch, at, block, dome, edged, lighter, shining } from '../paint/art';
import {
  bookcase,
  books,
  curtainedWindow,
  door,
  drawers,
  framed,
  lamp,
  METAL,
  plant,
  roundRug,
  seat,
  wallClock,
} from '../paint/furniture';
import { LAMPLIGHT, TIMBER } from '../paint/nature';
import { floorboards, gleam, panelling, wallpaper } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream } from '../palette';

/**
 * The log is listed after the flames so that it covers their flat base at 18. Books and plant
 * stand at 248 because the mantel ends at 222 + 24 = 246.
 */
const fireplace = (s: Setting): Art => [
  edged(block(0, 0, 270, 230, '#EFCDB8', 6), arch(0, 0, 150, 166, '#B39A92'), block(0, 222, 306, 24, cream, 8)),
  shining(dome(0, 18, 84, 92, '#FFC08A'), dome(0, 18, 44, 54, LAMPLIGHT)),
  edged(block(0, 4, 110, 20, TIMBER, 10)),
  at(-70, 248, books(s, 3)),
  at(80, 248, plant(s), 0.42),
];

/**
 * The screen leaves an even frame of 14 on all four sides, so resizing the case means resizing
 * both.
 */
const television = (s: Setting): Art => [
  drawers(TIMBER, 250, 1),
  edged(block(0, 96, 70, 24, METAL, 6), block(0, 114, 220, 140, '#A9B4C6', 16)),
  block(0, 128, 192, 112, lighter(s.second, 0.5), 8),
  gleam(-40, 180),
];

export const livingRoom = scenery('wall', s => [
  wallpaper(s),
  s.any<Art>(panelling(s), false),
  floorboards(s),
  s.furniture(
    [
      at(-190, 310, curtainedWindow(s)),
      at(130, 400, framed(s)),
      at(270, 350, framed(s, 90, 110)),
      at(50, -14, lamp(s)),
      at(-190, -26, seat(s.accent)),
      at(250, -22, television(s)),
    ],
    [
      at(-270, -18, bookcase(s)),
      at(200, 310, curtainedWindow(s)),
      at(-50, 480, wallClock(s)),
      at(210, -26, seat(s.second, 1)),
      at(350, -26, plant(s)),
    ],
    [
      at(220, -14, fireplace(s)),
      at(220, 390, framed(s, 190, 140)),
      at(-220, 310, curtainedWindow(s, 160)),
      at(-340, -14, lamp(s, 220)),
      at(-190, -26, seat(s.accent, 1)),
    ],
  ),
  at(0, -170, roundRug(lighter(s.second, 0.35))),
  s.wings(door(s), bookcase(s), [plant(s), at(0, 380, framed(s))], [seat(s.second, 1), at(0, 320, curtainedWindow(s))]),
]);
