/*
 * Paints a clinic with a tiled wall and floor, furnished from a cabinet, an examination couch, a
 * folding screen and a heart chart. Each of these takes its colours from the setting, so two
 * clinics can differ in tone as well as in arrangement. Pieces standing on the floor sit slightly
 * below y 0, which places them on the floor in front of the wall.
 */
import { type Art, at, block, edged, lighter, line, row } from '../paint/art';
import {
  bottles,
  curtainedWindow,
  door,
  drawers,
  framed,
  GLASS,
  jars,
  METAL,
  plant,
  seat,
  skyWindow,
  table,
  wallClock,
} from '../paint/furniture';
import { plainWall, tiledFloor, wallTiles } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';
import { white } from '../palette';

/**
 * Each shelf's contents are listed after its glass pane and 2 above its lower edge, jars below at
 * 168 and bottles above at 272. The upper case starts at 152 to stand on a two-drawer chest.
 */
const cabinet = (s: Setting): Art => [
  drawers(white, 190, 2),
  edged(block(0, 152, 180, 230, white, 10)),
  [168, 272].map((y, i) => [block(0, y, 152, 94, GLASS, 6), at(0, y + 2, i ? bottles(s) : jars(s, 2))]),
];

const couch = (s: Setting): Art => [
  table(340, METAL),
  edged(block(0, 144, 350, 36, s.accent, 16), block(-112, 178, 100, 34, white, 16)),
];

/**
 * Panels are as wide as the pitch, 84, so the three join into one 252 wide; the middle one has a
 * stronger tint to keep the folds visible.
 */
const screen = (s: Setting): Art =>
  row(3, 84, (x, i) =>
    edged(block(x, 0, 8, 40, METAL), block(x, 30, 84, 310, lighter(s.second, i % 2 ? 0.25 : 0.5), 18)),
  );

const heartChart = (s: Setting): Art => [
  edged(block(0, 0, 190, 130, white, 12)),
  line(s.accent, 6, -72, 60, -34, 60, -18, 104, 4, 24, 22, 74, 32, 60, 72, 60),
];

export const clinic = scenery('wall', s => [
  plainWall(s),
  wallTiles(s, 3, lighter(s.wall, 0.6)),
  tiledFloor(s, s.floor('#CFE2E4')),
  s.furniture(
    [at(-270, -20, cabinet(s)), at(210, 330, skyWindow(s)), at(200, -26, couch(s)), at(-250, 490, wallClock(s))],
    [at(260, -20, screen(s)), at(-230, 380, heartChart(s)), at(-200, -26, couch(s)), at(240, 420, framed(s))],
    [
      at(-230, 320, curtainedWindow(s, 160)),
      at(-240, -26, seat(s.second, 1)),
      at(270, -20, cabinet(s)),
      at(250, 420, heartChart(s), 0.9),
    ],
  ),
  s.wings(door(s), screen(s), plant(s), cabinet(s)),
]);
