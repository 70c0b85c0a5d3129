import { snow } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

export class vantu_kel_level_351 extends CannonRescue {}

/** What stops in mid-air rolls on down the slope, so the wall must reach from the ground to the shot's way. */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', bare: true, horizon: -180 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,60 -340,60 -325,-300 -200,-300 225,-180 360,-180',
    calf: [-262, -300],
    noDraw: { areas: ['-600,-400 -110,250', '90,-400 600,250'], signs: '-160,200 140,200' },
  },
  { at: [190, -180], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const solve = [stroke([-10, -235], [-10, 80]), wait(5)];
export const wrong = [stroke([-10, 90], [-10, 260]), wait(5)];
