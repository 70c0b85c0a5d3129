/*
 * Makes the bathroom's backdrop function from three furniture layouts, one of which the variant
 * picks. Painting goes from back to front: wall, bubbles, tiles, floor, furniture, then the things
 * in the wings. The pieces defined here are combined with shared furniture, and their heights are
 * matched to it by hand, so a change to drawers also affects the basin.
 */
import {
  type Art,
  arc,
  at,
  block,
  bothSides,
  curve,
  cycle,
  darker,
  disc,
  dome,
  edged,
  lighter,
  line,
  merged,
  mirrored,
  oval,
  row,
  shade,
} from '../paint/art';
import { bottles, door, drawers, GLASS, METAL, plant, shelf, skyWindow } from '../paint/furniture';
import { LAMPLIGHT } from '../paint/nature';
import { gleam, plainWall, tiledFloor, wallTiles } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { white } from '../palette';

/**
 * The pipe rises at x -160 and bends over to about (-73, 428), where the shower head hangs. The
 * tub is drawn after the pipe and the foam, so it hides the pipe's foot and the lower part of the
 * bubbles.
 */
const tub = (s: Setting): Art => [
  shade(400),
  curve(darker(METAL, 0.1), 10, [{ x: -160, y: 140 }, ...arc(-116, 420, 44, 44, 180, 10)]),
  edged(dome(-72, 402, 70, 30, METAL)),
  merged(row(6, 50, (x, i) => disc(x + 10, 160, cycle([56, 80, 62], i), white))),
  edged(
    bothSides(block(120, 0, 30, 40, LAMPLIGHT, 12)),
    block(0, 22, 360, 136, white, 60),
    block(0, 132, 396, 28, lighter(s.accent, 0.5), 14),
  ),
];

/**
 * Two drawers are 2 × 56 + 40 = 152 high, and the bowl hangs from 200 by its negative height of
 * -48, so it rests exactly on them. It follows the tap to hide the tap's foot at 190.
 */
const basin = (s: Setting): Art => [
  edged(oval(0, 390, 160, 210, s.accent), oval(0, 390, 132, 182, GLASS)),
  gleam(-10, 400),
  drawers(lighter(s.second, 0.2), 190, 2),
  line(darker(METAL, 0.1), 10, 0, 190, 0, 232, 22, 232),
  edged(dome(0, 200, 150, -48, white)),
];

/**
 * Hangs down from its origin, so it is placed by the height of the rail. The towels start above
 * the rail and cover it, as if folded over.
 */
const towels = (s: Setting): Art => [
  edged(
    block(0, -6, 190, 10, METAL, 5),
    block(-40, -130, 70, 140, s.accent, 10),
    block(40, -100, 70, 110, s.second, 10),
  ),
  block(-40, -108, 66, 9, white),
  block(40, -78, 66, 9, white),
];

const washer: Art = [
  shade(220),
  edged(block(0, 0, 190, 210, white, 16), disc(0, 88, 128, METAL), disc(0, 88, 96, GLASS)),
  row(3, 30, x => disc(x + 36, 182, 15, METAL)),
  gleam(0, 80),
];

/**
 * Passed to s.furniture for all three layouts, so that a bare scene leaves the mat out too.
 */
const bathMat = (s: Setting) => edged(block(0, -220, 440, 100, lighter(s.second, 0.4), 46));

/**
 * The tiles reach 418 or 258 with their border, and the bubbles are strewn from 440 up, clear of
 * both.
 */
export const bathroom = scenery('wall', s => [
  plainWall(s),
  s.strew(440, s.above, 240, () => [disc(0, 0, 46, lighter(s.wall, 0.55)), disc(36, 32, 20, lighter(s.wall, 0.55))]),
  wallTiles(s, s.any(5, 3), lighter(s.wall, 0.6)),
  tiledFloor(s, s.floor(lighter(s.accent, 0.35))),
  s.furniture(
    [at(-170, -26, tub(s)), at(250, -20, basin(s)), at(-10, 500, shelf(150, bottles(s)), 0.85)],
    [
      at(-250, -20, basin(s)),
      at(220, 370, skyWindow(s, 170, 170)),
      at(20, 300, towels(s)),
      at(260, -20, washer),
      at(260, 192, bottles(s)),
    ],
    [
      at(190, -26, mirrored(tub(s))),
      at(-230, 380, skyWindow(s, 170, 170)),
      at(-200, 270, towels(s), 0.85),
      at(-330, -24, plant(s)),
    ],
  ),
  s.furniture(bathMat(s), bathMat(s), bathMat(s)),
  s.wings(door(s), at(0, 320, towels(s)), washer, plant(s)),
]);
