/*
 * Paints space above the ground of a moon, with a sky gradient that takes in some of the accent
 * colour. Faint hazes and stars come first, then planets placed from s.top, then ridges, ground
 * and craters, so the land covers anything that hangs too low.
 */
import { type Color, mixColors } from '#engine';
import { type Art, arc, at, block, curve, darker, disc, dome, lighter, oval, polygon } from '../paint/art';
import { FOLIAGE, LAMPLIGHT, stars } from '../paint/nature';
import { ground } from '../paint/room';
import { scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * The ring is split in two: the upper half goes before the disc and the lower half after it, so
 * the ring appears to pass behind the planet and in front.
 */
const planet = (color: Color): Art => [
  curve(lighter(color, 0.6), 10, arc(0, 0, 104, 24, 0, 180)),
  disc(0, 0, 120, color),
  oval(-14, 28, 56, 18, lighter(color, 0.3)),
  curve(lighter(color, 0.6), 10, arc(0, 0, 104, 24, 180, 360)),
];

const earth: Art = [
  disc(0, 0, 190, '#FFFFFF1C'),
  disc(0, 0, 150, '#9CCDF0'),
  oval(-26, 24, 62, 50, FOLIAGE),
  oval(30, -28, 50, 44, FOLIAGE),
  block(24, 30, 54, 12, white, 6),
];
const comet: Art = [polygon('#FFFFFF40', 0, 14, 190, 0, 0, -14), disc(0, 0, 30, LAMPLIGHT)];

/** The ground of a moon. With `horizon: -1000` there are only stars. */
export const outerSpace = scenery(
  s => ({ from: '#454A96', to: mixColors('#8A88D0', s.accent, 0.3) }),
  s => {
    const dust = s.floor(mixColors('#D5D0E4', s.wall, 0.4));
    // The darker floor is smaller than the pale oval and raised by 2, which leaves a rim that is
    // thicker at the front. The same art is reused for each crater.
    const crater = [oval(0, 0, 130, 36, lighter(dust, 0.3)), oval(0, 2, 104, 24, darker(dust, 0.08))];
    return [
      s.strew(150, s.above, 600, () =>
        at(0, 0, [oval(0, 0, 560, 200, '#FFFFFF0A'), oval(0, 0, 360, 110, '#FFFFFF0C')], 1, 20),
      ),
      stars(s, 60),
      s.furniture(
        [at(240, s.top - 130, planet(s.accent), 1, 18), disc(-270, s.top - 300, 50, s.second)],
        [at(-230, s.top - 140, earth), at(190, s.top - 200, comet, 0.8, 28)],
        [
          at(-250, s.top - 250, planet(s.second), 0.7, -15),
          disc(260, s.top - 110, 96, s.accent),
          disc(180, s.top - 190, 28, cream),
        ],
      ),
      s.across(210, x => dome(x + s.random(-50, 50), 0, 280, s.random(30, 100), darker(dust, 0.12))),
      ground(s, dust),
      s.strew(-s.below, -40, 270, () => crater),
    ];
  },
);
