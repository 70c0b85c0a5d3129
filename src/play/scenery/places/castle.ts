/*
 * Paints a castle in open country, with battlements and towers as building blocks that the keep
 * combines and the scene also uses alone. Sky, mountains, hills and lawn go down before the
 * buildings. Mountains fill just the middle layout slot; the other two hold false and add nothing.
 */
import type { Color } from '#engine';
import {
  type Art,
  arch,
  at,
  block,
  bothSides,
  cycle,
  darker,
  edged,
  lighter,
  line,
  merged,
  peak,
  polygon,
  row,
} from '../paint/art';
import { bush, FOLIAGE, fir, heavens, hills, lawn, mountains, pane, TIMBER, tree } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { white } from '../palette';

const MASONRY: Color = '#E6DFE0';

/**
 * Counts follow the width: 480 gives 8 merlons, 34 wide at a pitch of 60, and 5 loose stones at
 * 0.2, 0.7 or 0.42 of the height. That lets the scene stretch a wall across the whole picture by
 * passing s.width.
 */
const battlements = (width: number, height: number): Art => [
  merged(
    block(0, 0, width, height, MASONRY),
    row(Math.round(width / 60), 60, x => block(x, height, 34, 28, MASONRY)),
  ),
  row(Math.round(width / 90), 80, (x, i) =>
    block(x, height * cycle([0.2, 0.7, 0.42], i), 44, 20, darker(MASONRY, 0.06), 5),
  ),
];

/**
 * The flagpole starts at height + 120, below the roof tip at height + 130, so the roof painted
 * later hides its foot. The window moves with the height but the stones do not: at a height of 230
 * the window would sit at 130, touching the upper stone.
 */
const tower = (s: Setting, height: number): Art => [
  line(darker(MASONRY, 0.3), 4, 0, height + 120, 0, height + 184),
  polygon(s.second, 2, height + 184, 56, height + 168, 2, height + 152),
  edged(block(0, 0, 120, height, lighter(MASONRY, 0.3)), peak(0, height - 4, 156, 134, s.accent)),
  pane(s, 0, height - 100, 36),
  [
    [-24, 50],
    [20, 110],
  ].map(([x, y]) => block(x!, y!, 44, 20, MASONRY, 5)),
];

const keep = (s: Setting): Art => [
  battlements(480, 210),
  edged(arch(0, 0, 150, 176, darker(MASONRY, 0.08)), arch(0, 0, 116, 158, TIMBER)),
  block(0, 2, 4, 154, darker(TIMBER, 0.2)),
  bothSides(at(270, 0, tower(s, 330))),
];

export const castle = scenery('sky', s => [
  heavens(s),
  s.layout(false, mountains(s, '#CBD3EC'), false),
  hills(s, '#A9D98A'),
  lawn(s, s.floor('#B6DD8E')),
  s.furniture(
    [at(0, -4, keep(s)), bothSides(at(200, -14, bush(FOLIAGE, white), 0.7))],
    [at(170, 0, [at(0, 60, tower(s, 330)), keep(s)], 0.55), at(-300, -16, tree())],
    [at(0, -4, battlements(s.width, 170)), at(-270, -8, tower(s, 380)), at(290, -14, bush(FOLIAGE, s.accent))],
  ),
  s.wings(tree(), fir(), bush()),
]);
