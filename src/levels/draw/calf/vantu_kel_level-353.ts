import { parseCorners } from '#lines';
import { castle, ink, paint, painting, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { STRAND, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_353 extends CalfRescue {}

const way = parseCorners('0,0 40,-34 110,-34 160,-32 235,-8 460,122 505,164 521,214 521,414 532,430 560,432 660,432');
const longScarf = [paint.curve(ink, 44, way), paint.curve(WOOL, 33, way), paint.curve(STRAND, 4, way)];

/**
 * The wool drops down a chimney and shoots out below, where nothing can be drawn: no lid helps but the one on the
 * chimney. It ends as a very long scarf.
 */
export default rescueLevel(vantu_kel_level_353, {
  backdrop: castle({ variant: 4, horizon: -300 }),
  land: { ...ramparts, soil: '#D98C78' },
  surface: '-360,-400 -85,-400 -5,-378 305,-200 305,60 600,60',
  ledges: ['-130,60 -30,60 -30,-250 -110,-250 -110,20 -130,20'],
  pit: '-110,60 305,60 305,-400 -85,-400 -110,-250',
  groundFriction: 0,
  calf: [-240, -400],
  hazards: [woolBoulder({ x: 137, y: 160 })],
  balloons: [balloon({ x: 137, y: 214 }, sun)],
  rewards: [painting('long scarf', { x: -240, y: -344 }, longScarf)],
  noDraw: { areas: ['-600,-480 600,-480 600,40 -145,40 -145,-215 -600,-215'], signs: '137,-60' },
});

export const solve = [stroke([-70, 72], [345, 72]), wait(5)];
export const wrong = [stroke([-345, -160], [-160, -160]), wait(5)];
