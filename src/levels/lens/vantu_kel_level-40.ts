/*
 * Puts a crack in a toy horse, low on the right and apart from its wood and carrot.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

export default findSore({
  toy: [picture('toy', 'toy-horse', { y: 50 })],
  inside: [
    ['wood', 20, 20, 150],
    ['wood', -90, 60, 110],
    ['carrot', -90, 220, 90],
  ],
  sore: picture('sore', 'wood-crack', { x: 140, y: -120 }),
});

export const solve = [drag('lens', { to: 'sore' })];
