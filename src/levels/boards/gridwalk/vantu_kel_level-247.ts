import { beach } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { jetty } from './grounds';

export default gridWalk('-247', {
  ground: jetty,
  place: beach,
  staging: { variant: 5, time: 'dusk' },
  obstacles: ['coconut', 'crab', 'palm-tree', 'bucket'],
  onlooker: { animal: 'crocodile', wears: 'pirate' },
  at: 110,
  hat: 'pirate',
});

export const solve = path('-247', '→↓↓→↑→↑←↑→↑←←↓←');
