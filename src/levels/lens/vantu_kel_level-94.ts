import { picture } from '#engine';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: 'duck-head',
  extras: [picture('ribbon', 'ribbon', { x: 70, y: 310, width: 90, height: 90, angle: -16 })],
  wears: 'vest',
  color: '#FF8A3D',
  second: '#5FA8D8',
  things: ['pie', 'sponge', 'postal-horn'],
});

export { solve } from './vantu_kel_level-33';
