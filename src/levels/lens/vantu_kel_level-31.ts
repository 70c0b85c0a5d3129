/*
 * Hides a sore gear among three other gears and a bird inside a toy clock.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

/**
 * The sore gear shows the same picture as three entries of inside.
 */
export default findSore({
  toy: [picture('toy', 'toy-clock', { y: 50 })],
  inside: [
    ['gear', -56, 70, 90],
    ['gear', 50, 90, 80],
    ['gear', 50, -140, 100],
    ['bird', 0, 240, 110],
  ],
  sore: picture('sore', 'gear', { x: 0, y: -40, width: 100, height: 100 }),
});

export const solve = [drag('lens', { to: 'sore' })];
