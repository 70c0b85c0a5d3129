import { snow } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

export class vantu_kel_level_351 extends CannonRescue {}

/** A wall in mid-air stops the shot, which then slides on down the slope: the wall must reach the ground. */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', bare: true, horizon: -180 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,240 -340,240 -325,-330 -200,-330 215,-110 360,-110',
    groundFriction: 0,
    calf: [-262, -330],
    noDraw: { areas: ['-600,-400 -190,300', '110,-400 600,300'], signs: '-250,240 170,240' },
  },
  { at: [190, -110], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const solve = [stroke([0, -234], [0, 130]), wait(5)];
export const wrong = [stroke([0, -50], [0, 120]), wait(5)];
