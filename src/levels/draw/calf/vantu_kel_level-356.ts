import { desert } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { bomb, plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_356 extends CalfRescue {}

/** A bomb lies on a trapdoor above the calf: a bar under both wings keeps it shut. */
export default rescueLevel(vantu_kel_level_356, {
  backdrop: desert({ variant: 0, horizon: 70 }),
  land: canyon,
  surface: '-360,30 -135,30 -135,-410 135,-410 135,30 360,30',
  pit: '-135,30 135,30 135,-410 -135,-410',
  calf: [0, -410],
  hazards: [bomb({ x: 0, y: 72 })],
  planks: [plank({ x: -65, y: 20 }, 126, { hinge: -53 }), plank({ x: 65, y: 20 }, 126, { hinge: 53 })],
  noDraw: { areas: ['-210,30 210,260', '-140,-420 140,-80'], signs: '160,210 -95,-122' },
});

export const solve = [stroke([-160, -28], [160, -28]), wait(5)];
export const wrong = [stroke([-260, 320], [260, 320]), wait(5)];
