import { picture } from '#engine';
import { head } from './traveller';
import { findSore } from './vantu_kel_level-37';

export default findSore({
  title: '他并不是真正的自信。',
  toy: [picture('toy', 'toy-hero', { y: 50 }), picture('lion', head('lion'), { y: 252, width: 250, height: 250 })],
  inside: [
    ['teddy-bear', 0, 10, 150],
    ['cloud', 150, 60, 120],
  ],
  sore: picture('sore', 'balloon', { x: -140, y: 110, width: 105, height: 105 }),
});

export { solve } from './vantu_kel_level-37';
