import { street } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { paving } from './grounds';

export default gridWalk('-256', {
  ground: paving,
  place: street,
  staging: { variant: 5, time: 'dusk' },
  obstacles: ['construction', 'tractor', 'brick', 'construction'],
  onlooker: { animal: 'hippo', wears: 'builder' },
  at: 270,
  hat: 'hardHat',
});

export const solve = path('-256', '←↑↑→↑←←←↓→↓↓←←←↑→↑←');
