import { animals } from '#puppet';
import { lilac, street } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** A detective is stopped in the street at night. Her socks floor the constable. */
export default oneLens({
  place: street({ variant: 0, time: 'night' }),
  side: 1,
  suspect: {
    animal: animals.raccoon,
    hat: 'detective',
    calm: 'sly',
    wears: 'trench',
    color: '#7FA36B',
    second: '#5B3C28',
    shoes: '#5B3C28',
  },
  things: [
    ['flashlight', -130, -75],
    ['boomerang', 75, 40],
    ['socks', 55, -190],
  ],
  emptyPockets: [
    [-80, 110],
    [-85, -190],
  ],
  boxes: lilac,
  bystander: { animal: 'wolf', wears: 'guard' },
  ending: { feels: 'sick', does: 'faint', takes: 2 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
