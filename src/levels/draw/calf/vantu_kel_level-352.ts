import { restingOn } from '#lines';
import { castle } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_352 extends CalfRescue {}

const surface = '-360,200 -160,115 -160,-440 -60,-440 -60,-340 160,-340 160,-440 360,-440';

/** A bomb rolls off the tower roof: a chute takes it over the calf and away. */
export default rescueLevel(vantu_kel_level_352, {
  backdrop: castle({ variant: 1, horizon: -300 }),
  land: ramparts,
  surface,
  calf: [50, -340],
  hazards: [bomb(restingOn(surface, -310, BOMB_RADIUS))],
  noDraw: { areas: ['-600,90 -160,350', '-160,-450 200,-70'], signs: '-210,300 155,-120' },
});

export const solve = [stroke([-150, 45], [300, -25]), wait(5)];
export const wrong = [stroke([120, 0], [320, 0]), wait(5)];
