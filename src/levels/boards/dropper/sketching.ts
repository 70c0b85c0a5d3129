import { type Color, clamp, type Point, point } from '#engine';
import { edgesAlong, lengthOf } from '#polygons';
import { ink, paint, white } from '#scenery';

// Paintings are drawn from the centre of the canvas, with y up: x runs to ±270 and y to ±280.

export const CANVAS = { width: 540, height: 560 };

/** About how far the points of a curve lie apart. */
const CURVE_STEP = 15;

/** The points of a path with the absolute SVG commands M, L, Q and C. */
export function outline(path: string): Point[] {
  const points: Point[] = [];
  for (const [, command, numbers] of path.matchAll(/([MLQC])([^MLQC]+)/g)) {
    const xy = numbers!.match(/-?[\d.]+/g)!.map(Number);
    const given = paint.polygon(ink, ...xy).points;
    if (command === 'M' || command === 'L') points.push(...given);
    else points.push(...curveThrough([points.at(-1)!, ...given]));
  }
  return points;
}

function curveThrough(controls: Point[]) {
  const steps = clamp(Math.round(lengthOf(edgesAlong(controls)) / CURVE_STEP), 3, 14);
  const pointAt = (points: Point[], share: number): Point =>
    points.length === 1
      ? points[0]!
      : pointAt(
          points.slice(1).map((next, i) => point.between(points[i]!, next, share)),
          share,
        );
  return paint.times(steps, i => pointAt(controls, (i + 1) / steps));
}

/** A piece of a path: scallops from one x to another that bulge up, or down if `bulge` is negative. */
export const scallops = (from: number, to: number, y: number, count: number, bulge: number) => {
  const step = (to - from) / count;
  return `L${from} ${y}${paint.times(count, i => `Q${from + (i + 0.5) * step} ${y + 2 * bulge} ${from + (i + 1) * step} ${y}`).join('')}`;
};

export const round = (x: number, y: number, width: number, height = width) =>
  paint.oval(x, y, width, height, ink).points;
/** A rounded box that stands on `y`. */
export const slab = (x: number, y: number, width: number, height: number, radius = 0) =>
  paint.block(x, y, width, height, ink, radius).points;
/** All of the canvas below a line that runs from its left edge to its right. */
export const below = (path: string) => outline(`M270 -280L-270 -280${path.replace('M', 'L')}`);
/** An outline and its mirror image. */
export const bothWays = (points: Point[]) => [points, points.map(({ x, y }) => ({ x: -x, y }))];
export const wholeCanvas = slab(0, -CANVAS.height / 2, CANVAS.width, CANVAS.height);

export const pen = (color: Color, width: number, ...paths: string[]) =>
  paths.map(path => paint.curve(color, width, outline(path)));
export const blot = (color: Color, path: string): paint.Stroke => ({ color, points: outline(path) });
/** Areas with one ink edge around them all. */
export const inked = (...art: paint.Art[]): paint.Art => [
  paint
    .strokesOf(art)
    .map(area => ({ ...area, color: ink, lineWidth: (area.lineWidth ?? 0) + 9, isEdge: !area.lineWidth })),
  art,
];
/** The same art at several places, given as x, y, x, y and so on. */
export const scattered = (art: paint.Art, ...xy: number[]) =>
  paint.polygon(ink, ...xy).points.map(({ x, y }) => paint.at(x, y, art));

export const GLEAM: Color = '#FFFFFF99';
export const backcloth = (color: Color): paint.Stroke => ({ color, points: wholeCanvas });
export const wavelet = (color: Color) => pen(color, 6, 'M-32 0Q-16 -16 0 0Q16 -16 32 0');
export const grass = (color: Color) => paint.row(3, 9, x => paint.line(color, 5, x, 0, x * 1.8, x ? 17 : 24));
export const bird = pen(ink, 4, 'M-22 4Q-10 16 0 0Q10 16 22 4');
export const cloud = inked(
  paint.block(0, -18, 130, 36, white, 18),
  paint.disc(-20, 14, 56, white),
  paint.disc(22, 12, 42, white),
);
export const heart = inked(blot('#FF7F8E', 'M0 -22C-44 8 -16 38 0 14C16 38 44 8 0 -22'));
export const twinkle = inked(paint.star(0, 0, 46, '#FFDD6E', 4));
export const steam = paint.row(3, 44, x => paint.at(x, 0, pen(white, 10, 'M0 0C-26 26 26 44 0 74')));
export const sunshine: paint.Art = [
  paint.times(10, i => paint.at(0, 0, paint.line('#FFC531', 7, 54, 0, 68, 0), 1, i * 36)),
  inked(paint.disc(0, 0, 76, '#FFDD6E')),
];
export const fish = (color: Color): paint.Art => [
  inked(paint.polygon(color, -20, 0, -50, 20, -50, -20), paint.oval(0, 0, 66, 42, color)),
  paint.disc(16, 5, 8, ink),
];
