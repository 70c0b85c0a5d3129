/*
 * Paints skies, land, plants and small buildings for outdoor places, and lends its moon, cloud and
 * shared colours to indoor pieces. Wide pieces such as heavens, rolling and lawn span the
 * Setting's width and measure y from its horizon, while small ones are drawn around their own
 * origin and placed by the caller. Clouds, hills, mountains and strewn things take numbers from
 * the one sequence behind s.random. Adding, dropping or reordering such a call therefore changes
 * all random shapes painted after it, though the same variant still gives the same picture.
 */
import type { Color } from '#engine';
import { cream, white } from '../palette';
import {
  type Art,
  arc,
  at,
  block,
  curve,
  cycle,
  darker,
  disc,
  dome,
  edged,
  lighter,
  line,
  merged,
  oval,
  peak,
  polygon,
  row,
  shade,
  shining,
  star,
  times,
} from './art';
import type { Setting } from './setting';

// Pieces that several outdoor places share. Each stands on the origin.

export const FOLIAGE: Color = '#9BD08A';
export const TIMBER: Color = '#E0B78A';
export const LAMPLIGHT: Color = '#FFE9A8';
export const STONE: Color = '#CFCBD2';

/**
 * The discs' lower edges, at 8 and 18, stay above 0, so the cloud keeps the flat foot of the
 * block.
 */
export const fluffyCloud: Art = [block(0, 0, 220, 56, white, 28), disc(-36, 54, 92, white), disc(38, 52, 68, white)];
export const sunDisc = (color: Color = '#FFE58F') =>
  shining(disc(0, 0, 210, '#FFF6D040'), disc(0, 0, 156, '#FFF6D070'), disc(0, 0, 108, color));
/**
 * The outer arc ends at 60 and 300 degrees, which is (26, ±45), just where the inner ellipse
 * around x 26 begins and ends. The slice drops those two points from the inner arc so that the
 * outline doesn't hold them twice.
 */
export const moon = shining({
  color: '#FFF1BC',
  points: [...arc(0, 0, 52, 52, 60, 300), ...arc(26, 0, 36, 45, 270, 90).slice(1, -1)],
});
/**
 * The index also grows by one with each row, so the large star in every third place shifts from
 * row to row and forms no columns.
 */
export const stars = (s: Setting, low: number) =>
  shining(s.strew(low, s.above, 190, i => (i % 3 ? disc(0, 0, 7, '#FFFFFF99') : star(0, 0, 26, '#FFF1BC', 4))));

/** Sun and clouds, or moon and stars. */
export function heavens(s: Setting): Art {
  const x = s.layout(250, -240, 210);
  if (s.time === 'night')
    return [stars(s, 180), shining(disc(x, s.top - 90, 190, '#FFFFFF14')), at(x, s.top - 90, moon)];
  // Dawn and dusk lower the sun to 290 at most: with s.top at 500 it stands at 410 by day and at
  // 290 then. Night has already returned.
  const y = s.time === 'day' ? s.top - 90 : Math.min(s.top - 90, 290);
  const sun = at(x, y, sunDisc(s.time === 'dusk' ? '#FFEBB8' : undefined), s.any(1, 0.8, 0.9, 1.1));
  // The lower clouds move away from the sun's side by half to all of x, and the others towards it
  // but above s.top. With x at 250 these shifts are -125 to -250 and +175.
  const clouds = s.across(760, (middle, i) => [
    at(middle - x * s.random(0.5, 1), s.top - s.random(90, 200), fluffyCloud, s.random(0.7, 0.95)),
    at(middle + x * 0.7, s.top + s.random(130, 200), fluffyCloud, i % 2 ? 0.6 : 0.75),
  ]);
  // The sun takes nothing from s.random, so a sunless scene keeps the same clouds.
  return [s.hasSun && sun, clouds];
}

/** A rolling line over the whole width, filled down to the bottom of the window or by `depth`. */
export function rolling(s: Setting, y: number, swing: number, length: number, color: Color, depth = s.below + y): Art {
  const phase = s.random(0, 2 * Math.PI);
  // Points lie at most 30 apart, and closer for short waves, so that each wave gets at least 14
  // steps: a length of 280 gives 20.
  const step = Math.min(30, length / 14);
  // Rounding up and adding one carries the line to the right edge or past it: a width of 1000 in
  // steps of 30 gives 35 points, the last at x 520.
  const crest = times(Math.ceil(s.width / step) + 1, i => {
    const x = i * step - s.width / 2;
    return { x, y: y + swing * Math.sin(phase + (2 * Math.PI * x) / length) };
  });
  // The right side drops from the last crest point, which may lie beyond the edge, so it stays
  // vertical. With the default depth, y - depth is exactly -s.below.
  return { color, points: [...crest, { x: crest.at(-1)!.x, y: y - depth }, { x: -s.width / 2, y: y - depth }] };
}

/**
 * The paler, farther range comes first. Both end at y -10 (150 - 160 and 70 - 80), so ground
 * painted afterwards from 0 down hides their feet.
 */
export const hills = (s: Setting, color: Color): Art => [
  rolling(s, 150, 45, 900, lighter(color, 0.5), 160),
  rolling(s, 70, 32, 700, lighter(color, 0.25), 80),
];

/**
 * Peaks 560 wide stand 330 apart and so overlap into a range. The snow starts on the flanks
 * themselves: 70 from the middle, the slope is at 360 - 70 × 360 / 280 = 270.
 */
export const mountains = (s: Setting, color: Color): Art =>
  s.across(330, x =>
    at(
      x + s.random(-60, 60),
      0,
      [
        peak(0, 0, 560, 360, color),
        polygon(darker(color, 0.05), 0, 360, 280, 0, 70, 0),
        polygon(white, 0, 360, -70, 270, -28, 284, 0, 256, 30, 286, 70, 270),
      ],
      s.random(0.75, 1.2),
    ),
  );

export const tuft = (color: Color): Art => [-1, 0, 1].map(i => line(color, 5, i * 7, 0, i * 14, i ? 15 : 22));
export const flower = (color: Color): Art => [
  line(darker(FOLIAGE, 0.12), 4, 0, 0, 0, 22),
  times(5, i => at(0, 28, disc(0, 8, 12, color), 1, i * 72)),
  disc(0, 28, 9, '#F9D27E'),
];

/** Grass with tufts; flowers grow only below the play area, where nobody takes them for things to touch. */
export function lawn(s: Setting, color: Color): Art {
  // Turns the fixed height -490 into one counted from the horizon: a horizon of -210 gives -280.
  // The limit of -60 keeps the front edge below -40, where the strewn patches begin, even if the
  // horizon is very low.
  const front = Math.min(-60, -490 - s.horizon);
  return [
    block(0, -s.below, s.width, s.below, color),
    block(0, -3, s.width, 5, darker(color, 0.08)),
    s.strew(front, -40, 330, () => oval(0, 0, 230, 34, lighter(color, 0.14))),
    s.strew(front, -30, 210, () => tuft(darker(color, 0.1))),
    rolling(s, front, 14, 520, darker(color, 0.05)),
    s.strew(-s.below, front - 40, 230, i => flower(cycle([white, lighter(s.accent, 0.2)], i))),
  ];
}

/**
 * The trunk runs up to 200, into the crown that is drawn over it. Without a fruit colour the last
 * entry is false and adds nothing.
 */
export const tree = (color = FOLIAGE, fruit?: Color): Art => [
  shade(170),
  edged(polygon(darker(TIMBER, 0.1), -26, 0, 26, 0, 15, 40, 14, 200, -14, 200, -15, 40)),
  merged(disc(-72, 210, 130, color), disc(72, 214, 134, color), disc(0, 290, 176, color), disc(0, 200, 130, color)),
  oval(-28, 322, 74, 46, lighter(color, 0.25)),
  oval(-88, 230, 44, 30, lighter(color, 0.25)),
  !!fruit && row(5, 44, (x, i) => disc(x, cycle([190, 268, 206, 300, 226], i), 18, fruit)),
];

/**
 * Tiers go from the bottom up at 52, 138 and 224, shrinking to 0.83 and 0.66, so each covers the
 * tip of the one below. Only the top tier gets the cap.
 */
export const fir = (color: Color = '#86C3A0', cap = lighter(color, 0.2)): Art => [
  shade(170),
  edged(block(0, 0, 34, 70, darker(TIMBER, 0.1), 4)),
  times(3, i =>
    at(
      0,
      52 + i * 86,
      [edged(peak(0, 0, 230, 180, color)), i === 2 && polygon(cap, 0, 178, -52, 96, -20, 106, 0, 86, 22, 106, 52, 96)],
      1 - i * 0.17,
    ),
  ),
];

export const bush = (color = FOLIAGE, blossom?: Color): Art => [
  merged(dome(-56, 0, 100, 62, color), dome(58, 0, 100, 56, color), dome(0, 0, 120, 94, color)),
  !!blossom && row(4, 38, (x, i) => disc(x, cycle([26, 58, 30, 24], i), 13, blossom)),
];

export const rock = (color = STONE): Art => [
  edged(dome(0, 0, 130, 78, color), dome(66, -4, 66, 36, lighter(color, 0.2))),
  oval(-20, 52, 36, 16, lighter(color)),
];

/**
 * Rails run 10 past the outer posts, half the gap of 20 between posts, so fences set side by side
 * continue evenly.
 */
export const fence = (count: number, color = cream): Art =>
  edged(
    [24, 62].map(y => block(0, y, count * 46, 12, color)),
    row(count, 46, x => polygon(color, x - 13, 0, x + 13, 0, x + 13, 88, x, 104, x - 13, 88)),
  );

/** A small window that is lit after dark. */
export const pane = (s: Setting, x: number, y: number, width = 48, height = 62): Art => {
  // Lit at dusk as well as at night, but not at dawn. The same shape is used twice: once for the
  // outline, then again as shining glass on top.
  const glass = block(x, y, width, height, s.time === 'night' || s.time === 'dusk' ? LAMPLIGHT : '#E6F5FB', 9);
  return [edged(glass), shining(glass), block(x, y, 4, height, white), block(x, y - 7, width + 12, 8, white, 3)];
};

/**
 * The chimney comes before the roof, which hides its foot: at x 79 the roof is at about 228, well
 * above the chimney's start at 180.
 */
export const cottage = (s: Setting, roof = s.accent): Art => [
  edged(
    block(62, 180, 34, 86, darker(s.wall, 0.12), 4),
    block(0, 0, 220, 160, s.wall, 4),
    polygon(roof, -136, 150, 136, 150, 70, 240, -70, 240),
    block(-50, 0, 58, 104, s.second, 12),
  ),
  pane(s, 46, 54, 62),
];

/**
 * The halo appears only at night, unlike that of indoor lamps, which also glow at dawn and dusk.
 */
export const streetLamp = (s: Setting): Art => [
  s.time === 'night' && shining(disc(0, 322, 190, '#FFF3B824'), disc(0, 322, 120, '#FFF3B840')),
  edged(block(0, 0, 12, 300, '#A3B2C2'), block(0, 0, 32, 44, '#A3B2C2', 8)),
  shining(edged(disc(0, 322, 56, LAMPLIGHT))),
  edged(dome(0, 338, 58, 22, '#A3B2C2')),
];

export const ripple = (color: Color): Art => [-18, 18].map(x => curve(color, 4, arc(x, 8, 18, 9, 190, 350)));
