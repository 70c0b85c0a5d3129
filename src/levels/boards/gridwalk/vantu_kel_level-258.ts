import { cafe } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { chocolate } from './grounds';

export default gridWalk('-258', {
  ground: chocolate,
  place: cafe,
  staging: { variant: 2 },
  obstacles: ['teapot', 'birthday-cake', 'lollipop', 'hot-beverage'],
  onlooker: { animal: 'hamster', wears: 'partyDress' },
  at: -30,
  hat: 'party',
});

export const solve = path('-258', '→↑→→→↑←↑←←↓←↑↑→→→→↓→↓↓↓←←');
