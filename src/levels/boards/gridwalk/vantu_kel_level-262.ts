import { castle } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { marble } from './grounds';

export default gridWalk('-262', {
  ground: marble,
  place: castle,
  staging: { variant: 1, time: 'dawn' },
  obstacles: ['deciduous-tree', 'crystal-ball', 'swan', 'fountain', 'deciduous-tree'],
  onlooker: { animal: 'cat', wears: 'wizard' },
  at: -255,
  hat: 'wizard',
});

export const solve = path('-262', '←↑↑→↓→↓→→↑←↑↑↑←↓←↑←');
