import { picture } from '#engine';
import { head } from './traveller';
import { twoLenses } from './vantu_kel_level-32';

export default twoLenses({
  head: head('fox'),
  extras: [picture('hibiscus', 'hibiscus', { x: -66, y: 296, width: 84, height: 84 })],
  wears: 'cape',
  color: '#7A5BC0',
  second: '#FF9DB5',
  things: ['boomerang', 'hot-pepper', 'long-broom'],
});

export { solve } from './vantu_kel_level-32';
