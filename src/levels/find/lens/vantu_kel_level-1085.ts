/*
 * Describes a coat search for two lenses. The carrot comes third because the builder gives that
 * entry the long picture and collider, and `lean: 90` lays it across the coat. The search has no
 * `says`, so no speech bubbles are made.
 */
import { label, pic, picture, shape } from '#engine';
import { animals } from '#puppet';
import { ink, kitchen, leaf, square, white } from '#scenery';
import { findAll, twoLenses } from './kit/twoLenses';

/** A bear on a diet, caught in the kitchen at night. His coach looks after the honey. */
export default twoLenses({
  place: kitchen({ variant: 1, time: 'night' }),
  side: -1,
  suspect: {
    animal: animals.bear,
    hat: 'headband',
    calm: 'proud',
    wears: 'quilted',
    color: '#E2574C',
    second: '#FFF3DC',
    shoes: '#5FA8D8',
  },
  things: [
    [pic('honey-pot'), 110, -160],
    [pic('lollipop'), -105, -115],
    [pic('long-carrot'), 0, 75],
  ],
  lean: 90,
  title: '找出他的秘密。',
  badge: shape(
    'sign',
    { y: -110, width: 250, height: 150, angle: 4 },
    { fill: white, line: ink, radius: 16 },
    label('words', '减肥中', { y: 38 }, { size: 42 }),
    picture('salad', 'green-salad', square(0, -28, 80)),
  ),
  emptyPockets: [[5, -55]],
  boxes: leaf,
  bystander: { animal: 'rabbit', wears: 'tracksuit' },
  stirs: ['love', 'yum', 'love'],
  ending: { feels: 'yum', does: 'eat', hands: 'holdthing', takes: 0 },
});

/**
 * The carrot's collider is 276 long and a judged window 272, so the last two drags put one lens on
 * each half of it.
 */
export const solve = findAll();
