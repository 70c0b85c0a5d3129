import { pic } from '#engine';
import { animals } from '#puppet';
import { farm, wood } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** A cook at the farm gate. The sight of her frying pan makes the chick tremble. */
export default oneLens({
  place: farm({ variant: 0 }),
  side: 1,
  suspect: {
    animal: animals.cow,
    hat: 'beret',
    calm: 'standard',
    wears: 'apron',
    color: '#FF7F6B',
    second: '#FFFFFF',
    shoes: '#8A5A3A',
  },
  things: [
    [pic('cooking'), -115, 10],
    [pic('bell'), 0, -160],
    [pic('butter'), 100, 100],
  ],
  emptyPockets: [[135, -80]],
  boxes: wood,
  bystander: { animal: 'chick', wears: 'dungarees', hat: 'cowboy' },
  ending: { feels: 'afraid', does: 'tremble' },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
