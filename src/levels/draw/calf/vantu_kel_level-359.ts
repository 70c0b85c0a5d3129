import { picture } from '#engine';
import { forest, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { woods } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_359 extends MonsterRescue {}

/** The calf sits in a hollow that gathers every drop: the umbrella must be wider than the hollow. */
export default monsterLevel(
  vantu_kel_level_359,
  {
    backdrop: forest({ variant: 0, horizon: -300 }),
    land: woods,
    surface: '-360,-420 -230,-420 -190,-290 -70,-350 70,-350 190,-290 230,-420 360,-420',
    calf: [0, -350],
    noDraw: { areas: ['-185,-360 185,-90'], signs: '135,-140' },
    rewards: [
      picture('sunflower', 'sunflower', standingAt(-295, -424, 140)),
      picture('tulip', 'tulip', standingAt(295, -424, 140)),
    ],
  },
  { from: -230, distance: 454, seconds: 5, drops: 16 },
);

export const solve = [stroke([-260, -90], [-150, 0], [0, 30], [150, 0], [260, -90]), wait(5)];
export const wrong = [stroke([-70, -40], [70, -40]), wait(5)];
