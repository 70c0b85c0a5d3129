import { restingOn } from '#lines';
import { forest } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import { woods } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_360 extends CalfRescue {}

const surface = '-360,150 -100,20 -100,-400 140,-400 140,-60 360,-150 600,-250';

/** A bomb rolls into the gorge where the calf sits: a bridge lets it cross and leave. */
export default rescueLevel(vantu_kel_level_360, {
  backdrop: forest({ variant: 1, time: 'dusk', horizon: -110 }),
  land: { ...woods, soil: '#C48A5A', cover: '#F29A2E' },
  surface,
  pit: '-100,-60 140,-60 140,-400 -100,-400',
  calf: [30, -400],
  hazards: [bomb(restingOn(surface, -250, BOMB_RADIUS))],
  noDraw: { areas: ['-600,70 600,300', '-110,-410 150,-110'], signs: '290,250' },
});

export const solve = [stroke([-120, 10], [180, -60]), wait(5)];
export const wrong = [stroke([200, -60], [200, 40]), wait(5)];
