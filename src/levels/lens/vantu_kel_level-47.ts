import { picture } from '#engine';
import { hatPicture } from '#puppet';
import { head } from './traveller';
import { oneLens } from './vantu_kel_level-33';

export default oneLens({
  head: head('raccoon'),
  extras: [picture('hat', hatPicture('detective'), { y: 312 })],
  wears: 'trench',
  color: '#A9825B',
  second: '#5B3C28',
  things: ['flashlight', 'boomerang', 'socks'],
});

export { solve } from './vantu_kel_level-33';
