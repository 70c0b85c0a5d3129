import { box, type Color, clamp, inPolygon, node, type Point, part, point } from '#engine';
import { parseCorners } from '#lines';
import { PolygonCollider } from '#physics';
import { edgesAround } from '#polygons';
import { coral, paint, painting, white } from '#scenery';

const { curve, disc, line, times } = paint;

/** How far one dash is from the next. */
const STITCH = 30;
const SHADE = '#3A2F5E42';
const HATCH = '#FFFFFF26';
/** From one stripe to the next, and from one dot of the paper to the next. */
const HATCH_GAP = 44;
const DOT_GAP = 40;
const PAPER_REACH = 430;

const isSame = (a: Point, b: Point) => a.x === b.x && a.y === b.y;

/** The borders of an outline. One that runs to a hole and back the same way has two, and none along that way. */
function bordersOf(outline: Point[]): Point[][] {
  for (const [i, from] of outline.entries()) {
    const back = outline.findIndex((corner, j) => j > i + 2 && isSame(corner, from));
    if (back > 0 && isSame(outline[i + 1]!, outline[back - 1]!))
      return [outline.slice(i + 1, back - 1), [...outline.slice(0, i), ...outline.slice(back)]];
  }
  return [outline];
}

const stitches = (outline: Point[]) =>
  edgesAround(outline).map(([from, to]) => {
    const count = Math.max(1, Math.round(point.distance(from, to) / STITCH));
    const along = (i: number) => point.between(from, to, i / count);
    return times(count, i => curve(white, 5, [along(i + 0.25), along(i + 0.75)]));
  });

/** Stripes that rise to the right, from edge to edge. */
const hatching = (borders: Point[][]) =>
  times(60, i => {
    const shift = (i - 30) * HATCH_GAP;
    // where the stripe y = x + shift crosses the edges, from left to right
    const crossings = borders
      .flatMap(edgesAround)
      .flatMap(([a, b]) => {
        const [beyondA, beyondB] = [a.y - a.x - shift, b.y - b.x - shift];
        return beyondA < 0 === beyondB < 0 ? [] : [point.between(a, b, beyondA / (beyondA - beyondB)).x];
      })
      .sort((a, b) => a - b);
    return times(crossings.length / 2, pair => {
      const [from, to] = [crossings[2 * pair]!, crossings[2 * pair + 1]!];
      return line(HATCH, 12, from, from + shift, to, to + shift);
    });
  });

const outlineOf = (corners: string) => {
  const given = parseCorners(corners);
  return given.length > 2 ? given : box.corners(box.around(given));
};

/** Where one may draw lies dotted paper, which fades out away from its middle. */
export function paper(areas: string[], middle: Point) {
  const outlines = areas.map(outlineOf);
  const isFree = (dot: Point) =>
    !outlines.some(outline =>
      [-8, 8].some(dx => [-8, 8].some(dy => inPolygon({ x: dot.x + dx, y: dot.y + dy }, outline))),
    );
  const dots = times(25, row =>
    times(21, column => {
      const dot = { x: (column - 10) * DOT_GAP, y: 400 - row * DOT_GAP };
      const strength = clamp((PAPER_REACH - point.distance(dot, middle)) / 200, 0, 1);
      const shade = Math.round(strength * 120)
        .toString(16)
        .padStart(2, '0');
      return (
        strength > 0 &&
        isFree(dot) && [disc(dot.x, dot.y, 13, `#FFFFFF${shade}`), disc(dot.x, dot.y, 7, `#3A2F5E${shade}`)]
      );
    }),
  );
  return painting('paper', {}, dots);
}

/**
 * An area in which nothing can be drawn, given by its outline or by two opposite corners. It lies in a calm shade, so
 * that the free place is the bright one; its edge turns red only when a line runs into it. A plain one has no stripes.
 */
export function bannedArea(corners: string, isPlain = false) {
  const points = outlineOf(corners);
  const borders = bordersOf(points);
  const rim = (color: Color, width: number) =>
    borders.map(border => ({ ...curve(color, width, border), isEdge: true }));
  return node(
    'no drawing',
    {},
    part(PolygonCollider, { points }),
    painting('shade', {}, [
      { color: SHADE, points },
      !isPlain && hatching(borders),
      rim(SHADE, 9),
      borders.map(stitches),
    ]),
    painting('alarm', { opacity: 0 }, rim(coral, 8)),
  );
}
