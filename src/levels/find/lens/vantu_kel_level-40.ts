import { picture } from '#engine';
import { animals } from '#puppet';
import { bedroom, square } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

/** The rocking horse in the nursery limps, and its rider is waiting. */
export default findSore({
  curedMood: 'laugh',
  place: bedroom({ variant: 2, tone: 'lilac' }),
  side: 1,
  body: [picture('body', 'toy-horse')],
  head: { animal: { ...animals.horse, fur: '#E9B16C' }, calm: 'sad', x: -66, y: 78, scale: 1.1 },
  cured: [
    picture('plaster', 'crossed-plaster', square(142, -190, 84)),
    picture('rosette', 'rosette', square(-84, 10, 90)),
  ],
  stuffing: [
    ['wood', 50, -30, 130],
    ['carrot', -80, 0, 100],
  ],
  sore: ['wood-crack', 142, -190, 104],
  bystander: { animal: 'koala', wears: 'pyjamas', hat: 'cowboy', feels: 'sad' },
  ending: { feels: 'happy', does: 'cheer' },
});

export const solve = [drag('lens', { to: 'sore' })];
