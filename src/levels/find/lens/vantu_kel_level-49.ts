import { animals } from '#puppet';
import { papered, sun } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** A guest without a ticket at the ball. Her peanuts win the doorman over. */
export default oneLens({
  place: papered({ variant: 1, tone: 'rose' }),
  side: 1,
  suspect: {
    animal: animals.hippo,
    hat: 'crown',
    calm: 'proud',
    wears: 'shawl',
    color: '#8E5CC9',
    second: '#F2A7C3',
    shoes: '#FFCB45',
  },
  things: [
    ['trumpet', 20, 115],
    ['balloon', 130, -50],
    ['peanuts', -135, -175],
  ],
  emptyPockets: [
    [-105, 0],
    [30, -180],
  ],
  boxes: sun,
  bystander: { animal: 'squirrel', wears: 'suit', hat: 'top' },
  ending: { feels: 'love', does: 'eat', takes: 2 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
