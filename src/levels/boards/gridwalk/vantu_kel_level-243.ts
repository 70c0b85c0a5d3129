import { forest } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { stumps } from './grounds';

export default gridWalk('-243', {
  ground: stumps,
  place: forest,
  staging: { variant: 0 },
  obstacles: ['evergreen-tree', 'mushroom'],
  onlooker: { animal: 'squirrel', wears: 'checkedShirt' },
  at: 200,
  hat: 'cap',
});

export const solve = path('-243', '↓→↓↓←←↑↑↑');
