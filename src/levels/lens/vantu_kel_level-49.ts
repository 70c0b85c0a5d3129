import { picture } from '#engine';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: 'elephant-head',
  extras: [picture('crown', 'crown', { y: 330, width: 100, height: 100 })],
  wears: 'shawl',
  color: '#8E5CC9',
  second: '#F2A7C3',
  things: ['trumpet', 'balloon', 'peanuts'],
});

export { solve } from './vantu_kel_level-33';
