import { street } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { paving } from './grounds';

export default gridWalk('-255', {
  ground: paving,
  place: street,
  staging: { variant: 0 },
  obstacles: ['postbox', 'bicycle', 'deciduous-tree', 'fountain'],
  onlooker: { animal: 'dog', wears: 'guard' },
  at: 160,
  hat: 'bowler',
});

export const solve = path('-255', '→→↑→↑←←↓←←↓↓↓→→→→↑←←');
