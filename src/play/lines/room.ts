import { type Box, box, type Point, type Size } from '#engine';
import { roomForWhy } from '../level/reason';
import { dotsAlong, edgesAlong } from '../polygons/polyline';

/** From one point to the next of what should stay in sight. */
const GAP = 20;

/** Points all along some strokes. */
export const pointsOn = (strokes: Point[][]) =>
  strokes.flatMap(corners => [...dotsAlong(edgesAlong(corners), GAP), corners.at(-1)!]);

/** The place at which something hides the fewest points; of equal ones the first. */
export function clearest(places: Point[], boxesAt: (place: Point) => Box[], inSight: Point[]): Point {
  let best = places[0]!;
  let least = Number.POSITIVE_INFINITY;
  for (const place of places) {
    const boxes = boxesAt(place);
    const hidden = inSight.filter(each => boxes.some(one => box.holds(one, each))).length;
    if (hidden < least) [best, least] = [place, hidden];
    if (!least) break;
  }
  return best;
}

/** The same for a wrong mark of this size, with the words beside it. */
export function placeForMark(places: Point[], mark: Size, why: string, inSight: Point[]): Point {
  const roomForWords = roomForWhy(why);
  return clearest(places, place => [box.centredOn(place, mark), roomForWords(place)], inSight);
}
