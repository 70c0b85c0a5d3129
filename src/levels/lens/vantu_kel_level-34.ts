import { picture } from '#engine';
import { hatPicture } from '#puppet';
import { head } from './traveller';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: head('cow-face'),
  extras: [picture('hat', hatPicture('chef'), { y: 318, scale: 0.5 })],
  wears: 'apron',
  color: '#FF7F6B',
  second: '#FFFFFF',
  things: ['cooking', 'bell', 'butter'],
});

export { solve } from './vantu_kel_level-33';
