import { desert } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_357 extends MonsterRescue {}

/** Drops tip the seesaw's right end into the calf's pit: prop it up, or hold its left end down. */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: '#FFF0BE' },
    surface:
      '-360,-260 -230,-260 -210,-112 -150,-112 -120,-260 -20,-260 25,-124 85,-160 85,-430 265,-430 265,-60 360,20',
    pit: '25,-124 265,-124 265,-430 25,-430',
    calf: [175, -430],
    freePlanks: [plank({ x: 18, y: -100 }, 470, { hinge: 7 })],
    noDraw: { areas: ['-600,190 600,190 600,-70 40,-70 -20,0 -600,0', '80,-440 270,-225'], signs: '-300,140' },
  },
  { from: 272, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([120, -160], [290, -160]), wait(5)];
export const wrong = [stroke([-300, -200], [-60, -200]), wait(5)];
