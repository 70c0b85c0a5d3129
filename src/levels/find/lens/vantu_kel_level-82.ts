/*
 * Builds a tea room search of a sheep through two lenses. The layout is `boxesOverhead` with some
 * fields replaced; `bubble` is spread once more, since a bare object there would drop the fields
 * it doesn't name. `takes: 1` is the cookie, the second of `things`.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { cafe, cream, lilac, paint, wood } from '#scenery';
import { boxesOverhead, COAT_X, FREE_X } from './kit/layouts';
import { findAll, twoLenses } from './kit/twoLenses';

const { at, block, bothSides, disc, edged, polygon, shade, times } = paint;

/**
 * The chest's top ends at -476 + 344 + 24 = -108, the `bystander` height in the layout, so the
 * waiter stands on it. Each knob sits in the middle of its drawer: the first spans 20 to 106, its
 * knob is at 63.
 */
const dresser = [
  at(COAT_X + 18, 270, [
    bothSides(edged(polygon(wood, 210, 0, 210, -60, 160, 0))),
    edged(block(0, 0, 500, 20, wood, 8)),
  ]),
  at(FREE_X, -476, [
    shade(260),
    edged(block(0, 0, 214, 348, '#E3B98A', 8), block(0, 344, 240, 24, cream, 8)),
    times(3, i => [edged(block(0, 20 + i * 104, 176, 86, '#F0D7B2', 8)), disc(0, 63 + i * 104, 16, '#B9834F')]),
  ]),
];

/** Granny at the door of a tea room. She finds the waiter too thin. */
export default twoLenses({
  place: cafe({ variant: 1, tone: 'butter' }),
  side: -1,
  layout: {
    ...boxesOverhead,
    lenses: [-228, -366],
    bystander: -108,
    bubble: { ...boxesOverhead.bubble, y: 243, height: 92 },
  },
  furniture: dresser,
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
  says: ['奶奶能藏什么？', '那是你的新毛衣。', '你瘦了，快吃！', '屋里也可能下雨。'],
  things: [
    [pic('yarn'), -60, -175],
    [pic('cookie'), -100, 75],
    [pic('long-umbrella'), 125, -60],
  ],
  lean: 8,
  emptyPockets: [
    [10, -30],
    [30, 125],
  ],
  boxes: lilac,
  bystander: { animal: 'hamster', wears: 'waistcoat' },
  stirs: ['love', 'yum', 'think'],
  ending: { feels: 'yum', does: 'eat', takes: 1 },
});

export const solve = findAll();
