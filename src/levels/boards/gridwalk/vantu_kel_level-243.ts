import type { BoardLook } from '#gridwalk';
import { forest, paint } from '#scenery';
import { gridWalk, path } from './GridWalk';

const { arc, curve } = paint;

const stumps: BoardLook = {
  tile: '#F2D3A0',
  pattern: [28, 45].map(radius => curve('#DDB477', 4, arc(0, 0, radius, radius, 0, 360))),
  bed: '#6FA85A',
  trail: '#F2685C',
  bloom: 'four-leaf-clover',
};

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
