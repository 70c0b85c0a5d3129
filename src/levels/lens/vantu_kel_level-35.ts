/*
 * Hides three things on a mouse in theatre dress and drags one lens to them in order.
 */
import { drag } from '#solving';
import { oneLens } from './oneLens';
import { head } from './traveller';

export default oneLens({
  head: head('mouse-face'),
  wears: 'theatre',
  color: '#4C3F8F',
  second: '#E2574C',
  things: ['feather', 'cheese-wedge', 'bell'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
