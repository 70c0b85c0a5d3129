/*
 * Sets a lion's head on a toy hero and hides a balloon inside as the sore spot, under a title of
 * its own.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';
import { head } from './traveller';

export default findSore({
  title: '他并不是真正的自信。',
  toy: [picture('toy', 'toy-hero', { y: 50 }), picture('lion', head('lion'), { y: 252, width: 250, height: 250 })],
  inside: [
    ['teddy-bear', 0, 10, 150],
    ['cloud', 150, 60, 120],
  ],
  sore: picture('sore', 'balloon', { x: -140, y: 110, width: 105, height: 105 }),
});

export const solve = [drag('lens', { to: 'sore' })];
