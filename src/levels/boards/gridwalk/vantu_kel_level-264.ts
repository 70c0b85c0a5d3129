import { castle } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { marble } from './grounds';

export default gridWalk('-264', {
  ground: marble,
  place: castle,
  staging: { variant: 0, time: 'night' },
  obstacles: ['candle', 'fountain', 'deciduous-tree', 'peacock'],
  onlooker: { animal: 'lion', wears: 'royal' },
  at: 170,
  hat: 'crown',
});

export const solve = path('-264', '↓←↑←↓↓↓↓→↑→↑→↑↑→→↓↓←↓←↓→→');
