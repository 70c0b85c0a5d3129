import { box, node, type Point, part, point } from '#engine';
import { parseCorners } from '#lines';
import { PolygonCollider } from '#physics';
import { edgesAround } from '#polygons';
import { coral, paint, painting, white } from '#scenery';

const { curve, times } = paint;

/** How far one dash is from the next. */
const STITCH = 30;
const SHADE = '#3A2F5E42';

const stitches = (outline: Point[]) =>
  edgesAround(outline).map(([from, to]) => {
    const count = Math.max(1, Math.round(point.distance(from, to) / STITCH));
    const along = (i: number) => point.between(from, to, i / count);
    return times(count, i => curve(white, 5, [along(i + 0.25), along(i + 0.75)]));
  });

/**
 * An area in which nothing can be drawn, given by its outline or by two opposite corners. It lies in a calm shade, so
 * that the free place is the bright one; its edge turns red only when a line runs into it.
 */
export function bannedArea(corners: string) {
  const given = parseCorners(corners);
  const points = given.length > 2 ? given : box.corners(box.around(given));
  return node(
    'no drawing',
    {},
    part(PolygonCollider, { points }),
    painting('shade', {}, [{ color: SHADE, points }, { ...curve(SHADE, 9, points), isEdge: true }, stitches(points)]),
    painting('alarm', { opacity: 0 }, { ...curve(coral, 8, points), isEdge: true }),
  );
}
