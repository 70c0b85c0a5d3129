import { outerSpace } from '#scenery';
import { stroke, wait } from '#solving';
import { moon } from './kit/lands';
import { monsterLevel } from './kit/monster';

/** Nothing can be drawn near the calf, and the slope beside it gathers drops: the roof must be high and wide. */
export default monsterLevel(
  {
    backdrop: outerSpace({ variant: 1, horizon: -330 }),
    land: moon,
    surface: '-360,-440 -130,-440 -90,-300 0,-360 140,-360 300,-230 360,-230',
    calf: [70, -360],
    noDraw: { areas: ['-150,-450 600,40'], signs: '-100,-10' },
  },
  { from: 270, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-180, 85], [330, 130]), wait(5)];
export const wrong = [stroke([-40, 100], [150, 100]), wait(5)];
