import { parseCorners } from '#lines';
import { castle, ink, paint, painting, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { STRAND, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_353 extends CalfRescue {}

const way = parseCorners('0,0 -40,-34 -110,-36 -345,-36 -430,-8 -482,44 -502,120 -502,410 -530,414 -575,414');
const longScarf = [paint.curve(ink, 44, way), paint.curve(WOOL, 33, way), paint.curve(STRAND, 4, way)];

/** The wool drops down a chimney and shoots out below, where nothing can be drawn. It ends as a very long scarf. */
export default rescueLevel(vantu_kel_level_353, {
  backdrop: castle({ variant: 4, horizon: -300 }),
  land: { ...ramparts, soil: '#D98C78' },
  surface: '-600,-370 -380,-370 -380,30 -395,30 -395,70 -300,70 -300,-200 -275,-280 -220,-340 -130,-370 360,-370',
  ledges: ['-160,70 -55,70 -55,30 -72,30 -72,-190 -160,-190'],
  pit: '-300,70 -72,70 -72,-370 -300,-370',
  calf: [220, -370],
  hazards: [woolBoulder({ x: -230, y: 225 })],
  balloons: [balloon({ x: -230, y: 279 }, sun)],
  rewards: [painting('long scarf', { x: 215, y: -314 }, longScarf)],
  noDraw: { areas: ['-330,-380 600,-50'], signs: '40,-100' },
});

export const solve = [stroke([-330, 105], [-120, 105]), wait(5)];
export const wrong = [stroke([100, 0], [330, 0]), wait(5)];
