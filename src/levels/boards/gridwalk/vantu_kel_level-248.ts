import { underWater } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { reef } from './grounds';

export default gridWalk('-248', {
  ground: reef,
  place: underWater,
  staging: { variant: 1 },
  obstacles: ['coral', 'octopus'],
  onlooker: { animal: 'frog', wears: 'diver' },
  at: 170,
  hat: 'tiara',
});

export const solve = path('-248', '→→↓↓→↓↓←←←↑↑↑→↓↓→');
