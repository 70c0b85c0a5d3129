import { pic } from '#engine';
import { animals } from '#puppet';
import { beach, blue } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** Boarding the ferry. The sailor eats the evidence. */
export default oneLens({
  place: beach({ variant: 1 }),
  side: 1,
  suspect: {
    animal: animals.duck,
    hat: 'straw',
    calm: 'whistle',
    wears: 'vest',
    color: '#FF8A3D',
    second: '#5FA8D8',
    shoes: '#FFCB45',
  },
  things: [
    [pic('pie'), -90, 105],
    [pic('sponge'), -30, -110],
    [pic('postal-horn'), 130, -165],
  ],
  emptyPockets: [[100, 60]],
  boxes: blue,
  bystander: { animal: 'tortoise', wears: 'sailor' },
  ending: { feels: 'chew', does: 'eat', takes: 0 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
