import { snow } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { ice } from './grounds';

export default gridWalk('-252', {
  ground: ice,
  place: snow,
  staging: { variant: 4, time: 'night' },
  obstacles: ['wrapped-gift', 'snowman-without-snow', 'evergreen-tree', 'wrapped-gift'],
  onlooker: { animal: 'deer', wears: 'stripedJumper', accessory: 'redNose' },
  at: 0,
  hat: 'nightcap',
});

export const solve = path('-252', '→↓→↑→→↓←↓↓→↓←←←←↑→↑←');
