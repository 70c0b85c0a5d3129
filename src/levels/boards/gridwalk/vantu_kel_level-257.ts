import { kitchen } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { chocolate } from './grounds';

export default gridWalk('-257', {
  ground: chocolate,
  place: kitchen,
  staging: { variant: 1 },
  obstacles: ['cupcake', 'doughnut', 'custard', 'shortcake'],
  onlooker: { animal: 'panda', wears: 'baker' },
  at: -275,
  hat: 'chef',
});

export const solve = path('-257', '←↓↓→→↑↑↑↑←←↓←↑←←↓↓→→↓↓←←↑');
