/*
 * Describes a rescue level in which wool falls down a chimney towards a calf standing at its foot,
 * with drawing barred around the calf and the chimney's lower end.
 */
import { castle, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

/** The wool drops down a chimney and shoots out below, where nothing can be drawn. */
export default rescueLevel({
  backdrop: castle({ variant: 5, time: 'dawn', horizon: -380 }),
  land: ramparts,
  surface: '-360,70 -320,70 -320,-200 -295,-280 -240,-340 -150,-370 360,-370',
  ledges: ['-180,70 -110,70 -110,-170 -180,-170'],
  pit: '-320,70 -110,70 -110,-370 -320,-370',
  calf: [220, -370],
  hazards: [woolBoulder({ x: -252, y: 235 })],
  balloons: [balloon({ x: -252, y: 289 }, sun)],
  noDraw: { areas: ['-330,-380 600,-50'], signs: '40,-100' },
});

/**
 * The stroke bridges the chimney's mouth: its ends lie over the ledges on either side, 35 above
 * their tops at 70.
 */
export const solve = [stroke([-340, 105], [-130, 105]), wait(5)];
export const wrong = [stroke([100, 0], [330, 0]), wait(5)];
