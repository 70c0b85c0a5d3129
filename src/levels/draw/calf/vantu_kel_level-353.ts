import { castle, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_353 extends CalfRescue {}

/** The wool drops down a chimney and shoots out below, where nothing can be drawn. */
export default rescueLevel(vantu_kel_level_353, {
  backdrop: castle({ variant: 4, horizon: -300 }),
  land: { ...ramparts, soil: '#D98C78' },
  surface: '-600,-370 -380,-370 -380,30 -395,30 -395,70 -300,70 -300,-200 -275,-280 -220,-340 -130,-370 360,-370',
  ledges: ['-160,70 -55,70 -55,30 -72,30 -72,-190 -160,-190'],
  pit: '-300,70 -72,70 -72,-370 -300,-370',
  calf: [220, -370],
  hazards: [woolBoulder({ x: -230, y: 225 })],
  balloons: [balloon({ x: -230, y: 279 }, sun)],
  noDraw: { areas: ['-330,-380 600,-50'], signs: '40,-100' },
});

export const solve = [stroke([-330, 105], [-120, 105]), wait(5)];
export const wrong = [stroke([100, 0], [330, 0]), wait(5)];
