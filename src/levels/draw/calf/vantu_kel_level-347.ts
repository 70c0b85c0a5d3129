import { restingOn } from '#lines';
import { farm } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import { pasture } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_347 extends CalfRescue {}

const surface = '-360,110 -10,-50 -10,-390 230,-390 230,-110 360,-100';

/** A bomb rolls towards the calf's pit: a wall on the slope stops it. */
export default rescueLevel(vantu_kel_level_347, {
  backdrop: farm({ variant: 1, time: 'dawn', horizon: -110 }),
  land: pasture,
  surface,
  pit: '-10,-110 230,-110 230,-390 -10,-390',
  calf: [110, -390],
  hazards: [bomb(restingOn(surface, -270, BOMB_RADIUS))],
  guide: '-60,-25 -60,160',
});

export const solve = [stroke([-60, -30], [-60, 160]), wait(5)];
export const wrong = [stroke([280, -90], [280, 80]), wait(5)];
