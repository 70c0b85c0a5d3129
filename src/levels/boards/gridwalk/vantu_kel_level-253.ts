import { desert } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { mosaic } from './grounds';

export default gridWalk('-253', {
  ground: mosaic,
  place: desert,
  staging: { variant: 0 },
  obstacles: ['palm-tree', 'camel', 'amphora', 'cactus'],
  onlooker: { animal: 'alpaca', wears: 'tourist' },
  at: 275,
  hat: 'headband',
});

export const solve = path('-253', '↑→→→↓↓↓→↓←←↑←↓←↑↑→↑→');
