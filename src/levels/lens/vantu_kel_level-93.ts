/*
 * Hides three things on a panda in a robe and drags one lens to them in order.
 */
import { drag } from '#solving';
import { oneLens } from './oneLens';
import { head } from './traveller';

export default oneLens({
  head: head('panda'),
  wears: 'robe',
  color: '#FFF6E3',
  second: '#E2574C',
  things: ['tanabata-tree', 'chopsticks', 'ping-pong'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
