import { outerSpace } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { moonBase } from './grounds';

export default gridWalk('-259', {
  ground: moonBase,
  place: outerSpace,
  staging: { variant: 0 },
  obstacles: ['satellite-antenna', 'rock', 'rocket', 'rock'],
  onlooker: { animal: 'mouse', wears: 'spacesuit' },
  at: -200,
  hat: 'helmet',
});

export const solve = path('-259', '→↓↓↓↓←↑↑←↓←↓←↑←↑→↑→→↑←←←↓');
