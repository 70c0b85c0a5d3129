import { restingOn } from '#lines';
import { desert } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { WOOL_RADIUS, woolBoulder } from './kit/hazards';
import { canyon } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_358 extends CalfRescue {}

const surface = '-360,240 -85,-40 -85,-110 -140,-200 -140,-420 140,-420 140,-200 85,-110 85,-40 360,240';

/** The wool runs into a funnel: only its neck can be stopped. */
export default rescueLevel(vantu_kel_level_358, {
  backdrop: desert({ variant: 1, time: 'night', horizon: -20 }),
  land: { ...canyon, soil: '#B9705F' },
  surface,
  lineFriction: 0,
  pit: '-140,-60 140,-60 140,-420 -140,-420',
  calf: [0, -420],
  hazards: [woolBoulder(restingOn(surface, -270, WOOL_RADIUS))],
  noDraw: { areas: ['-600,40 600,330', '-150,-430 150,-110'], signs: '0,270' },
});

export const solve = [stroke([-130, -35], [130, -35]), wait(5)];
export const wrong = [stroke([150, 0], [300, 0]), wait(5)];
