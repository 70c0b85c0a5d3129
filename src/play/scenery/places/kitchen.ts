/*
 * Paints a kitchen where the worktop sets the heights of much else. Its slab ends at 190 and it is
 * placed at -16, so the surface lies at 174, which is where jars, bottles and plants stand. Taps
 * are placed at 170 and listed before it, so the slab hides their feet, while the stove is listed
 * after it to stand in front.
 */
import type { Color } from '#engine';
import { type Art, arc, at, block, curve, cycle, darker, disc, dome, edged, lighter, row, shade } from '../paint/art';
import { bottles, curtainedWindow, door, jars, METAL, plant, shelf, skyWindow, wallClock } from '../paint/furniture';
import { TIMBER } from '../paint/nature';
import { gleam, plainWall, tiledFloor, wallTiles } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * Even doors have the knob on the right and odd ones on the left, so doors 0 and 1 meet like a
 * pair. The inner panel loses 32 of the height, so the height must be well above that.
 */
const cupboards = (color: Color, count: number, height: number): Art =>
  row(count, 120, (x, i) => [
    edged(block(x, 0, 120, height, color, 6)),
    block(x, 16, 90, height - 32, lighter(color, 0.3), 8),
    disc(x + (i % 2 ? -32 : 32), height / 2, 12, darker(color, 0.25)),
  ]);

/**
 * The slab is 16 wider than the doors, 8 on each side: 5 doors give 616. In the second arrangement
 * its left end is then 130 - 308 = -178, just clear of the fridge, which ends at -185.
 */
const worktop = (s: Setting, count: number): Art => [
  cupboards(lighter(s.accent, 0.2), count, 170),
  edged(block(0, 168, count * 120 + 16, 22, cream, 8)),
];

const stove = (s: Setting): Art => [
  edged(
    block(0, 0, 180, 188, white, 10),
    block(0, 24, 140, 100, METAL, 14),
    block(0, 190, 100, 58, s.second, 14),
    dome(0, 248, 108, 20, s.second),
  ),
  row(4, 36, x => disc(x, 156, 17, METAL)),
  gleam(0, 66),
];

const fridge = (color: Color): Art => [
  shade(220),
  edged(
    block(0, 0, 190, 270, color, 20),
    block(0, 270, 190, 140, color, 20),
    block(-66, 170, 12, 76, white, 6),
    block(-66, 292, 12, 50, white, 6),
  ),
  at(26, 310, [block(0, 0, 52, 62, white, 3), disc(0, 58, 13, '#F5A794')], 1, -6),
];

/**
 * The extra first point makes the straight stem; the arc then runs from its right end over the top
 * to 190 degrees, a little past half a turn, so the spout tips downwards.
 */
const tap: Art = curve(darker(METAL, 0.1), 11, [{ x: 24, y: 0 }, ...arc(0, 44, 24, 24, 0, 190)]);

/**
 * Handles hang from y 0 down to -60 and the rail comes last to cover their upper ends. The
 * smallest pan, 40 across, just touches its handle at -60, so a smaller one would come loose.
 */
const pans = (s: Setting): Art => [
  row(3, 74, (x, i) =>
    edged(
      block(x, -60, 10, 60, TIMBER, 4),
      disc(x, -80, cycle([62, 40, 54], i), cycle([METAL, s.accent, s.second], i)),
    ),
  ),
  edged(block(0, -6, 240, 10, METAL, 5)),
];

export const kitchen = scenery('wall', s => [
  plainWall(s),
  wallTiles(s, 4, lighter(s.wall, 0.65)),
  tiledFloor(s),
  s.furniture(
    [
      at(-210, 410, cupboards(lighter(s.accent, 0.2), 3, 160)),
      at(200, 330, skyWindow(s)),
      at(200, 170, tap),
      at(-300, 174, jars(s, 2)),
      at(0, -16, worktop(s, 7)),
      at(-90, -18, stove(s)),
    ],
    [
      at(-280, -20, fridge(lighter(s.second, 0.4))),
      at(210, 480, shelf(260, jars(s))),
      at(210, 420, pans(s)),
      at(-50, 490, wallClock(s)),
      at(130, -16, worktop(s, 5)),
      at(40, 174, bottles(s)),
      at(250, -18, stove(s)),
    ],
    [
      at(0, 320, curtainedWindow(s)),
      at(-270, 420, shelf(170, jars(s, 2))),
      at(270, 420, shelf(170, bottles(s))),
      at(0, 170, tap),
      at(280, 174, plant(s), 0.55),
      at(0, -16, worktop(s, 7)),
      at(-270, -18, stove(s)),
    ],
  ),
  s.wings(door(s), fridge(white), [worktop(s, 3), at(0, 360, skyWindow(s))], [worktop(s, 3), at(0, 520, pans(s))]),
]);
