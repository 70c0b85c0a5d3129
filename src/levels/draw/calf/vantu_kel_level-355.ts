import { castle } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { ramparts } from './kit/lands';

export class vantu_kel_level_355 extends CannonRescue {}

/** A cannon on each side, and the first line fires both: one stroke must do. */
export default cannonLevel(
  vantu_kel_level_355,
  {
    backdrop: castle({ variant: 6, time: 'dusk', horizon: -230 }),
    land: { ...ramparts, soil: '#D9BC8C', cover: '#F5E6C4' },
    surface: '-360,-360 -70,-360 -70,-300 70,-300 70,-360 360,-360',
    calf: [0, -300],
  },
  { at: [-200, -360], velocity: [500, 200], gunner: { animal: 'wolf', wears: 'armour' } },
  { at: [200, -360], velocity: [-500, 200], gunner: { animal: 'raccoon', wears: 'pirate' } },
);

export const solve = [stroke([-125, -340], [-125, -90], [125, -90], [125, -340]), wait(5)];
export const wrong = [stroke([-125, -340], [-125, -90]), wait(5)];
