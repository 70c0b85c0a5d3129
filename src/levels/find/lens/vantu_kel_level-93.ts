/*
 * Builds a park search of a panda through one lens, with piled boxes. The second line of `says`
 * calls a find lunch and the third calls the next one lunch too, so they make sense only in that
 * order; `inTurn` is set for this level. The ending has `eats` in place of a `takes` index.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { coral, paint, park } from '#scenery';
import { boxesPiled, FREE_X } from './kit/layouts';
import { findAll, oneLens } from './kit/oneLens';

const { at, block, bothSides, edged, shade, times } = paint;

/**
 * The steps lie at 2, 114, 226 and 338. The last is the seat: it spans 338 to 354 and covers the
 * tops of the legs at 340.
 */
const umpiresChair = [
  at(FREE_X, -482, [
    shade(240),
    bothSides(edged(block(78, 0, 18, 340, '#8FBF5A', 6))),
    times(4, i => edged(block(0, i * 112 + 2, 200, 16, '#B5D884', 8))),
  ]),
];

/** A kung fu master before the match in the park. His weapons are all of bamboo, so he eats them. */
export default oneLens({
  place: park({ variant: 1, time: 'dawn' }),
  side: -1,
  layout: boxesPiled,
  furniture: umpiresChair,
  suspect: {
    animal: animals.panda,
    hat: 'headband',
    calm: 'bored',
    wears: 'robe',
    color: '#FFF6E3',
    second: '#E2574C',
    shoes: '#4A4757',
  },
  says: ['我为和平而来。', '这是午饭。', '这也是午饭。', '这是饭后甜点。'],
  inTurn: true,
  things: [
    [pic('pine-decoration'), -160, 45],
    [pic('tanabata-tree'), 165, 5],
    [pic('chopsticks'), -45, -150],
  ],
  emptyPockets: [
    [10, 70],
    [110, -170],
  ],
  boxes: coral,
  bystander: { animal: 'monkey', wears: 'referee' },
  stirs: ['yum', 'think', 'amazed'],
  ending: { feels: 'surprise', does: 'stand', hands: 'ears', suspect: 'chew', eats: true },
});

export const solve = findAll();
