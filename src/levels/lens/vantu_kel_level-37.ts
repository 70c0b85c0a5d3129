/*
 * Hides a torn seam in a teddy, right of its heart and between scattered clouds, as the spot for
 * the lens.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

export default findSore({
  toy: [picture('toy', 'toy-teddy', { y: 50 })],
  inside: [
    ['red-heart', 0, -20, 120],
    ['cloud', -60, -130, 110],
    ['cloud', 70, -150, 110],
    ['cloud', 0, 240, 150],
    ['cloud', -160, 20, 80],
  ],
  sore: picture('sore', 'torn-seam', { x: 120, y: 90 }),
});

export const solve = [drag('lens', { to: 'sore' })];
