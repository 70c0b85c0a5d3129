import { animals } from '#puppet';
import { meadow, water } from '#scenery';
import { drag, pointOn } from '#solving';
import { twoLenses } from './kit/twoLenses';

/** No fishing at this lake. The warden keeps the rod for himself. */
export default twoLenses({
  place: meadow({ variant: 1 }),
  side: 1,
  suspect: {
    animal: animals.frog,
    hat: 'hairBow',
    calm: 'whistle',
    wears: 'raincoat',
    color: '#FFCB45',
    second: '#FF7F6B',
    shoes: '#E2574C',
  },
  things: [
    ['soap', -130, -40],
    ['balloon', 110, 105],
    ['long-rod', 0, -150],
  ],
  lean: -80,
  emptyPockets: [
    [-60, 115],
    [120, -25],
  ],
  boxes: water,
  bystander: { animal: 'otter', wears: 'safetyVest', hat: 'straw' },
  ending: { feels: 'love', does: 'dance', takes: 2 },
});

export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
