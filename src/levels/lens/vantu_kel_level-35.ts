import { head } from './traveller';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: head('mouse-face'),
  wears: 'theatre',
  color: '#4C3F8F',
  second: '#E2574C',
  things: ['feather', 'cheese-wedge', 'bell'],
});

export { solve } from './vantu_kel_level-33';
