import { picture } from '#engine';
import { animals } from '#puppet';
import { bathroom, beckoning, square } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

/** The plush crocodile holds its jaw in the bathroom: its smallest tooth hurts. */
export default findSore({
  curedMood: 'laugh',
  place: bathroom({ variant: 1, tone: 'blue' }),
  side: 1,
  body: [picture('body', 'toy-crocodile')],
  head: { animal: animals.crocodile, calm: 'cry', y: 50, scale: 1.3 },
  ill: [picture('arm', 'crocodile-paw-up'), picture('cloth', 'head-cloth', { y: 196, scale: 1.15 })],
  cured: [
    picture('arm', 'crocodile-paw-down'),
    picture('shine', 'sparkles', square(104, 104, 100), beckoning(0.2, 0.6)),
  ],
  stuffing: [
    ['fish', 0, -90, 130],
    ['alarm-clock', -30, -200, 100],
    ['cloud', -150, -60, 80],
  ],
  sore: ['sore-tooth', 96, 104, 92],
  bystander: { animal: 'duck', wears: 'doctor', holds: 'toothbrush' },
  ending: { feels: 'proud', does: 'bow' },
});

export const solve = [drag('lens', { to: 'sore' })];
