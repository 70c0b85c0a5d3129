import { picture } from '#engine';
import { head } from './traveller';
import { twoLenses } from './vantu_kel_level-32';

export default twoLenses({
  head: head('frog'),
  extras: [picture('tulip', 'tulip', { x: 0, y: 322, width: 60, height: 60 })],
  wears: 'raincoat',
  color: '#FFCB45',
  second: '#FF7F6B',
  things: ['soap', 'balloon', 'long-rod'],
});

export { solve } from './vantu_kel_level-32';
