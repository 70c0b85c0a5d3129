import { restingOn } from '#lines';
import { meadow } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { WOOL_RADIUS, woolBoulder } from './kit/hazards';
import { pasture } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_348 extends CalfRescue {}

const surface = '-360,0 -150,-270 -60,-345 0,-360 290,-360 360,-250';

/** A boulder of wool rolls into the valley: a wall at the foot of the slope stops it. */
export default rescueLevel(vantu_kel_level_348, {
  backdrop: meadow({ variant: 2, horizon: -200 }),
  land: pasture,
  surface,
  calf: [150, -360],
  hazards: [woolBoulder(restingOn(surface, -300, WOOL_RADIUS))],
});

export const solve = [stroke([-30, -350], [-30, -130]), wait(5)];
export const wrong = [stroke([50, -130], [260, -130]), wait(5)];
