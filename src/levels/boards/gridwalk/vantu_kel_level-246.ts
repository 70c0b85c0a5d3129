import { beach } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { jetty } from './grounds';

export default gridWalk('-246', {
  ground: jetty,
  place: beach,
  staging: { variant: 1 },
  obstacles: ['anchor', 'ring-buoy'],
  onlooker: { animal: 'duck', wears: 'sailor' },
  at: -60,
  hat: 'peaked',
});

export const solve = path('-246', '→↓↓↓←←←←↑↑↑→↓↓→→↑');
