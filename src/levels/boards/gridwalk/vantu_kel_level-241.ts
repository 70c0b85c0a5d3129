import { meadow } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { turf } from './grounds';

export default gridWalk('-241', {
  ground: turf,
  place: meadow,
  staging: { variant: 2 },
  obstacles: ['sunflower'],
  onlooker: { animal: 'rabbit', wears: 'sundress' },
  at: 200,
  hat: 'flowers',
});

export const solve = path('-241', '↓→↑→');
