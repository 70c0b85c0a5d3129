/*
 * Dresses a raccoon as a detective with hat and trench coat, and sends one lens to the three
 * things it carries.
 */
import { picture } from '#engine';
import { hatPicture } from '#puppet';
import { drag } from '#solving';
import { oneLens } from './oneLens';
import { head } from './traveller';

export default oneLens({
  head: head('raccoon'),
  extras: [picture('hat', hatPicture('detective'), { y: 312 })],
  wears: 'trench',
  color: '#A9825B',
  second: '#5B3C28',
  things: ['flashlight', 'boomerang', 'socks'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
