/*
 * Fills a toy robot with gears, a battery and a bulb, and makes a nut and bolt low on the right
 * the sore spot.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

export default findSore({
  toy: [picture('toy', 'toy-robot', { y: 50 })],
  inside: [
    ['gear', -50, 40, 110],
    ['gear', 50, 0, 90],
    ['battery', -70, -160, 80],
    ['light-bulb', 0, 260, 110],
  ],
  sore: picture('sore', 'nut-and-bolt', { x: 70, y: -170, width: 90, height: 90 }),
});

export const solve = [drag('lens', { to: 'sore' })];
