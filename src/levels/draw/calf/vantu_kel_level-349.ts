import { node, picture } from '#engine';
import { restingOn } from '#lines';
import { coral, paint, snow, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { ICE_SIZE, iceCube, tameIce } from './kit/hazards';
import { glacier } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, edged, line, polygon } = paint;

export class vantu_kel_level_349 extends CalfRescue {}

const piste = '60,-80 104,-77 147,-66 188,-49 226,-27 259,2 288,35 305,62 457,330';

const flag = [line('#8A7F9A', 7, 0, -10, 0, 90), edged(polygon(coral, 0, 90, 52, 72, 0, 54))];

/**
 * An ice cube takes the ski jump. It slides across a flat lid, strikes the cliff and drops on the calf from behind: a
 * ramp that rises sends it back, into the cave under the jump.
 */
export default rescueLevel(vantu_kel_level_349, {
  backdrop: snow({ variant: 0, time: 'night', horizon: -40 }),
  land: glacier,
  surface: '-360,60 -350,60 -335,-263 -282,-436 -168,-436 113,-281 143,-281 163,-440 360,-440',
  ledges: [`${piste} 600,330 600,-140 120,-130`],
  pit: '120,-130 600,-140 600,-440 163,-440 113,-281',
  skyline: [at(84, -80, flag), at(290, 45, flag)],
  groundFriction: 0,
  lineFriction: 0.05,
  calf: [-225, -436],
  hazards: [iceCube(restingOn(piste, 345, ICE_SIZE / 2))],
  protest: '让开！我没有刹车！',
  passed: '它滑过去了！',
  noDraw: {
    areas: [
      '-600,50 80,50 190,150 215,320 600,320 600,-500 97,-500 97,-170 -214,-65 -214,-290 -150,-290 -150,-500 -600,-500',
    ],
    signs: '0,-80',
  },
  // the ice has a bath in the drink
  rewards: [
    node(
      'cold drink',
      { x: 262, y: -444 },
      tameIce({ x: -2, y: 206, angle: 10, scale: 0.8 }),
      picture('drink', 'tropical-drink', standingAt(0, 0, 210)),
    ),
  ],
  lastStop: [266, -258],
});

export const solve = [stroke([72, -287], [-140, -232], [-197, -88]), wait(5)];
export const wrong = [stroke([-199, -200], [57, -200]), wait(5)];
