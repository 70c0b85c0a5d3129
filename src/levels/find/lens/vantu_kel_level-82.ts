import { animals } from '#puppet';
import { cafe, lilac } from '#scenery';
import { drag, pointOn } from '#solving';
import { twoLenses } from './kit/twoLenses';

/** Granny at the door of a tea room. The waiter is no match for her biscuit. */
export default twoLenses({
  place: cafe({ variant: 1, tone: 'butter' }),
  side: -1,
  suspect: {
    animal: animals.sheep,
    hat: 'hairBun',
    accessory: 'spectacles',
    calm: 'standard',
    wears: 'shawl',
    color: '#E97F9B',
    second: '#8E7BB8',
    shoes: '#8A5A3A',
  },
  things: [
    ['yarn', -60, -175],
    ['cookie', -100, 75],
    ['long-umbrella', 125, -60],
  ],
  lean: 8,
  emptyPockets: [
    [10, -30],
    [30, 125],
  ],
  boxes: lilac,
  bystander: { animal: 'hamster', wears: 'waistcoat' },
  ending: { feels: 'cry', does: 'eat', takes: 1 },
});

export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
