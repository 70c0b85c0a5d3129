import { box, type Point, part, point } from '#engine';
import { parseCorners } from '#lines';
import { PolygonCollider } from '#physics';
import { edgesAround } from '#polygons';
import { paint, painting, white } from '#scenery';

const { curve, times } = paint;

const RED = '#F2554D';
const TAPE = { width: 7, stripe: 44 };
const SHADE = '#8A2B4A3C';

function barrierTape(outline: Point[]) {
  const stripes = edgesAround(outline).map(([from, to]) => {
    const count = Math.ceil(point.distance(from, to) / TAPE.stripe);
    const along = (i: number) => point.between(from, to, i / count);
    return times(count, i => curve(white, TAPE.width - 2, [along(i + 0.25), along(i + 0.75)]));
  });
  return [{ ...curve(RED, TAPE.width, outline), isEdge: true }, stripes];
}

/**
 * An area in which nothing can be drawn, given by its outline or by two opposite corners. It is taped off and lies in a
 * red shade, so that the free place is the bright one.
 */
export function bannedArea(corners: string) {
  const given = parseCorners(corners);
  const points = given.length > 2 ? given : box.corners(box.around(given));
  const art: paint.Art = [{ color: SHADE, points }, barrierTape(points)];
  return painting('no drawing', {}, art, part(PolygonCollider, { points }));
}
