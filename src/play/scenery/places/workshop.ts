/*
 * Paints a workshop with a brick wall, a tiled or boarded floor and one of three arrangements of
 * tools, shelves and cartons. Larger pieces are put together from smaller ones, such as the
 * stacked cartons and the bench with its jars. Parts in a piece overlap by a few px, and the later
 * one hides the joint.
 */
import { type Art, at, block, bothSides, darker, disc, edged, lighter, polygon, row, shade, times } from '../paint/art';
import { bottles, door, drawers, jars, METAL, shelf, shelving, skyWindow, table } from '../paint/furniture';
import { TIMBER } from '../paint/nature';
import { brickWall, floorboards, tiledFloor } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream } from '../palette';

/**
 * Holes come before the tools that hang over them. Each handle and its metal part overlap, by 14
 * px on the left tool, 4 on the middle one and 8 on the right one.
 */
const pegboard = (s: Setting): Art => [
  edged(block(0, 0, 300, 210, lighter(TIMBER, 0.4), 12)),
  times(4, i => row(6, 48, x => disc(x, 32 + i * 48, 7, darker(TIMBER, 0.1)))),
  edged(
    block(-96, 40, 16, 120, TIMBER, 6),
    block(-96, 146, 64, 30, METAL, 6),
    polygon(METAL, -24, 130, 26, 130, 4, 26, -24, 26),
    block(0, 126, 54, 52, s.accent, 14),
    block(84, 40, 8, 80, METAL),
    block(84, 112, 26, 64, s.second, 11),
  ),
];

/**
 * All but the corner radius follows `size`: 100 gives a box 100 by 80 with a strip 20 wide from 50
 * to 78.
 */
const carton = (size: number): Art => [
  edged(block(0, 0, size, size * 0.8, '#E9C9A0', 6)),
  block(0, size * 0.5, size * 0.2, size * 0.28, cream),
];
/**
 * The upper carton stands at 106 because the one of 130 below it is 130 * 0.8 = 104 high. A new
 * size there needs a new height here.
 */
const cartons: Art = [shade(270), at(-58, 0, carton(130)), at(66, 0, carton(110)), at(-30, 106, carton(100))];

/**
 * Rungs reach 45 to each side and the rails start at 40, so the rails, drawn later, cover the rung
 * ends.
 */
const ladder: Art = edged(
  times(6, i => block(0, 44 + i * 60, 90, 14, TIMBER)),
  bothSides(block(48, 0, 16, 400, TIMBER, 7)),
);
/**
 * What stands on the table starts at 152, so a table of another height means changing the jars and
 * both blocks together.
 */
const workbench = (s: Setting): Art => [
  table(340),
  at(-80, 152, jars(s, 2)),
  edged(block(80, 152, 110, 50, s.accent, 8), block(80, 202, 50, 12, METAL, 5)),
];

/**
 * The floor is picked apart from the furniture, so an arrangement can't count on tiles or boards.
 */
export const workshop = scenery('wall', s => [
  brickWall(s),
  s.any(tiledFloor(s, s.floor('#D5CFC8')), floorboards(s)),
  s.furniture(
    [
      at(-190, 290, pegboard(s)),
      at(-190, -24, workbench(s)),
      at(230, 350, skyWindow(s, 180, 170)),
      at(250, -24, cartons),
    ],
    [
      at(-260, -18, shelving(220, carton(100), jars(s), bottles(s, 4), carton(90))),
      at(190, 320, pegboard(s)),
      at(240, -20, drawers(s.accent, 220)),
    ],
    [
      at(-290, -16, ladder, 1, -5),
      at(-60, 370, skyWindow(s, 220, 160)),
      at(240, 380, shelf(220, bottles(s, 4))),
      at(200, -24, workbench(s)),
    ],
  ),
  s.wings(door(s), cartons, ladder, [workbench(s), at(0, 320, pegboard(s))]),
]);
