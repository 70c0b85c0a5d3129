import { picture } from '#engine';
import { twoLenses } from './vantu_kel_level-32';

export default twoLenses({
  head: 'penguin-head',
  extras: [picture('ribbon', 'ribbon', { x: 58, y: 312, width: 92, height: 92, angle: -20 })],
  wears: 'parka',
  color: '#5FA8D8',
  second: '#FFCB45',
  things: ['snowball', 'fish', 'long-ski'],
});

export { solve } from './vantu_kel_level-32';
