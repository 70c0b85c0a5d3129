/*
 * Hides three things on a duck with a tilted ribbon and a vest, for one lens to visit in turn.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { oneLens } from './oneLens';

export default oneLens({
  head: 'duck-head',
  extras: [picture('ribbon', 'ribbon', { x: 70, y: 310, width: 90, height: 90, angle: -16 })],
  wears: 'vest',
  color: '#FF8A3D',
  second: '#5FA8D8',
  things: ['pie', 'sponge', 'postal-horn'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
