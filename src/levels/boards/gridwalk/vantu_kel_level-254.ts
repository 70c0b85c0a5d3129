import { desert } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { mosaic } from './grounds';

export default gridWalk('-254', {
  ground: mosaic,
  place: desert,
  staging: { variant: 1, time: 'dusk' },
  obstacles: ['cactus', 'scorpion', 'rock', 'cactus'],
  onlooker: { animal: 'horse', wears: 'waistcoat', hat: 'cowboy' },
  at: -230,
  hat: 'cowboy',
});

export const solve = path('-254', '↓↓↓←←↓←←↑→↑→→↑←←↑←↓↓');
