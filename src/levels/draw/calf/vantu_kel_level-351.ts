import { snow } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

export class vantu_kel_level_351 extends CannonRescue {}

/** The shot just clears the hill, and only above the hill may one draw. */
export default cannonLevel(
  vantu_kel_level_351,
  {
    backdrop: snow({ variant: 3, time: 'dawn', bare: true, horizon: -180 }),
    land: { ...glacier, soil: '#B4B4EA' },
    surface: '-360,-130 -175,-130 -150,-330 -125,-330 -40,-120 20,-120 105,-330 130,-330 150,-180 360,-180',
    calf: [-265, -130],
    noDraw: { areas: ['-600,-400 -110,250', '90,-400 600,250'], signs: '-160,200 140,200' },
  },
  { at: [190, -180], velocity: [-600, 200], gunner: { animal: 'bear', fur: '#F4F1EA', wears: 'stripedJumper' } },
);

export const exceptions: Exceptions = { shortDragWins: 'A dash over the hilltop catches the ball.' };
export const solve = [stroke([-10, -125], [-10, 110]), wait(5)];
export const wrong = [stroke([-10, 90], [-10, 260]), wait(5)];
