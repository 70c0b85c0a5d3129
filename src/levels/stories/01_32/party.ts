/*
 * Builds the wedding's decorations as nodes made once, when the module loads: the cake, lights,
 * balloons, fireworks, confetti and the closing banner. The shapes come from the `paint` helpers,
 * and the colourful ones pick from BRIGHT through `cycle`. The level file places these nodes and
 * drives them in its stages, which is why several begin inactive or at scale 0. `bouquet` and
 * `bang` are factories instead, as the level needs several of each.
 */
import { ClipPlayer, type Color, clip, label, node, type Place, part, particles, picture, track } from '#engine';
import { drawn, inked, stroke } from '#puppet';
import { coral, ink, leaf, lilac, paint, painting, pink, square, sun, swaying, water, white } from '#scenery';

const { arc, at, block, bothSides, curve, cycle, disc, edged, line, outlined, oval, polygon, row, times } = paint;
const BRIGHT: Color[] = [coral, sun, water, lilac, leaf];

// ---- the cake, which is a little lower each time that nobody looks

export const CAKE = { x: -268, y: -70 };
const TIER = 50;
/**
 * Tier 0 is the lowest and widest with 200, tier 6 the narrowest with 80. The dots follow the
 * width: floor(200 / 30) gives 6 at the bottom, floor(80 / 30) gives 2 on top. The order matters,
 * since the level hides the tail of this array to make the cake lower.
 */
export const tiers = times(7, i => {
  const width = 200 - i * 20;
  return painting(`tier ${i}`, { x: CAKE.x, y: CAKE.y + i * TIER }, [
    outlined(block(0, 0, width, TIER, i % 2 ? '#FFD3DF' : '#FFFDF6', 12)),
    row(Math.floor(width / 30), 28, x => disc(x, 30, 15, i % 2 ? white : '#F2637E')),
  ]);
});
export const cakeTable = painting('cake table', CAKE, [
  edged(block(0, -165, 210, 160, white, 8), block(0, -14, 226, 16, pink, 8)),
  row(4, 50, x => line('#EFE3E6', 5, x, -24, x, -155)),
]);

export const bouquet = (name: string, place: Place, ...parts: Parameters<typeof node>[2][]) =>
  picture(name, 'bouquet', { width: 130, height: 130, ...place }, ...parts);

export const heartLoaf = drawn(
  'wedding loaf',
  [-130, -110, 260, 220],
  () =>
    inked('M0 100C-170-10-110-150 0-58C110-150 170-10 0 100Z', '#E9A85C', 7) +
    stroke('M-74-20L-42-46M-44 14L-8-16M-10 46L30 12M34-26L66-46', '#FFE9BE', 12),
);

// ---- the evening

export const fairyLights = painting(
  'fairy lights',
  { active: false },
  bothSides(
    times(9, i => {
      // The bulbs hang on half an ellipse: about 396 high at x 20, 352 at x 320 and 387 at x 620.
      // The argument of acos stays between -1 and 1 for these nine; a tenth at x 695 would give
      // NaN.
      const [x, y] = [20 + i * 75, 420 - 68 * Math.sin(Math.acos((20 + i * 75 - 330) / 331))];
      return [disc(x, y + 26, 54, '#FFE9A844'), disc(x, y + 26, 22, '#FFF3B8')];
    }),
  ),
);

export const balloons = [-280, -140, 0, 140, 280].map((x, i) =>
  node(
    `balloon ${i}`,
    { x, y: i % 2 ? 330 : 250, width: 135, height: 165 },
    painting(
      'rubber',
      {},
      [
        curve(
          white,
          4,
          times(7, k => ({ x: 7 * Math.sin(k * 1.3), y: -78 - k * 12 })),
        ),
        outlined(polygon(cycle(BRIGHT, i), 0, -60, -14, -84, 14, -84), oval(0, 0, 120, 144, cycle(BRIGHT, i))),
        curve('#FFFFFFB0', 10, arc(0, 0, 40, 52, 110, 160)),
      ],
      swaying(5, 2 + i * 0.2),
    ),
  ),
);

export const bang = (name: string) => painting(name, { active: false }, outlined(paint.star(0, 0, 150, sun, 9)));

const firework = (x: number, y: number, i: number) => {
  const start = i * 0.13;
  // The last key is at start + 1, so the spot stays dark for a tenth of a second before the clip
  // repeats. Firework 0 repeats every 1.1 seconds, firework 5 starts at 0.65 and repeats every
  // 1.75.
  const bloom = clip('bloom', {
    // each has a rhythm of its own, so that the sky is never empty
    seconds: start + 1.1,
    times: Number.POSITIVE_INFINITY,
    tracks: [
      track('', {
        scale: [
          [start, 0],
          [start + 0.3, 1],
          [start + 1, 1.25],
        ],
        opacity: [
          [start + 0.6, 255],
          [start + 1, 0],
        ],
      }),
    ],
  });
  const ray = [line(cycle(BRIGHT, i), 12, 0, 40, 0, 92), disc(0, 116, 16, white)];
  const rays = times(14, k => at(0, 0, ray, k % 2 ? 0.75 : 1, (k * 360) / 14));
  return painting(`firework ${i}`, { x, y, scale: 0 }, rays, part(ClipPlayer, { clips: [bloom], playsOnLoad: true }));
};
export const fireworks = node(
  'fireworks',
  { active: false },
  ...[
    [260, 220],
    [-250, 270],
    [0, 450],
    [-270, 520],
    [0, 190],
    [260, 480],
  ].map(([x, y], i) => firework(x!, y!, i)),
);

export const confettiRain = particles(
  'confetti rain',
  'confetti',
  { y: 380, active: false },
  { endless: true, amount: 60, lasts: 3, spread: 110, speed: 1100, gravity: 600 },
);

export const theEnd = painting(
  'the end',
  { y: 490, scale: 0 },
  [
    outlined(
      bothSides(polygon('#E2485A', 200, 30, 345, 30, 310, -24, 345, -78, 200, -78)),
      block(0, -58, 520, 130, coral, 26),
    ),
  ],
  label('words', '全剧终', { y: 8, color: white }, { size: 84, outline: { color: ink, width: 7 } }),
  ...[-215, 215].map(x => picture(`heart ${x}`, 'red-heart', square(x, 6, 62))),
);
