import { picture } from '#engine';
import { restingOn } from '#lines';
import { coral, paint, snow, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { ICE_SIZE, iceCube } from './kit/hazards';
import { glacier } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, edged, line, polygon } = paint;

export class vantu_kel_level_349 extends CalfRescue {}

const surface = '-360,-290 -80,-290 -80,-440 60,-440 60,-160 120,-172 180,-150 240,-80 360,170';

const flag = [line('#8A7F9A', 7, 0, -10, 0, 90), edged(polygon(coral, 0, 90, 52, 72, 0, 54))];

/** An ice cube takes the ski jump, and the calf stands where it lands: a wall drops it into the crevasse. */
export default rescueLevel(vantu_kel_level_349, {
  backdrop: snow({ variant: 0, time: 'night', horizon: -250 }),
  land: glacier,
  surface,
  pit: '-80,-290 60,-290 60,-440 -80,-440',
  skyline: [at(86, -166, flag), at(300, 45, flag)],
  groundFriction: 0,
  lineFriction: 0.9,
  calf: [-215, -290],
  hazards: [iceCube(restingOn(surface, 320, ICE_SIZE / 2))],
  rewards: [picture('drink', 'tropical-drink', standingAt(-120, -290, 110))],
  lastStop: [-120, -195],
});

export const solve = [stroke([-50, -300], [-50, -60]), wait(5)];
export const wrong = [stroke([-320, 20], [-100, 20]), wait(5)];
