/*
 * Gives a caped fox with a hibiscus three things for two lenses.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { head } from './traveller';
import { twoLenses } from './twoLenses';

export default twoLenses({
  head: head('fox'),
  extras: [picture('hibiscus', 'hibiscus', { x: -66, y: 296, width: 84, height: 84 })],
  wears: 'cape',
  color: '#7A5BC0',
  second: '#FF9DB5',
  things: ['boomerang', 'hot-pepper', 'long-broom'],
});

/**
 * The boomerang and the pepper take one lens; the long broom needs the closing pair of drags.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
