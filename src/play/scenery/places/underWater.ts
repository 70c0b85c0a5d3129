/*
 * Paints the sea floor: shafts of light, distant dunes, bubbles and sand, then one of three groups
 * of kelp, coral, fish, rocks or ruins. The background is computed from the setting, with fixed
 * colours at night and a varying lower colour otherwise. Plants are built upwards from their foot
 * at 0, so the scene places them slightly below the horizon to root them in the sand.
 */
import type { Color } from '#engine';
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
  lighter,
  line,
  oval,
  polygon,
  row,
  times,
} from '../paint/art';
import { ripple, rock, rolling } from '../paint/nature';
import { scenery } from '../paint/setting';

/**
 * Three strands, each a curve with a point every 14 px. For a height of 400 they get 20, 29 and 16
 * points and end at 266, 392 and 210. Adding `i` to the sine shifts the waves, so the strands
 * don't run parallel. Below a height of about 39 the shortest strand has fewer than two points,
 * too few for a curve.
 */
const kelp = (height: number, color: Color): Art =>
  row(3, 30, (x, i) =>
    curve(
      i % 2 ? lighter(color, 0.2) : color,
      18,
      times(Math.round((height * cycle([0.7, 1, 0.55], i)) / 14), up => ({
        x: x + 12 * Math.sin(up / 2 + i),
        y: up * 14,
      })),
    ),
  );

/**
 * The arc leaves the trunk at height 40, and the side twig starts on that arc, near (44, 62).
 * Moving one means moving the other.
 */
const coralFan = (color: Color): Art => [
  line(color, 24, 0, 0, 0, 150),
  bothSides([curve(color, 20, arc(0, 110, 58, 70, 270, 365)), line(color, 16, 44, 62, 88, 82)]),
  times(3, i => disc(0, 50 + i * 42, 8, lighter(color))),
];

/**
 * The five offsets match the five fish. Tails are on the left, so the shoal swims to the right.
 */
const shoal: Art = row(5, 40, (x, i) =>
  at(x, cycle([0, 34, -16, 20, -4], i), [
    oval(0, 0, 32, 16, '#FFFFFF59'),
    polygon('#FFFFFF59', -15, 0, -27, 9, -27, -9),
  ]),
);
/**
 * Pairs of x and shaft height; the capital adds 22, so the columns are 222 and 142 high. The `!`
 * marks rely on each pair having both numbers.
 */
const ruin: Art = [
  [-70, 200],
  [40, 120],
].map(([x, height]) =>
  edged(
    block(x!, 0, 60, height!, '#C6DFE4'),
    block(x!, height!, 84, 22, '#D8EBEE', 6),
    block(x!, 0, 84, 22, '#D8EBEE', 6),
  ),
);

export const underWater = scenery(
  s =>
    s.time === 'night'
      ? { from: '#6C9FD0', to: '#5577B5' }
      : { from: '#C4F0F4', to: s.any<Color>('#7CC8E6', '#7FD2D6', '#8FBFEA') },
  s => {
    const sand = s.floor('#F1E2B8');
    const weed = '#86CDAA';
    // The sand comes after the two distant dunes and hides their feet; the ripples and furniture
    // have to follow it.
    return [
      s.across(300, x => polygon('#FFFFFF1F', x + 160, s.above, x + 250, s.above, x + 30, 0, x - 130, 0)),
      rolling(s, 120, 50, 560, '#5FA8D82E', 130),
      rolling(s, 50, 26, 380, '#5FA8D838', 60),
      s.strew(160, s.above, 300, () => [
        disc(0, 0, 24, '#FFFFFF4D'),
        disc(16, 36, 14, '#FFFFFF4D'),
        disc(2, 62, 9, '#FFFFFF4D'),
      ]),
      rolling(s, 6, 8, 480, sand),
      s.strew(-s.below, -40, 230, () => ripple(darker(sand, 0.08))),
      s.furniture(
        [
          at(-310, -16, kelp(380, weed)),
          at(290, -16, coralFan(s.accent)),
          at(-230, -24, rock('#B9C8D8'), 0.8),
          at(190, s.top - 160, shoal),
        ],
        [
          at(-280, -16, coralFan(s.accent), 1.2),
          at(-170, -10, coralFan(s.second), 0.6),
          at(320, -16, kelp(460, weed)),
          at(-170, s.top - 140, shoal),
        ],
        [
          at(270, -14, ruin),
          at(350, -20, kelp(260, weed)),
          at(-320, -16, kelp(300, weed)),
          at(-240, -24, coralFan(s.second), 0.7),
        ],
      ),
      s.wings(kelp(400, weed), coralFan(s.second), rock('#B9C8D8')),
    ];
  },
);
