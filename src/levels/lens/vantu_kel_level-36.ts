/*
 * Puts a penguin with a tilted ribbon and a parka before two lenses.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { twoLenses } from './twoLenses';

export default twoLenses({
  head: 'penguin-head',
  extras: [picture('ribbon', 'ribbon', { x: 58, y: 312, width: 92, height: 92, angle: -20 })],
  wears: 'parka',
  color: '#5FA8D8',
  second: '#FFCB45',
  things: ['snowball', 'fish', 'long-ski'],
});

/**
 * The first lens visits two things, then makes a column with the second for the long ski.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
