import { snow } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { ice } from './grounds';

export default gridWalk('-251', {
  ground: ice,
  place: snow,
  staging: { variant: 2, time: 'dawn' },
  obstacles: ['ice', 'seal', 'curling-stone'],
  onlooker: { animal: 'bear', fur: '#F4F1EC', wears: 'fishJumper' },
  at: -40,
  hat: 'headphones',
});

export const solve = path('-251', '←←↑→↑→↑↑←←←↓→↓←↓');
