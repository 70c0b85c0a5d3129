import { farm } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { turf } from './grounds';

export default gridWalk('-240', {
  ground: turf,
  place: farm,
  staging: { variant: 0 },
  onlooker: { animal: 'pig', wears: 'gardener' },
  at: 190,
  guided: true,
});

export const solve = path('-240', '→→→');
