import { picture } from '#engine';
import { beckoning, livingRoom, square } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { plushElephantHead } from './kit/toyHeads';

/** The plush elephant can't sneeze for a knot in its trunk. Undone, it sneezes flowers. */
export default findSore({
  curedMood: 'laugh',
  place: livingRoom({ variant: 2, tone: 'peach' }),
  side: -1,
  body: [picture('body', 'toy-elephant')],
  head: { animal: plushElephantHead, calm: 'sick', y: 56, scale: 1.3 },
  ill: [picture('trunk', 'trunk-drooping', { y: 182 })],
  cured: [
    picture('trunk', 'trunk-raised', { y: 182 }),
    picture('flowers', 'bouquet', square(186, 120, 130), beckoning(0.15, 0.5)),
    picture('plaster', 'crossed-plaster', square(84, 20, 70)),
  ],
  stuffing: [
    ['peanuts', -30, -130, 110],
    ['peanuts', 20, -210, 80],
    ['cloud', -160, -80, 80],
  ],
  sore: ['trunk-knot', 76, 20, 104],
  bystander: { animal: 'sloth', wears: 'granny', holds: 'hot-beverage' },
  ending: { feels: 'surprise', does: 'stand', hands: 'ears' },
});

export const solve = [drag('lens', { to: 'sore' })];
