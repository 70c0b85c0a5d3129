import { box, inPolygon, type Point, part, point } from '#engine';
import { parseCorners } from '#lines';
import { PolygonCollider } from '#physics';
import { edgesAround } from '#polygons';
import { paint, painting, white } from '#scenery';

const { at, bothSides, curve, line, times } = paint;

const RED = '#F2554D';
const TAPE = { width: 8, stripe: 44 };
const CROSS_GAP = 58;

const cross = [bothSides(line('#FFFFFFB0', 8, -6, -6, 6, 6)), bothSides(line(RED, 4, -6, -6, 6, 6))];

function crosses(outline: Point[]) {
  const { x, y, width, height } = box.around(outline);
  const fits = (spot: Point) =>
    box.corners({ x: spot.x - 14, y: spot.y - 14, width: 28, height: 28 }).every(each => inPolygon(each, outline));
  return times(Math.ceil(height / CROSS_GAP), row =>
    times(Math.ceil(width / CROSS_GAP), column => {
      const spot = { x: x + (column + 0.5) * CROSS_GAP, y: y + height - (row + 0.5) * CROSS_GAP };
      return (row + column) % 2 === 0 && fits(spot) && at(spot.x, spot.y, cross);
    }),
  );
}

function barrierTape(outline: Point[]) {
  const stripes = edgesAround(outline).map(([from, to]) => {
    const count = Math.ceil(point.distance(from, to) / TAPE.stripe);
    const along = (i: number) => point.between(from, to, i / count);
    return times(count, i => curve(white, TAPE.width - 3, [along(i + 0.3), along(i + 0.7)]));
  });
  return [{ ...curve(RED, TAPE.width, outline), isEdge: true }, stripes];
}

/**
 * An area in which nothing can be drawn, given by its outline or by two opposite corners. These are large here, so they
 * are taped off and leave the scenery clear.
 */
export function bannedArea(corners: string) {
  const given = parseCorners(corners);
  const points = given.length > 2 ? given : box.corners(box.around(given));
  const art: paint.Art = [{ color: `${RED}10`, points }, crosses(points), barrierTape(points)];
  return painting('no drawing', {}, art, part(PolygonCollider, { points }));
}
