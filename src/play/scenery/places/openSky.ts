/*
 * Paints a view high in the air, with balloons and birds placed mostly from s.top above two banks
 * of cloud. The far bank is tinted with the sky colour, and the near one is white, 70 lower and
 * shifted by 60 so their bumps do not line up.
 */
import { mixColors } from '#engine';
import {
  type Art,
  arc,
  at,
  block,
  bothSides,
  curve,
  cycle,
  darker,
  disc,
  edged,
  line,
  oval,
  row,
  tinted,
} from '../paint/art';
import { fluffyCloud, heavens, TIMBER } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * One line makes both ropes; its middle part disappears behind the basket and its ends inside the
 * envelope.
 */
const balloon = (s: Setting): Art => [
  line(darker(TIMBER), 3, -34, 70, -14, 20, 14, 20, 34, 70),
  edged(block(0, 0, 40, 28, TIMBER, 6), oval(0, 128, 130, 146, s.accent)),
  oval(0, 128, 78, 142, cream),
  oval(0, 128, 30, 142, s.accent),
];

/**
 * A single wing arc starting at x 0 is mirrored, so the two wings join in the middle.
 */
const birds: Art = row(3, 56, (x, i) =>
  at(x, cycle([0, 30, 8], i), bothSides(curve('#FFFFFF', 5, arc(13, 0, 13, 10, 180, 40)))),
);

/** High above the ground; the horizon is the top of a bank of clouds. */
export const openSky = scenery(
  'sky',
  s => [
    heavens(s),
    s.strew(180, s.top - 260, 400, () => at(0, 0, tinted(fluffyCloud, s.sky.to, 0.5), 0.7)),
    s.furniture(at(-230, s.top - 330, birds), at(280, s.top - 400, balloon(s), 0.75), [
      at(-290, 200, balloon(s), 0.55),
      at(220, 380, birds),
    ]),
    [0.55, 0].map((haze, i) => {
      const color = mixColors(white, s.sky.from, haze * 0.5);
      return [
        block(0, -s.below, s.width, s.below - i * 70, color),
        s.across(130, x => disc(x + i * 60, -i * 70, s.random(140, 220), color)),
      ];
    }),
  ],
  { horizon: -500 },
);
