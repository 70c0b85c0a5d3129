/*
 * Paints a café with a brick wall, panelling and a floor picked from two kinds. Small pieces build
 * larger ones: a cup appears on the shelf, on the table and inside the coffee machine on the bar.
 * The second arrangement is symmetrical, with bothSides mirroring a window and table around a
 * central picture, while the other two set the bar against one side.
 */
import type { Color } from '#engine';
import {
  type Art,
  arc,
  arch,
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
  row,
  shade,
  times,
} from '../paint/art';
import {
  curtainedWindow,
  door,
  framed,
  GLASS,
  jars,
  METAL,
  pendant,
  plant,
  shelf,
  skyWindow,
} from '../paint/furniture';
import { TIMBER } from '../paint/nature';
import { brickWall, floorboards, panelling, tiledFloor } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * The handle comes first so that the cup body hides its ends: it reaches x 34 while the body stops
 * at 25, leaving a loop of 9 in view.
 */
const cup = (color: Color): Art => [
  curve(darker(color, 0.2), 5, arc(22, 22, 12, 10, -90, 90)),
  edged(dome(0, 38, 50, -38, color)),
];
const cups = (s: Setting) => row(3, 70, (x, i) => at(x, 0, cup(cycle([white, s.accent, s.second], i))));

/**
 * The cup stands at 158 because the white top ends at 118 + 38 = 156; move them together.
 */
const tableForTwo = (s: Setting): Art => [
  shade(330),
  bothSides([
    line(darker(TIMBER, 0.15), 9, 158, 190, 150, 0),
    line(darker(TIMBER, 0.15), 9, 96, 80, 90, 0),
    edged(block(122, 76, 80, 18, s.accent, 9)),
  ]),
  edged(block(0, 0, 14, 140, TIMBER), dome(0, 0, 80, 18, TIMBER), block(0, 118, 180, 38, white, 14)),
  at(0, 158, cup(s.second)),
];

/**
 * The counter slab covers y 164 to 186 and is listed after the machine and the glass dome, so it
 * hides their lower edges at 180 and 184. The cup follows the dark recess for the same reason, or
 * the recess would cover it.
 */
const bar = (s: Setting): Art => [
  edged(
    block(0, 0, 380, 170, TIMBER, 6),
    block(-90, 180, 130, 120, METAL, 14),
    arch(90, 184, 110, 96, GLASS),
    block(90, 186, 70, 40, s.accent, 10),
    block(0, 164, 404, 22, cream, 8),
  ),
  block(-90, 190, 96, 58, darker(METAL, 0.15), 6),
  at(-90, 190, cup(white), 0.8),
  row(3, 32, x => disc(x - 90, 274, 15, white)),
  row(7, 52, x => block(x, 10, 4, 146, darker(TIMBER, 0.1))),
];

/**
 * Four entries rise from y 38 in steps of 38, the last at 152, which fits the board's 12 to 188; a
 * fifth at 190 would fall outside.
 */
const menu = (s: Setting): Art => [
  edged(block(0, 0, 170, 200, TIMBER, 10)),
  block(0, 12, 146, 176, '#9DB5AC', 4),
  times(4, i => [block(-16, 38 + i * 38, 76, 7, cream, 3), disc(46, 41 + i * 38, 14, s.accent)]),
];

export const cafe = scenery('wall', s => [
  brickWall(s),
  panelling(s, lighter(s.second, 0.25), 150),
  s.any(floorboards(s), tiledFloor(s)),
  s.furniture(
    [
      at(-190, -22, bar(s)),
      at(-200, 420, shelf(250, cups(s))),
      at(220, 290, curtainedWindow(s, 170)),
      at(230, -30, tableForTwo(s), 0.85),
    ],
    [
      bothSides([at(210, 250, skyWindow(s, 200, 210)), at(210, -30, tableForTwo(s), 0.9)]),
      at(0, 380, framed(s, 100, 120)),
    ],
    [
      at(200, -22, bar(s)),
      at(230, 350, menu(s)),
      at(-210, 330, shelf(250, jars(s))),
      at(-210, 460, shelf(250, cups(s))),
      at(-290, -24, plant(s)),
    ],
  ),
  bothSides(at(335, s.top - 60, pendant(s), 0.8)),
  s.wings(door(s), [tableForTwo(s), at(0, 300, skyWindow(s))], [tableForTwo(s), at(0, 320, menu(s))]),
]);
