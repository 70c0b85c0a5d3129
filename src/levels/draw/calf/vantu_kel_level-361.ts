import { meadow } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { woods } from './kit/lands';

export class vantu_kel_level_361 extends CannonRescue {}

/** The shot flies over the pit, strikes the cliff and slides in: only a lid helps. */
export default cannonLevel(
  vantu_kel_level_361,
  {
    backdrop: meadow({ variant: 1, bare: true, horizon: -110 }),
    land: woods,
    surface: '-360,190 -300,190 -195,-190 -195,-420 5,-420 5,-130 110,-130 130,-80 360,-80',
    pit: '-215,-130 5,-130 5,-420 -215,-420',
    calf: [-100, -420],
    noDraw: { areas: ['-320,-60 600,260', '-200,-430 10,-215'], signs: '-20,210' },
  },
  { at: [185, -80], velocity: [-500, 200], gunner: { animal: 'squirrel', wears: 'tunic', hat: 'bandana' } },
);

export const solve = [stroke([-240, -135], [40, -150]), wait(5)];
export const wrong = [stroke([60, -130], [60, -70]), wait(5)];
