import { head } from './traveller';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: head('panda'),
  wears: 'robe',
  color: '#FFF6E3',
  second: '#E2574C',
  things: ['tanabata-tree', 'chopsticks', 'ping-pong'],
});

export { solve } from './vantu_kel_level-33';
