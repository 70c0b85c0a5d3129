/*
 * Dresses a cow as a chef, with a half-size hat and an apron, and solves the level by taking one
 * lens to three things.
 */
import { picture } from '#engine';
import { hatPicture } from '#puppet';
import { drag } from '#solving';
import { oneLens } from './oneLens';
import { head } from './traveller';

export default oneLens({
  head: head('cow-face'),
  extras: [picture('hat', hatPicture('chef'), { y: 318, scale: 0.5 })],
  wears: 'apron',
  color: '#FF7F6B',
  second: '#FFFFFF',
  things: ['cooking', 'bell', 'butter'],
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
