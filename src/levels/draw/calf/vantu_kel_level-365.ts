import { picture } from '#engine';
import { restingOn } from '#lines';
import { outerSpace, standingAt } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { plank, WOOL_RADIUS, woolBoulder } from './kit/hazards';
import { moon } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_365 extends CalfRescue {}

const surface = '-360,75 20,-80 20,-410 250,-410 250,-100 360,-100';

/** Two boulders of wool lean on a hanging gate: the only room for a wedge is just behind it. */
export default rescueLevel(vantu_kel_level_365, {
  backdrop: outerSpace({ variant: 1, horizon: -130 }),
  land: moon,
  surface,
  ledges: ['-600,290 -20,190 -20,140 -80,140 -600,240'],
  pit: '20,-100 250,-100 250,-410 20,-410',
  calf: [130, -410],
  hazards: [woolBoulder(restingOn(surface, -150, WOOL_RADIUS)), woolBoulder(restingOn(surface, -255, WOOL_RADIUS))],
  planks: [plank({ x: -50, y: 50, angle: 90 }, 180, { hinge: 80, density: 0.3, sunk: true })],
  noDraw: {
    areas: ['-600,260 -50,160 -50,-60 -600,-60', '130,250 600,250 600,-110 260,-110 260,-420 10,-420 10,-100 130,-100'],
    signs: '290,200',
  },
  rewards: [picture('flag', 'triangular-flag', standingAt(305, -100, 130))],
});

export const exceptions: Exceptions = { shortDragWins: 'A dash behind the gate is a wedge.' };
export const solve = [stroke([10, -65], [10, 120]), wait(5)];
export const wrong = [stroke([-20, 330], [200, 330]), wait(5)];
