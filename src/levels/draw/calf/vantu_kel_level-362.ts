import { outerSpace } from '#scenery';
import { stroke, wait } from '#solving';
import { moon } from './kit/lands';
import { monsterLevel } from './kit/monster';

/** Drops roll down both slopes of a crater: a roof alone is not enough. */
export default monsterLevel(
  {
    backdrop: outerSpace({ variant: 0, horizon: -300 }),
    land: moon,
    surface: '-360,-200 -90,-400 90,-400 360,-200',
    calf: [0, -400],
    noDraw: { areas: ['-600,190 600,190 600,-400 230,-400 230,-110 -230,-110 -230,-400 -600,-400'], signs: '290,140' },
  },
  { from: -270, distance: 544, seconds: 6, drops: 16 },
);

export const solve = [stroke([-133, -372], [-133, -195], [133, -195], [133, -372]), wait(5)];
export const wrong = [stroke([-135, -195], [135, -195]), wait(5)];
