import { type Point, point } from '#engine';
import { parseCorners } from '#lines';
import { dotsAlong, edgesAlong } from '#polygons';
import { castle, cream, ink, paint, painting, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { STRAND, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { curve, line } = paint;

export class vantu_kel_level_353 extends CalfRescue {}

const cornersOf = (points: Point[]) => points.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(' ');
/** Many corners, so that the wool loses no speed in the bend. */
const bend = cornersOf(paint.times(16, i => point.add({ x: 260, y: -44 }, point.turned({ x: 0, y: -92 }, 6 * i))));

/** From the calf's neck up the slope and over the edge. */
const way = parseCorners('-50,-350 -12,-376 30,-392 62,-374 190,-284 202,-262 202,-138 208,-114 228,-106 290,-106');
const knitted = dotsAlong(edgesAlong(way), 27);
const longScarf = [
  [0, 1, 2, 3].map(i => line(ink, 9, 286, -118 + 8 * i, 312, -121 + 10 * i)),
  [0, 1, 2, 3].map(i => line(WOOL, 4, 286, -118 + 8 * i, 311, -121 + 10 * i)),
  curve(ink, 44, way),
  curve(WOOL, 33, way),
  knitted.slice(1).map((to, i) => {
    const across = point.times(point.turned(point.unit(point.sub(to, knitted[i]!)), 90), 13);
    return curve(i % 3 ? STRAND : cream, i % 3 ? 4 : 9, [point.sub(to, across), point.add(to, across)]);
  }),
];

/**
 * The wool shoots out of the bend. It rolls over a flat lid, strikes the tower and drops on the calf from behind; a wall
 * lets it drop in front. Only both together hold it.
 */
export default rescueLevel(vantu_kel_level_353, {
  backdrop: castle({ variant: 4, horizon: -300 }),
  land: { ...ramparts, soil: '#D98C78' },
  surface: `-360,40 -200,40 -200,-270 -120,-412 20,-412 220,-270 220,-130 ${bend} 352,300 600,300`,
  groundFriction: 0,
  calf: [-50, -412],
  hazards: [woolBoulder({ x: 294, y: 236 })],
  balloons: [balloon({ x: 294, y: 290 }, sun)],
  rewards: [painting('long scarf', {}, longScarf)],
  noDraw: {
    areas: ['-600,20 -74,20 -74,-265 94,-265 94,-150 -30,20 100,20 184,395 600,395 600,-500 -600,-500'],
    signs: '-137,-60 125,-50',
  },
});

export const solve = [stroke([86, -180], [-52, -190], [-60, -70]), wait(5)];
export const wrong = [stroke([88, -150], [-68, -150]), wait(5)];
