/*
 * Paints a hall with panelled walls, pillars and a tiled floor, then one of three arrangements of
 * windows, benches, luggage and a departures board. Windows are listed before what hangs or stands
 * in front of them, such as the plane. Pillars are shifted by 375, half their step of 750, so they
 * stand between the positions that `across` gives.
 */
import type { Color } from '#engine';
import {
  type Art,
  at,
  block,
  bothSides,
  darker,
  disc,
  edged,
  lighter,
  line,
  polygon,
  row,
  shade,
  times,
} from '../paint/art';
import { METAL, plant, skyWindow, wallClock } from '../paint/furniture';
import { LAMPLIGHT } from '../paint/nature';
import { panelling, plainWall, tiledFloor } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { white } from '../palette';

/**
 * Legs, backs and seats overlap in drawing order: a seat starts at 54, hiding the top 6 px of the
 * legs and the lowest 12 px of its back.
 */
const bench = (color: Color): Art => [
  shade(320),
  edged(
    bothSides(block(100, 0, 14, 60, METAL)),
    row(3, 96, x => [block(x, 70, 84, 84, color, 22), block(x, 54, 90, 28, lighter(color, 0.3), 12)]),
  ),
];

/**
 * Rows start at 22, 55, 88 and 121, so the last ends at 136 on a board 160 high. `i % 3` is 0 for
 * the first and last row, which get the accent colour.
 */
const departures = (s: Setting): Art => [
  edged(block(0, 0, 250, 160, '#9AA8C2', 14)),
  times(4, i => [
    block(-88, 22 + i * 33, 34, 15, LAMPLIGHT, 4),
    block(0, 22 + i * 33, 110, 15, '#D6DEEE', 4),
    disc(92, 30 + i * 33, 15, i % 3 ? s.second : s.accent),
  ]),
];

/**
 * The handle ends at 130 and comes first, so the case, 140 high, hides its open ends. The ribs are
 * moved by -42 to the middle of that case.
 */
const luggage = (s: Setting): Art => [
  shade(220),
  line(darker(METAL, 0.15), 7, -62, 130, -62, 184, -22, 184, -22, 130),
  edged(block(-42, 4, 96, 136, s.accent, 16), block(56, 2, 110, 80, s.second, 16)),
  row(3, 24, x => block(x - 42, 24, 6, 96, lighter(s.accent), 3)),
];

/**
 * The tail goes behind the body and the wing in front of it.
 */
const plane: Art = edged(
  polygon(METAL, -70, 16, -86, 56, -66, 56, -36, 22),
  block(0, 0, 160, 32, white, 16),
  polygon(METAL, 24, 12, -6, 12, -36, -24, -16, -24),
);

/** A waiting hall, for trains or planes. */
export const station = scenery('wall', s => [
  plainWall(s),
  panelling(s, lighter(s.wall), 140),
  s.across(750, x => edged(block(x + 375, 0, 70, s.above, lighter(s.wall, 0.6)))),
  tiledFloor(s, s.floor('#D3D7E0', '#E6D8C4')),
  s.furniture(
    [
      at(0, 230, skyWindow(s, 580, 320)),
      at(-160, 450, plane, 0.9, 12),
      at(-200, -26, bench(s.accent)),
      at(250, -26, luggage(s)),
    ],
    [
      at(-190, 380, departures(s)),
      at(190, 260, skyWindow(s, 220, 280)),
      at(200, -26, bench(s.second)),
      at(-270, -24, plant(s)),
    ],
    [
      bothSides(at(210, 240, skyWindow(s, 190, 300))),
      at(0, 500, wallClock(s), 1.2),
      at(-240, -26, luggage(s)),
      at(220, -26, bench(s.accent)),
    ],
  ),
  s.wings([bench(s.accent), at(0, 280, skyWindow(s, 280, 280))], [plant(s), at(0, 380, departures(s))], luggage(s)),
]);
