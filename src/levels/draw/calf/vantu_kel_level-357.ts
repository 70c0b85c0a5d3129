import { node } from '#engine';
import { friend } from '#puppet';
import { desert, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_357 extends MonsterRescue {}

const { block, disc } = paint;

const bather = friend('bather', { animal: 'duck', feels: 'laugh', does: 'cheer', shadow: false }, { y: -2, size: 140 });
const foam = [block(0, 0, 104, 30, water, 4), [-46, -16, 16, 46].map(x => disc(x, 30, 30, white))];

/**
 * A rock shelters the calf, but a plank is a slide for the water. A wall before the calf hangs in the air, and the water
 * runs on below it: the roof belongs over the plank.
 */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: '#FFF0BE' },
    surface: '-360,60 -335,60 -335,-270 -290,-380 -170,-380 105,-130 135,-190 245,-190 280,-140 280,70 360,70',
    ledges: ['-345,-100 -320,-100 -300,-135 -205,-135 -185,-100 -150,-100 -165,-175 -345,-190'],
    pit: '-335,-185 -158,-170 -158,-369 -170,-380 -290,-380 -335,-270',
    groundFriction: 0,
    calf: [-228, -380],
    freePlanks: [plank({ x: 171, y: -53, angle: 43 }, 250, { hinge: 105 })],
    noDraw: {
      areas: ['-360,-185 -60,-185 85,-50 255,95 300,95 300,45 270,40 85,-145 -170,-385 -360,-385'],
      signs: '-60,-235',
    },
    passed: '水还是上了滑梯！',
    missed: '水是坐滑梯来的！',
    tick: [50, 20],
    rewards: [node('bath', { x: -252, y: -133 }, bather, painting('foam', {}, foam))],
  },
  { from: 300, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([-70, 175], [310, 120]), wait(5)];
export const wrong = [stroke([-110, 20], [-110, -180]), wait(5)];
