import { beach } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { jetty } from './grounds';

export default gridWalk('-245', {
  ground: jetty,
  place: beach,
  staging: { variant: 0 },
  obstacles: ['umbrella-on-ground', 'palm-tree', 'crab'],
  onlooker: { animal: 'otter', wears: 'swimRing' },
  at: 0,
  hat: 'sailor',
});

export const solve = path('-245', '→→→→↑←←←←↑→↑→→↓→');
