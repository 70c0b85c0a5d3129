import { node, pic } from '#engine';
import { friend } from '#puppet';
import { outerSpace } from '#scenery';
import { stroke, wait } from '#solving';
import { moon } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const explorer = friend(
  'explorer',
  {
    animal: 'mouse',
    wears: 'spacesuit',
    feels: 'amazed',
    does: 'cheer',
    holds: pic('seedling'),
  },
  { size: 220 },
);

/** Drops fall from above and roll in from the right, where nothing can be drawn: wall and roof in one stroke. */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    surface: '-360,-440 -170,-440 -130,-400 110,-400 360,-210',
    calf: [10, -400],
    noDraw: { areas: ['185,-400 600,278'], signs: '272,-60' },
    passed: '天上滴，坡上滚，两条路！',
    missed: '天上滴，坡上滚，两条路！',
    rewards: [node('discovery', { x: -270, y: -440 }, explorer)],
  },
  { from: 270, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([135, -385], [135, -180], [-120, -205]), wait(5)];
export const wrong = [stroke([135, -180], [-120, -205]), wait(5)];
