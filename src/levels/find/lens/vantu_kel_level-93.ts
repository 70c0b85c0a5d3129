import { animals } from '#puppet';
import { coral, park } from '#scenery';
import { drag } from '#solving';
import { oneLens } from './kit/oneLens';

/** A kung fu master before the match in the park. The referee fancies a game of ping-pong. */
export default oneLens({
  place: park({ variant: 1, time: 'dawn' }),
  side: -1,
  suspect: {
    animal: animals.panda,
    hat: 'headband',
    calm: 'bored',
    wears: 'robe',
    color: '#FFF6E3',
    second: '#E2574C',
    shoes: '#4A4757',
  },
  things: [
    ['tanabata-tree', -160, 45],
    ['chopsticks', 165, 5],
    ['ping-pong', -45, -150],
  ],
  emptyPockets: [
    [10, 70],
    [110, -170],
  ],
  boxes: coral,
  bystander: { animal: 'monkey', wears: 'referee' },
  ending: { feels: 'amazed', does: 'jump', takes: 2 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
