import { snow } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

export class vantu_kel_level_350 extends CannonRescue {}

/** A penguin fires a water ball straight at the calf. */
export default cannonLevel(
  vantu_kel_level_350,
  {
    backdrop: snow({ variant: 2, horizon: -220 }),
    land: glacier,
    surface: '-360,-270 -140,-270 -100,-390 80,-390 120,-330 360,-330',
    calf: [-245, -270],
  },
  { at: [180, -330], velocity: [-800, 200], gunner: { animal: 'penguin', wears: 'winterCoat', hat: 'beanie' } },
);

export const solve = [stroke([-30, -350], [-30, -80]), wait(5)];
export const wrong = [stroke([-330, -50], [-130, -50]), wait(5)];
