import { coral, farm, leaf, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { balloon, bomb } from './kit/hazards';
import { pasture } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

export class vantu_kel_level_346 extends CalfRescue {}

/** Three bombs hang over the calf: a roof keeps them off. */
export default rescueLevel(vantu_kel_level_346, {
  backdrop: farm({ variant: 0, horizon: -300 }),
  land: pasture,
  surface: '-360,-440 -200,-410 -130,-330 130,-330 200,-410 360,-440',
  calf: [0, -330],
  hazards: [bomb({ x: -105, y: 200 }), bomb({ x: 0, y: 245 }), bomb({ x: 105, y: 200 })],
  balloons: [balloon({ x: -105, y: 240 }, coral), balloon({ x: 0, y: 285 }, sun), balloon({ x: 105, y: 240 }, leaf)],
  guide: '-200,-110 200,-110',
});

export const solve = [stroke([-200, -110], [200, -110]), wait(5)];
export const wrong = [stroke([120, -110], [300, -110]), wait(5)];
