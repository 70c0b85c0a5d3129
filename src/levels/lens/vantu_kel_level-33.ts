/*
 * Hides three things on a cat in sunglasses and a trench coat, for one lens to visit in turn.
 */
import { picture } from '#engine';
import { square } from '#scenery';
import { drag, tap } from '#solving';
import { oneLens } from './oneLens';
import { head } from './traveller';

export default oneLens(
  {
    head: head('cat-face'),
    extras: [picture('sunglasses', 'sunglasses', square(0, 236, 170))],
    wears: 'trench',
    color: '#4E5370',
    second: '#E2574C',
    things: ['yo-yo', 'tomato', 'party-popper'],
  },
  { minds: true },
);

/**
 * The names run from thing 1 to thing 3, so they count from one, not zero.
 */
export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
export const wrong = [tap([0, 300])];
