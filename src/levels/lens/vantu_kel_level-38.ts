/*
 * Places a knot inside a toy elephant, above two portions of peanuts, as the spot to find.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

export default findSore({
  toy: [picture('toy', 'toy-elephant', { y: 50 })],
  inside: [
    ['peanuts', 20, -110, 110],
    ['peanuts', -50, -170, 80],
    ['cloud', 0, 270, 150],
  ],
  sore: picture('sore', 'knot', { x: -40, y: 30, width: 100, height: 100 }),
});

export const solve = [drag('lens', { to: 'sore' })];
