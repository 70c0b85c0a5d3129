import { animals } from '#puppet';
import { pink, theatre } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** A diva at the stage door. Her feather tickles the usher. */
export default oneLens({
  place: theatre({ variant: 0 }),
  side: -1,
  suspect: {
    animal: animals.mouse,
    hat: 'tiara',
    calm: 'proud',
    wears: 'theatre',
    color: '#4C3F8F',
    second: '#E2574C',
    shoes: '#FF9DB5',
  },
  things: [
    ['feather', 55, 115],
    ['cheese-wedge', 135, -165],
    ['bell', -125, -85],
  ],
  emptyPockets: [
    [15, -50],
    [-75, 95],
  ],
  boxes: pink,
  bystander: { animal: 'hippo', wears: 'gentleman' },
  ending: { feels: 'laugh', does: 'laugh', takes: 0 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
