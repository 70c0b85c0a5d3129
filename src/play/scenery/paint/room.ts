/*
 * Paints walls from the horizon up and floors from the horizon down, both over the Setting's whole
 * width. Each finished floor ends with a skirting that reaches 26 above the horizon, so a room
 * must paint its wall first or the wall would cover it. Floor rows share rowEdge and rowsOf, which
 * make them deeper towards the viewer. A floor's default colour comes through s.floor, so a colour
 * set by the scene wins over the usual ones.
 */
import type { Color } from '#engine';
import { cream, white } from '../palette';
import { type Art, block, cycle, darker, edged, lighter, line, polygon, star, times } from './art';
import type { Setting } from './setting';

// Walls and floors.

export const plainWall = (s: Setting) => block(0, 0, s.width, s.above, s.wall);

/**
 * Odd rows move by 95, half the step, so the motifs are staggered. Enough rows are made to pass
 * the top: 800 gives 7, at 70 up to 850.
 */
const pattern = (s: Setting, make: (x: number, y: number) => Art) =>
  times(Math.ceil(s.above / 130), i => s.across(190, x => make(x + (i % 2) * 95, 70 + i * 130)));

export function wallpaper(s: Setting): Art {
  const pale = lighter(s.wall, 0.42);
  const papers = [
    () => s.across(110, x => block(x, 0, 55, s.above, pale)),
    () => pattern(s, (x, y) => star(x, y, 38, lighter(s.wall, 0.65), 4)),
    () => s.across(130, x => [block(x - 11, 0, 8, s.above, pale), block(x + 11, 0, 8, s.above, pale)]),
    () => pattern(s, (x, y) => polygon(pale, x - 26, y, x, y + 38, x + 26, y, x, y - 38)),
  ];
  // The papers are functions, so only the chosen one is built by the final call. Variant 4 picks
  // entry 1 + 1 = 2, the double stripes.
  return [plainWall(s), s.any(...papers)()];
}

/** Wooden panels on the lower wall. */
export const panelling = (s: Setting, color = lighter(s.accent, 0.55), height = 170): Art => [
  block(0, 0, s.width, height, color),
  s.across(150, x => block(x, 48, 112, height - 76, lighter(color, 0.3), 10)),
  edged(block(0, height - 6, s.width + 20, 16, cream)),
];

/**
 * The border sits on top of the tiles, so the whole is rows × size + 18 high: 5 rows of 80 end at
 * 418.
 */
export const wallTiles = (s: Setting, rows: number, color: Color, size = 80): Art => [
  block(0, 0, s.width, rows * size, color),
  s.across(size, x => block(x, 0, 4, rows * size, darker(color, 0.06))),
  times(rows, i => block(0, i * size, s.width, 4, darker(color, 0.06))),
  edged(block(0, rows * size, s.width + 20, 18, lighter(s.accent))),
];

export const brickWall = (s: Setting): Art => [
  plainWall(s),
  s.strew(30, s.above, 290, i => {
    const color = i % 2 ? lighter(s.wall) : darker(s.wall, 0.05);
    // Two bricks with one centred above their joint. The gap is 6 both sideways and upwards, as
    // the lower ones are 38 high and the upper one starts at 44.
    return [block(-48, 0, 90, 38, color, 8), block(48, 0, 90, 38, color, 8), block(0, 44, 90, 38, color, 8)];
  }),
];

export const ground = (s: Setting, color: Color) => block(0, -s.below, s.width, s.below, color);

const skirting = (s: Setting, floor: Color): Art => [
  block(0, -16, s.width, 16, darker(floor, 0.07)),
  edged(block(0, 0, s.width + 20, 26, lighter(cream))),
];

/** The far edge of each row of a floor; rows get deeper towards the viewer. */
const rowEdge = (i: number) => -(46 * i + 6 * i * i);
/**
 * Keeps the rows whose far edge is still above the bottom. Edges lie at 0, -52, -116, -192 and so
 * on; with s.below at 750 the last row is 7, from -616 to -752. Twelve rows reach down to -1416.
 */
const rowsOf = (s: Setting) => times(12, i => i).filter(i => -rowEdge(i) < s.below);

export function floorboards(s: Setting, color = s.floor('#EBC79C', '#DDB087', '#F0D7B2')): Art {
  const joint = darker(color, 0.09);
  const boards = rowsOf(s).map(i => {
    // Both edges are zero or negative and near is the lower one, so far - near is the row's depth:
    // row 1 runs from -52 to -116 and is 64 deep.
    const [far, near] = [rowEdge(i), rowEdge(i + 1)];
    return [
      block(0, near, s.width, far - near, i % 2 ? lighter(color, 0.1) : color),
      block(0, far - 3, s.width, 3, joint),
      s.across(430, x => block(x + cycle([60, 250, 140, 350], i), near, 3, far - near, joint)),
    ];
  });
  return [boards, skirting(s, color)];
}

export function tiledFloor(s: Setting, color = s.floor(lighter(s.second, 0.35))): Art {
  // Moves x outwards as y falls, so the joints fan out towards the viewer: at y -400 an x of 100
  // becomes 150. The horizon itself stays unchanged.
  const spread = (x: number, y: number) => [x * (1 - y / 800), y];
  const tiles = rowsOf(s).map(i => {
    const [far, near] = [rowEdge(i), rowEdge(i + 1)];
    return s.across(220, middle => {
      // Tiles are half as wide as the step, and odd rows shift by one tile, which makes a
      // checkerboard with the ground as its other colour: row 0 has 0 to 110, row 1 has -110 to 0.
      const [left, right] = [middle - (i % 2) * 110, middle + 110 - (i % 2) * 110];
      // The corners go around the tile, so its sides don't cross.
      const corners = [spread(left, far), spread(right, far), spread(right, near), spread(left, near)];
      return Math.abs(corners[0]![0]!) < s.width / 2 + 110 && polygon(lighter(color, 0.35), ...corners.flat());
    });
  });
  return [ground(s, color), tiles, skirting(s, color)];
}

/** Two streaks of light on glass. */
export const gleam = (x: number, y: number): Art => [
  line(`${white}99`, 8, x - 24, y - 10, x + 14, y + 36),
  line(`${white}99`, 6, x - 4, y - 18, x + 20, y + 12),
];
