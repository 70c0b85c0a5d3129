import { picture } from '#engine';
import { beckoning, square, workshop } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { robotHead } from './kit/toyHeads';

/** The robot creaks in the workshop: a screw is loose in its knee. */
export default findSore({
  curedMood: 'amazed',
  place: workshop({ variant: 1, tone: 'blue' }),
  side: -1,
  body: [picture('body', 'toy-robot')],
  head: { animal: robotHead, calm: 'sick', y: 108, scale: 1.1 },
  ill: [picture('smoke', 'dashing-away', { ...square(196, 120, 100), angle: 30 }, beckoning())],
  cured: [
    picture('plaster', 'crossed-plaster', square(70, -218, 84)),
    picture('heart', 'red-heart', square(0, -2, 100), beckoning(0.15, 0.6)),
  ],
  stuffing: [
    ['gear', -60, 0, 110],
    ['gear', 50, -40, 90],
    ['battery', -70, -200, 80],
  ],
  sore: ['nut-and-bolt', 70, -218, 100],
  bystander: { animal: 'hedgehog', wears: 'builder', holds: 'wrench' },
  ending: { feels: 'proud', does: 'dance' },
});

export const solve = [drag('lens', { to: 'sore' })];
