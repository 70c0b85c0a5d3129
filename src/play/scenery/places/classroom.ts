/*
 * Paints a classroom around a blackboard whose drawings are placed from its edges, so one function
 * serves widths of 580, 440 and 400. Wall, panelling, floor and garland come first, then a
 * furniture set, then the side pieces. The desk combines the shared table with a globe and books,
 * and is used both in the room and as a wing beneath a window.
 */
import { type Art, arc, at, block, curve, disc, dome, edged, lighter, line, oval, times } from '../paint/art';
import {
  bookcase,
  books,
  door,
  drawers,
  garland,
  jars,
  pinboard,
  plant,
  shelving,
  skyWindow,
  table,
  wallClock,
} from '../paint/furniture';
import { FOLIAGE, TIMBER } from '../paint/nature';
import { floorboards, panelling, plainWall } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { cream } from '../palette';

/**
 * The last two hex digits are the opacity, AA being about two thirds, so the green board shows
 * through the strokes.
 */
const CHALK = '#FFFFFFAA';

/** Its doodles hold no letters or digits, which a puzzle's player would take for clues. */
const blackboard = (width: number): Art => [
  edged(block(0, 0, width, 290, TIMBER, 14)),
  block(0, 16, width - 32, 258, '#8DB9A5', 6),
  at(-width / 2 + 80, 210, [
    curve(CHALK, 4, arc(0, 0, 20, 20, 0, 360)),
    times(8, i => at(0, 0, line(CHALK, 4, 0, 30, 0, 40), 1, i * 45)),
  ]),
  at(width / 2 - 90, 46, line(CHALK, 4, -30, 40, -30, 0, 30, 0, 30, 40, -40, 40, 0, 76, 40, 40, 30, 40)),
  edged(block(0, -8, width + 20, 16, TIMBER, 6), block(-width / 4, 8, 56, 16, cream, 4)),
];

/**
 * The ball is 84 across and centred at 62, so its lowest point is 20, exactly the height of the
 * foot it rests on.
 */
const globe = (s: Setting): Art => [
  edged(dome(0, 0, 60, 20, s.accent), disc(0, 62, 84, '#B5DDF2')),
  oval(-12, 74, 34, 28, FOLIAGE),
  oval(16, 48, 26, 30, FOLIAGE),
];

const desk = (s: Setting): Art => [table(230), at(-56, 152, globe(s)), at(56, 152, books(s, 3))];

export const classroom = scenery('wall', s => [
  plainWall(s),
  panelling(s, lighter(s.second, 0.4)),
  floorboards(s),
  at(0, s.top + 40, garland(s)),
  s.furniture(
    [at(0, 230, blackboard(580)), at(-250, -26, desk(s)), at(310, -24, plant(s))],
    [
      at(-120, 230, blackboard(440)),
      at(260, 470, wallClock(s)),
      at(265, -18, shelving(200, books(s, 6), jars(s, 2), books(s))),
    ],
    [
      at(150, 230, blackboard(400)),
      at(-240, 270, skyWindow(s)),
      at(-250, -20, [drawers(s.accent, 200, 2), at(0, 154, books(s))]),
      at(240, -26, desk(s)),
    ],
  ),
  s.wings(door(s), [desk(s), at(0, 320, skyWindow(s))], at(0, 300, pinboard(s)), bookcase(s)),
]);
