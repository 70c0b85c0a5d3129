import { outerSpace } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { moonBase } from './grounds';

export default gridWalk('-260', {
  ground: moonBase,
  place: outerSpace,
  staging: { variant: 4 },
  obstacles: ['telescope', 'flying-saucer', 'rock', 'comet'],
  onlooker: { animal: 'koala', wears: 'spacesuit' },
  at: 60,
  hat: 'graduate',
});

export const solve = path('-260', '→↑↑←↓←↓←←←↑→↑←↑↑→↓→↓→↑→↑→');
