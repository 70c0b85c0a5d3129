import { farm } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { turf } from './grounds';

export default gridWalk('-242', {
  ground: turf,
  place: farm,
  staging: { variant: 4, time: 'dawn' },
  obstacles: ['rooster', 'wood'],
  onlooker: { animal: 'sheep', wears: 'dungarees' },
  at: 40,
  hat: 'straw',
});

export const solve = path('-242', '→↓→↑→');
