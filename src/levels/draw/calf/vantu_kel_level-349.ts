import { picture } from '#engine';
import { restingOn } from '#lines';
import { snow, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { ICE_SIZE, iceCube } from './kit/hazards';
import { glacier } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_349 extends CalfRescue {}

const surface = '-360,-360 0,-360 60,-345 120,-305 180,-240 360,0';

/** An ice cube without brakes slides across the rink. */
export default rescueLevel(vantu_kel_level_349, {
  backdrop: snow({ variant: 0, time: 'night', horizon: -250 }),
  land: glacier,
  surface,
  groundFriction: 0,
  lineFriction: 0.9,
  calf: [-210, -360],
  hazards: [iceCube(restingOn(surface, 305, ICE_SIZE / 2))],
  rewards: [picture('drink', 'tropical-drink', standingAt(-318, -360, 100))],
});

export const solve = [stroke([-50, -360], [-50, -150]), wait(5)];
export const wrong = [stroke([-320, -150], [-100, -150]), wait(5)];
