/*
 * Puts a sheep with glasses and a shawl before two lenses.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { twoLenses } from './twoLenses';

export default twoLenses({
  head: 'sheep-head',
  extras: [picture('glasses', 'glasses', { y: 216, width: 130, height: 130 })],
  wears: 'shawl',
  color: '#E97F9B',
  second: '#8E7BB8',
  things: ['yarn', 'cookie', 'long-umbrella'],
});

/**
 * After two single finds, the lenses are stacked on x = 0 for the long umbrella.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
