import { snow } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { ice } from './grounds';

export default gridWalk('-250', {
  ground: ice,
  place: snow,
  staging: { variant: 0 },
  obstacles: ['evergreen-tree', 'snowman-without-snow', 'evergreen-tree', 'sled', '', 'evergreen-tree'],
  onlooker: { animal: 'penguin', wears: 'winterCoat' },
  at: 60,
  hat: 'beanie',
});

export const solve = path('-250', '↓→→↑→↓↓↓↓←↑↑←↓←↑←↑');
