import { animals } from '#puppet';
import { castle, wood } from '#scenery';
import { drag, pointOn } from '#solving';
import { twoLenses } from './kit/twoLenses';

/** A lady with a broom at the castle gate. The knight bites into her chilli. */
export default twoLenses({
  place: castle({ variant: 0, time: 'dusk' }),
  side: -1,
  suspect: {
    animal: animals.fox,
    hat: 'flowers',
    accessory: 'lashes',
    calm: 'sly',
    wears: 'cape',
    color: '#7A5BC0',
    second: '#FF9DB5',
    shoes: '#4C3F8F',
  },
  things: [
    ['boomerang', 130, -160],
    ['hot-pepper', 80, 20],
    ['long-broom', -95, -55],
  ],
  lean: -6,
  emptyPockets: [
    [10, -185],
    [70, 135],
  ],
  boxes: wood,
  bystander: { animal: 'pig', wears: 'knight' },
  ending: { feels: 'cry', does: 'stomp', takes: 1 },
});

export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
