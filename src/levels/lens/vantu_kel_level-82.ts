import { picture } from '#engine';
import { twoLenses } from './vantu_kel_level-32';

export default twoLenses({
  head: 'sheep-head',
  extras: [picture('glasses', 'glasses', { y: 216, width: 130, height: 130 })],
  wears: 'shawl',
  color: '#E97F9B',
  second: '#8E7BB8',
  things: ['yarn', 'cookie', 'long-umbrella'],
});

export { solve } from './vantu_kel_level-32';
