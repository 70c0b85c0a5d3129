/*
 * Gives a chicken in a trench coat three things for two lenses, with minds switched on and a wrong
 * tap listed.
 */
import { drag, tap } from '#solving';
import { head } from './traveller';
import { twoLenses } from './twoLenses';

export default twoLenses(
  {
    head: head('chicken'),
    wears: 'trench',
    color: '#E0B57E',
    second: '#8A5A3A',
    things: ['water-pistol', 'onion', 'long-baguette'],
  },
  { minds: true },
);

/**
 * The long baguette is left to both lenses together, 140 px apart.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
export const wrong = [tap([0, 300])];
