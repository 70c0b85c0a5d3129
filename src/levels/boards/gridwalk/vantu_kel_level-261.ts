import { outerSpace } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { moonBase } from './grounds';

export default gridWalk('-261', {
  ground: moonBase,
  place: outerSpace,
  staging: { variant: 8 },
  obstacles: ['robot', 'rocket', 'battery', 'cheese-wedge'],
  onlooker: { animal: 'monkey', wears: 'spacesuit' },
  at: -60,
  hat: 'top',
});

export const solve = path('-261', '↑←↓↓←↑↑←↑↑→↓→↑→↓→↑→↓↓←↓↓→');
