/*
 * Gives a frog in a raincoat, with a tulip on top, three things for two lenses.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { head } from './traveller';
import { twoLenses } from './twoLenses';

export default twoLenses({
  head: head('frog'),
  extras: [picture('tulip', 'tulip', { x: 0, y: 322, width: 60, height: 60 })],
  wears: 'raincoat',
  color: '#FFCB45',
  second: '#FF7F6B',
  things: ['soap', 'balloon', 'long-rod'],
});

/**
 * The long rod comes last, with the lenses at y -20 and -160.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
