/*
 * Builds a seaside scene from small pieces of art that are either fixed or coloured by the caller.
 * The scene callback lays bands from far to near, water, foam, wet sand, then dry sand, so a later
 * band hides the lower part of the one before. Three furniture arrangements and the wings then
 * reuse the same pieces at other places and scales.
 */
import type { Color } from '#engine';
import {
  type Art,
  arch,
  at,
  block,
  darker,
  disc,
  dome,
  edged,
  lighter,
  mirrored,
  peak,
  polygon,
  row,
  shade,
  shining,
  star,
  times,
} from '../paint/art';
import { FOLIAGE, heavens, LAMPLIGHT, ripple, rock, rolling, TIMBER } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

const SEA: Color = '#8FD5EC';

/**
 * Seven trunk blocks, 52 tall but stepped by 44, overlap by 8 so the bend shows no gaps; the last,
 * at i = 6, sits at x 39.6, y 264, just under the crown at (50, 318). Fronds turned past 90
 * degrees would hang upside down, so they use a negative dome height to arch upwards again.
 */
const palm: Art = [
  shade(150),
  edged(times(7, i => at(i * i * 1.1, i * 44, block(0, 0, 40 - i * 2, 52, TIMBER, 10), 1, -i * 2.5))),
  [-35, 215, 5, 175, 50, 128].map(angle =>
    at(50, 318, edged(angle > 90 ? dome(76, 0, 160, -44, FOLIAGE) : dome(76, 0, 160, 44, FOLIAGE)), 1, angle),
  ),
  edged(disc(38, 304, 28, darker(TIMBER)), disc(64, 302, 28, darker(TIMBER))),
];

const parasol = (s: Setting): Art => [
  shade(220),
  at(
    0,
    0,
    [
      edged(block(0, 0, 10, 220, cream), dome(0, 200, 260, 90, s.accent)),
      dome(0, 202, 160, 86, white),
      dome(0, 202, 60, 86, s.accent),
    ],
    1,
    10,
  ),
];

const boat = (s: Setting): Art =>
  edged(dome(0, 16, 96, -22, s.accent), polygon(white, -4, 22, -4, 104, -48, 22), polygon(cream, 4, 22, 4, 84, 40, 22));

/**
 * The coloured band follows the taper of the tower, so changing the tower's corners means
 * recomputing it: at y 90 the wall is about 27.8 from the centre and the band 27.
 */
const lighthouse = (s: Setting): Art => [
  edged(
    dome(0, 0, 250, 44, FOLIAGE),
    polygon(white, -32, 36, 32, 36, 20, 190, -20, 190),
    peak(0, 220, 60, 34, s.accent),
  ),
  polygon(s.accent, -27, 90, 27, 90, 24, 130, -24, 130),
  shining(edged(block(0, 190, 36, 30, LAMPLIGHT))),
];

const hut = (color: Color): Art => [
  edged(block(0, 0, 150, 170, white)),
  row(3, 50, x => block(x, 2, 24, 166, lighter(color))),
  edged(peak(0, 166, 190, 70, color), arch(0, 0, 60, 120, color)),
];

export const beach = scenery('sky', s => {
  // Kept in one variable so the wet band and the pebbles are darkened from the same tone as the
  // dry sand.
  const sand = s.floor('#FBE7B4', '#F8E0BC');
  return [
    heavens(s),
    block(0, 0, s.width, 190, SEA),
    rolling(s, 90, 7, 300, lighter(SEA, 0.22), 90),
    s.strew(50, 170, 190, () => ripple(lighter(SEA, 0.6))),
    rolling(s, 26, 9, 210, white, 50),
    rolling(s, 4, 8, 420, darker(sand, 0.05), 60),
    rolling(s, -22, 8, 520, sand),
    s.strew(-s.below, -60, 200, () => [disc(0, 0, 7, darker(sand, 0.1)), disc(18, 8, 5, darker(sand, 0.1))]),
    s.strew(-s.below, -500 - s.horizon, 330, i =>
      i % 2 ? star(0, 0, 44, lighter(s.accent, 0.2)) : edged(dome(0, 0, 40, 28, white)),
    ),
    s.furniture(
      [at(120, 160, boat(s)), at(-320, -40, palm, 1.15), at(310, -30, rock(), 0.8)],
      [at(230, 184, lighthouse(s)), at(-240, -44, parasol(s))],
      [at(-60, 170, boat(s), 0.7), at(-300, -40, hut(s.accent)), at(330, -40, mirrored(palm))],
    ),
    at(0, -26, s.wings(palm, parasol(s), hut(s.second), rock(), mirrored(palm))),
  ];
});
