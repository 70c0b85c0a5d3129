import { picture } from '#engine';
import { animals } from '#puppet';
import { square, street, swaying } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';

/** The hero's muscles are balloons. His fan likes him all the same. */
export default findSore({
  title: '他并不是真正的自信。',
  curedMood: 'blush',
  place: street({ variant: 2 }),
  side: -1,
  body: [picture('body', 'toy-hero')],
  head: { animal: animals.lion, calm: 'proud', y: 84, scale: 1.15 },
  ill: [picture('muscles', 'hero-muscles')],
  cured: [picture('arms', 'hero-noodles'), picture('balloon', 'balloon', square(-160, 84, 140), swaying(10, 1))],
  stuffing: [
    ['teddy-bear', 0, -10, 150],
    ['cloud', 155, 60, 110],
    ['socks', 170, -40, 80],
  ],
  sore: ['balloon', -152, 70, 110],
  bystander: { animal: 'mouse', wears: 'starShirt', feels: 'amazed', hands: 'camera' },
  ending: { feels: 'love', does: 'clap' },
});

export const solve = [drag('lens', { to: 'sore' })];
