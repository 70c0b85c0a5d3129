import { castle } from '#scenery';
import { gridWalk, path } from './GridWalk';
import { marble } from './grounds';

export default gridWalk('-263', {
  ground: marble,
  place: castle,
  staging: { variant: 2 },
  obstacles: ['shield', 'chess-pawn', 'drum', 'triangular-flag'],
  onlooker: { animal: 'wolf', wears: 'knight' },
  at: 265,
  hat: 'helmet',
});

export const solve = path('-263', '←↓↓→→↑↑→↓↓→↑→↑↑↑←↓←↑←↓←↑←');
