/*
 * Paints a bedroom in layers: wallpaper and floorboards first, then one of the furniture sets, the
 * rug on the floor in front, and the side pieces last. The bed, wardrobe and nightstand are local
 * art, and the rest comes from the shared furniture. The garland hangs from s.top, so it follows
 * the height of the picture, while the windows and frames use fixed heights.
 */
import type { Color } from '#engine';
import { type Art, at, block, bothSides, disc, edged, lighter, mirrored, row, shade, star } from '../paint/art';
import {
  bookcase,
  books,
  curtainedWindow,
  door,
  drawers,
  framed,
  garland,
  lamp,
  plant,
  roundRug,
  shelf,
  wallClock,
} from '../paint/furniture';
import { TIMBER } from '../paint/nature';
import { floorboards, wallpaper } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * Built with the tall headboard on the left, so a caller mirrors it to turn the bed round. The
 * stars land at x -12, 40, 92 and 144, alternating between y 60 and 100, which keeps them on the
 * cover that spans -83 to 187.
 */
const bed = (s: Setting): Art => [
  shade(440),
  edged(
    block(-190, 0, 30, 230, TIMBER, 15),
    block(0, 30, 370, 80, white, 14),
    at(-126, 104, block(0, 0, 104, 52, white, 24), 1, -10),
    block(52, 24, 270, 112, s.accent, 24),
    block(-66, 24, 44, 116, lighter(s.accent, 0.6), 16),
    block(190, 0, 30, 160, TIMBER, 15),
  ),
  row(4, 52, (x, i) => star(x + 66, i % 2 ? 100 : 60, 26, lighter(s.accent, 0.6))),
];

const wardrobe = (color: Color): Art => [
  shade(260),
  edged(
    block(0, 0, 220, 410, color, 14),
    bothSides(block(50, 24, 90, 360, lighter(color, 0.3), 10)),
    block(0, 400, 244, 22, cream, 9),
    bothSides(disc(20, 200, 14, cream)),
  ),
];

/**
 * The lamp height of 98 goes with a single drawer; the larger chest in the scene below carries its
 * lamp at 210, so a new drawer count needs a new height.
 */
const nightstand = (s: Setting): Art => [drawers(s.second, 110, 1), at(0, 98, lamp(s, 60), 0.8)];

export const bedroom = scenery('wall', s => [
  wallpaper(s),
  floorboards(s),
  s.furniture(
    [
      at(-200, 310, curtainedWindow(s)),
      at(210, 420, shelf(220, at(-36, 0, books(s)), at(70, 0, plant(s), 0.4))),
      at(-170, -26, bed(s)),
      at(280, -22, [drawers(s.second, 170), at(0, 210, lamp(s, 60), 0.8)]),
    ],
    [
      at(0, s.top + 10, garland(s)),
      at(-280, -18, wardrobe(s.second)),
      at(200, 270, curtainedWindow(s, 170)),
      at(220, -26, mirrored(bed(s))),
    ],
    [
      at(0, 320, curtainedWindow(s, 240)),
      at(-280, 380, framed(s, 100, 120)),
      at(280, 440, wallClock(s)),
      at(-300, -20, nightstand(s)),
      at(-20, -26, bed(s)),
      at(300, -22, plant(s)),
    ],
  ),
  at(0, -175, roundRug(lighter(s.second, 0.4), 560)),
  s.wings(door(s), wardrobe(s.accent), bookcase(s), [nightstand(s), at(0, 360, framed(s))]),
]);
