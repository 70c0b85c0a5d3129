/*
 * Paints a stage: a backdrop of stars, rays or a moonlit landscape, then boards, spotlights,
 * curtains and the front edge with its footlights. One cloth colour serves the side curtains, the
 * valance and, darkened, the stage front. Each layer hides the rough ends of the one before, so
 * the order of the list matters.
 */
import type { Color } from '#engine';
import {
  type Art,
  arc,
  at,
  block,
  bothSides,
  curve,
  darker,
  dome,
  edged,
  lighter,
  oval,
  polygon,
  shining,
  star,
  times,
} from '../paint/art';
import { bush, fluffyCloud, hills, LAMPLIGHT, moon, TIMBER, tree } from '../paint/nature';
import { floorboards, plainWall } from '../paint/room';
import { type Setting, scenery } from '../paint/setting';

/**
 * Draws the right-hand curtain; the caller mirrors it. Folds are 72 wide at steps of 70, so they
 * overlap, and their number is rounded up to pass the edge: a width of 1200 gives 4, ending at 686
 * where 600 is needed. The inner edge swings from x 240 at `s.top` to 350 at height 200, where the
 * tie sits, so `s.top` has to be above 220 for both arcs.
 */
const drape = (s: Setting, color: Color): Art => [
  times(Math.ceil((s.width / 2 - 380) / 70), i =>
    block(440 + i * 70, -30, 72, s.above + 30, i % 2 ? color : darker(color, 0.06), 26),
  ),
  edged({
    color,
    points: [
      { x: 430, y: s.above },
      { x: 240, y: s.above },
      ...arc(350, s.top, 110, s.top - 200, 180, 270),
      { x: 316, y: -30 },
      { x: 430, y: -30 },
    ],
  }),
  curve(lighter(color, 0.25), 7, arc(372, s.top, 76, s.top - 220, 180, 265)),
  edged(block(384, 184, 90, 22, LAMPLIGHT, 11)),
];

export const theatre = scenery('wall', s => {
  const cloth = darker(s.accent, 0.06);
  // The front edge of the boards, measured from the horizon. A horizon of -200 gives -290, and one
  // of -430 gives -80, the least depth the boards keep.
  const apron = Math.min(-80, -490 - s.horizon);
  // The boards cover what the backdrop has below the horizon. The beams start at x 300 to 350,
  // behind the curtains, and the valance then hides the curtain tops.
  return [
    plainWall(s),
    s.furniture(
      s.strew(80, s.top, 170, i => star(0, 0, i % 2 ? 30 : 52, lighter(s.wall, 0.7))),
      times(9, i => at(0, 0, polygon(lighter(s.wall, 0.5), 0, 0, -100, 1100, 100, 1100), 1, (i - 4) * 20)),
      [
        at(120, s.top - 200, moon),
        at(-130, s.top - 260, fluffyCloud, 0.8),
        hills(s, s.second),
        at(-210, 0, tree(lighter(s.second, 0.1)), 0.7),
        at(190, 0, bush(s.second)),
      ],
    ),
    floorboards(s),
    shining(
      bothSides(polygon('#FFFBE02E', 300, s.top, 350, s.top, 120, -140, -260, -140)),
      oval(0, -140, 560, 150, '#FFFBE066'),
    ),
    bothSides(drape(s, cloth)),
    block(0, s.top + 40, s.width, s.above, cloth),
    s.across(190, x => [
      edged(dome(x, s.top + 42, 196, -84, cloth)),
      curve(LAMPLIGHT, 5, arc(x, s.top + 42, 82, 66, 185, 355)),
    ]),
    edged(
      block(0, -s.below - 10, s.width + 20, s.below + apron + 10, darker(cloth, 0.1)),
      block(0, apron - 12, s.width + 20, 22, TIMBER),
    ),
    shining(s.across(125, x => dome(x, apron + 10, 36, 20, LAMPLIGHT))),
  ];
});
