import { picture } from '#engine';
import { coral, desert, paint, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_357 extends MonsterRescue {}

const { block, disc, edged } = paint;

const mast = edged(block(-125, -420, 20, 712, '#C99A6B', 6), disc(-125, 300, 30, coral));

/**
 * The first drops land on a plank and rush down to the calf, below every lid: the roof belongs over the plank. Those that
 * would reach the calf only after the countdown end in a bird bath on the mast.
 */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: '#FFF0BE' },
    skyline: [mast],
    surface: '-360,60 -335,60 -335,-270 -290,-380 -170,-380 105,-130 135,-190 245,-190 280,-140 280,70 360,70',
    ledges: ['-177,140 -162,140 -152,112 -108,112 -98,140 -83,140 -100,85 -160,85'],
    groundFriction: 0,
    calf: [-228, -380],
    freePlanks: [plank({ x: 171, y: -53, angle: 43 }, 250, { hinge: 105 })],
    noDraw: {
      areas: ['-155,225 -95,225 -95,-220 85,-65 255,95 300,95 300,45 270,40 85,-145 -170,-385 -155,-300'],
      signs: '-125,20',
    },
    passed: '水从左边流下去了！',
    missed: '水是坐滑梯来的！',
    tick: [50, 20],
    rewards: [picture('bather', 'bird', standingAt(-130, 126, 84))],
  },
  { from: 300, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([-70, 175], [310, 120]), wait(5)];
export const wrong = [stroke([-310, -150], [-170, -150]), wait(5)];
