import { type Box, box, type Point, type Size } from '#engine';
import { dotsAlong, edgesAlong } from '#polygons';

/** From one point to the next of what should stay in sight. */
const GAP = 20;

/** Points all along some strokes. */
export const pointsOn = (strokes: Point[][]) =>
  strokes.flatMap(corners => [...dotsAlong(edgesAlong(corners), GAP), corners.at(-1)!]);

export const boxAround = ({ x, y }: Point, { width, height }: Size): Box => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});

/** The place at which something hides the fewest points; of equal ones the first. */
export function clearest(places: Point[], boxesAt: (place: Point) => Box[], inSight: Point[]): Point {
  const hidden = places.map(place => {
    const boxes = boxesAt(place);
    return inSight.filter(each => boxes.some(one => box.holds(one, each))).length;
  });
  return places[hidden.indexOf(Math.min(...hidden))]!;
}
