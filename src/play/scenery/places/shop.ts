/*
 * Paints a shop: wall and floor, a striped awning under a plain strip, then one of three sets of
 * shelves, crates and a till. Small builders make the stock, and `goods` gathers it into one
 * filled unit that the arrangements and the wings share.
 */
import type { Color } from '#engine';
import { type Art, at, block, bothSides, disc, edged, lighter, oval, row, shade } from '../paint/art';
import {
  bottles,
  door,
  GLASS,
  jars,
  METAL,
  shelf,
  shelving,
  skyWindow,
  stripedAwning,
  wallClock,
} from '../paint/furniture';
import { TIMBER } from '../paint/nature';
import { tiledFloor, wallpaper } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream } from '../palette';

/**
 * Boxes are 50 wide at steps of 58, so four of them take 3 * 58 + 50 = 224 of the 280 in `goods`.
 */
const boxes = (s: Setting, count: number): Art =>
  row(count, 58, (x, i) => [
    edged(block(x, 0, 50, 70, i % 2 ? s.second : lighter(s.accent, 0.2), 5)),
    oval(x, 38, 30, 22, cream),
  ]);

/**
 * The fruit has to come before the boards: these reach up to 76 and hide the foot of the lower
 * row, which spans 60 to 100.
 */
const crate = (fruit: Color): Art => [
  edged(
    row(3, 36, x => disc(x, 104, 40, fruit)),
    row(4, 36, x => disc(x, 80, 40, fruit)),
    [0, 38].map(y => block(0, y, 164, 38, TIMBER, 5)),
  ),
];

/**
 * The cream counter top comes after the register, whose lowest 6 px it covers.
 */
const till = (s: Setting): Art => [
  shade(340),
  edged(
    block(0, 0, 290, 160, lighter(s.accent, 0.2), 8),
    block(50, 170, 110, 50, METAL, 10),
    block(64, 220, 62, 36, GLASS, 6),
    block(0, 154, 314, 22, cream, 8),
  ),
  row(5, 54, x => block(x, 18, 24, 120, lighter(s.accent, 0.5), 8)),
];

const goods = (s: Setting) => shelving(280, boxes(s, 4), bottles(s, 5), jars(s, 4), boxes(s, 3));

export const shop = scenery('wall', s => [
  wallpaper(s),
  tiledFloor(s),
  at(0, s.top + 30, [block(0, 0, s.width, s.above, lighter(s.accent, 0.6)), stripedAwning(s.accent, s.width)]),
  s.furniture(
    [at(-240, -18, goods(s)), at(210, 380, shelf(260, jars(s))), at(220, -26, till(s))],
    [bothSides(at(260, -18, goods(s))), at(0, 450, wallClock(s))],
    [
      at(-200, 250, skyWindow(s, 260)),
      at(-290, -24, crate('#F7AE9B')),
      at(-116, -24, crate('#F9D884')),
      at(250, -18, goods(s)),
    ],
  ),
  s.wings(goods(s), door(s), crate('#BEDD92'), goods(s)),
]);
