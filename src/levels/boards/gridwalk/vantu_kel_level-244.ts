import { forest } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { stumps } from './grounds';

export default gridWalk('-244', {
  ground: stumps,
  place: forest,
  staging: { variant: 5, time: 'dusk' },
  obstacles: ['mushroom', 'wood', 'snail'],
  onlooker: { animal: 'owl', wears: 'cardigan', accessory: 'spectacles' },
  at: -170,
  hat: 'detective',
});

export const solve = path('-244', '↑→↑←←↓←↑↑→→→');
