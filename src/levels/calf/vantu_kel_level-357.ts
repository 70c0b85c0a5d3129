import { desert } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { monsterLevel } from './kit/monster';

/** Drops tip the seesaw's right end into the calf's pit: prop it up, or hold its left end down. */
export default monsterLevel(
  {
    backdrop: desert({ variant: 2, horizon: -200 }),
    land: canyon,
    surface:
      '-360,-260 -230,-260 -210,-112 -150,-112 -120,-260 -10,-260 25,-124 55,-260 55,-430 245,-430 245,-60 360,30',
    pit: '25,-124 245,-124 245,-430 25,-430',
    calf: [150, -430],
    freePlanks: [plank({ x: 18, y: -100 }, 430, { hinge: 7, rests: true })],
    noDraw: { areas: ['-600,190 600,190 600,-70 40,-70 -20,0 -600,0', '40,-440 250,-215'], signs: '-300,140' },
  },
  { from: 272, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([90, -150], [270, -150]), wait(5)];
export const wrong = [stroke([-300, -200], [-60, -200]), wait(5)];
