import { animals } from '#puppet';
import { coral, snow } from '#scenery';
import { drag, pointOn } from '#solving';
import { twoLenses } from './kit/twoLenses';

/** A winter guest at the ski lodge. The ranger is left holding her snowball. */
export default twoLenses({
  place: snow({ variant: 1 }),
  side: 1,
  suspect: {
    animal: animals.penguin,
    hat: 'beanie',
    calm: 'standard',
    wears: 'parka',
    color: '#5FA8D8',
    second: '#FFCB45',
    shoes: '#FFA62B',
  },
  things: [
    ['snowball', 130, -150],
    ['fish', -125, -20],
    ['long-ski', 10, -30],
  ],
  emptyPockets: [
    [115, 70],
    [-125, -165],
  ],
  boxes: coral,
  bystander: { animal: 'deer', wears: 'anorak', color: coral },
  ending: { feels: 'cold', does: 'shiver', takes: 0 },
});

export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
