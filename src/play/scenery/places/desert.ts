/*
 * Paints a desert from far to near: landmarks, two lines of dunes, the ground, then ripples and
 * plants. The dunes come after the pyramids and mesas so that they bury the bases. The third
 * layout slot has no landmark and raises the far dunes from 60 to 150 to fill the space.
 */
import type { Color } from '#engine';
import { type Art, at, block, darker, edged, lighter, line, merged, peak, polygon, shade } from '../paint/art';
import { heavens, ripple, rock, rolling } from '../paint/nature';
import { ground } from '../paint/room';
import { scenery } from '../paint/setting';

const CACTUS: Color = '#9FCB98';
/**
 * Each arm is an upright and a crosspiece whose outer edges meet, at x -76 on the left and 76 on
 * the right. A radius of half the width gives the round ends.
 */
const cactus: Art = [
  shade(130),
  merged(
    block(0, 0, 52, 250, CACTUS, 26),
    block(-58, 110, 36, 96, CACTUS, 18),
    block(-36, 100, 80, 36, CACTUS, 18),
    block(58, 80, 36, 90, CACTUS, 18),
    block(36, 68, 80, 36, CACTUS, 18),
  ),
  line(lighter(CACTUS), 5, -8, 30, -8, 220),
];

/**
 * The darker face keeps 4 inside the outline, with its tip at 256 under a peak of 260.
 */
const pyramid: Art = [edged(peak(0, 0, 400, 260, '#F5D9A0')), polygon('#E6C288', 0, 256, 196, 2, 60, 2)];
const mesa: Art = [
  edged(polygon('#EDB999', -170, 0, 170, 0, 116, 90, 100, 250, -84, 250, -110, 100)),
  [120, 190].map(y => block(4, y, 170, 12, '#F5CFB2', 6)),
];

export const desert = scenery('sky', s => {
  const sand = s.floor('#F8DFA9', '#F5D3A8');
  return [
    heavens(s),
    s.layout<Art>(
      [at(-40, 60, pyramid, 0.65), at(210, 40, pyramid)],
      [at(-240, 40, mesa, 1.1), at(270, 40, mesa, 0.7)],
      false,
    ),
    rolling(s, s.layout(60, 60, 150), 36, 800, darker(sand, 0.07), 160),
    rolling(s, 36, 24, 620, lighter(sand, 0.3), 50),
    ground(s, sand),
    s.strew(-s.below, -40, 240, () => ripple(darker(sand, 0.08))),
    s.furniture(
      at(-300, -24, cactus),
      [at(300, -24, cactus, 0.8), at(-290, -24, rock('#E4C4A6'), 0.7)],
      [at(-290, -24, cactus, 1.15), at(240, -8, cactus, 0.55), at(320, -24, rock('#E4C4A6'))],
    ),
    s.wings(cactus, rock('#E4C4A6'), mesa),
  ];
});
