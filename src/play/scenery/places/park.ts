/*
 * Paints sky, hills and lawn, with one of three groups of trees, benches and playthings in front.
 * Pieces that need no scene colours are constants, while the swing is a function because it takes
 * its colours from the setting. The list runs from back to front, so the lawn has to follow the
 * hills, and the furniture the lawn.
 */
import type { Color } from '#engine';
import { type Art, arc, at, block, bothSides, curve, dome, edged, lighter, line, shade } from '../paint/art';
import { bush, FOLIAGE, fence, fir, heavens, hills, lawn, STONE, streetLamp, TIMBER, tree } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

const bench: Art = [
  shade(240),
  edged(
    bothSides(block(80, 0, 14, 130, '#A3B2C2', 5)),
    [84, 112].map(y => block(0, y, 210, 22, TIMBER, 8)),
    block(0, 46, 226, 22, TIMBER, 8),
  ),
];

/**
 * The water comes first so that the bowl hides its start: the arc begins near (1, 129), inside the
 * bowl's 112 to 146, and ends near (89, 72), just above the rim.
 */
const fountain: Art = [
  shade(280),
  bothSides(curve('#C9EBF8', 9, arc(46, 110, 46, 110, 170, -20))),
  edged(
    block(0, 40, 30, 90, STONE),
    dome(0, 146, 120, -34, lighter(STONE)),
    block(0, 0, 240, 54, lighter(STONE), 12),
    block(0, 46, 262, 18, cream, 9),
  ),
];

const swing = (s: Setting): Art => [
  bothSides([line(s.accent, 13, 130, 0, 100, 240, 76, 0), line(cream, 4, 30, 240, 30, 70)]),
  edged(block(0, 232, 240, 16, s.second, 8), block(0, 58, 84, 14, TIMBER, 6)),
];

export const park = scenery('sky', s => {
  // Picked once, so that the trees given it match.
  const leaves = s.any<Color>(FOLIAGE, '#B4D883', '#F7C6D3', '#F3C780');
  return [
    heavens(s),
    s.across(130, x => block(x, 0, 104, s.random(170, 300), '#FFFFFF47', 10)),
    hills(s, '#A9D98A'),
    lawn(s, s.floor('#B3DE86', '#A9DA90', '#C0DF88')),
    s.furniture(
      [
        at(170, -4, fence(9)),
        at(-290, -18, tree(leaves), 1.15),
        at(320, -16, bush(FOLIAGE, white)),
        at(-130, -12, bush(), 0.6),
      ],
      [
        at(300, -16, tree(leaves, lighter(s.accent)), 1.1),
        at(-340, -12, bush(FOLIAGE, s.accent)),
        at(-200, -24, bench),
        at(-330, -22, streetLamp(s)),
      ],
      [
        at(-330, -12, tree(leaves)),
        at(-190, -6, tree(), 0.6),
        at(240, -22, s.any(fountain, swing(s))),
        at(60, -8, bush(FOLIAGE, white), 0.6),
      ],
    ),
    s.wings(tree(leaves), [fence(7), bush()], fir(), bench, at(0, 0, tree(), 1.2)),
  ];
});
