import { picture } from '#engine';
import { animals } from '#puppet';
import { clinic, square } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

/** The teddy's bandage is on his head, but the torn seam is in his arm. */
export default findSore({
  curedMood: 'love',
  place: clinic({ variant: 0, tone: 'mint' }),
  side: 1,
  body: [picture('body', 'toy-teddy')],
  head: { animal: { ...animals.bear, fur: '#D9985B' }, calm: 'sad', y: 56, scale: 1.2 },
  ill: [picture('bandage', 'head-bandage', { y: 262 })],
  cured: [picture('plaster', 'crossed-plaster', square(166, -30, 84))],
  stuffing: [
    ['red-heart', 0, -40, 120],
    ['cloud', -60, -170, 110],
    ['cloud', 70, -190, 110],
    ['cloud', -160, -30, 80],
  ],
  sore: ['torn-seam', 166, -30, 110],
  bystander: { animal: 'rabbit', wears: 'nurse', holds: 'sewing-needle' },
  ending: { feels: 'love', does: 'hug' },
});

export const solve = [drag('lens', { to: 'sore' })];
