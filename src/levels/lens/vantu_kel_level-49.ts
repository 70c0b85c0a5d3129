/*
 * Hides three things on a crowned elephant in a shawl for one lens, naming the head picture
 * directly.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { oneLens } from './oneLens';

export default oneLens({
  head: 'elephant-head',
  extras: [picture('crown', 'crown', { y: 330, width: 100, height: 100 })],
  wears: 'shawl',
  color: '#8E5CC9',
  second: '#F2A7C3',
  things: ['trumpet', 'balloon', 'peanuts'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
