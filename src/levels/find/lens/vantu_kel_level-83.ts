/*
 * Builds a castle search of a fox through two lenses, with the knight up on a tower. His height in
 * the layout and the top of the tower come from one constant. `takes: 1` is the pepper, the second
 * of `things`, which the ending relies on.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { castle, paint, wood } from '#scenery';
import { boxesOverhead, FREE_X } from './kit/layouts';
import { findAll, twoLenses } from './kit/twoLenses';

const { at, block, edged, row, times } = paint;

/**
 * The height of the walkway where the knight stands. The ledge below starts at `WALL` - 44 = 28
 * and the tower ends at 30, so above 74 a gap would open between them.
 */
const WALL = 72;

/**
 * The bricks alternate between -40 and 44 to look staggered. The post comes last and reaches 270,
 * just into the shelf that starts at 268.
 */
const gate = [
  edged(block(480, -470, 260, 760, '#D9CCD6'), block(110, 268, 520, 24, '#B9834F', 6)),
  at(FREE_X, 0, [
    edged(block(0, -470, 210, 500, '#D9CCD6')),
    times(6, i => block(i % 2 ? 44 : -40, -430 + i * 76, 70, 32, '#C8B8C6', 8)),
    edged(
      row(3, 88, x => block(x, WALL, 54, 40, '#D9CCD6')),
      block(0, WALL - 44, 236, 48, '#E8DEE6', 6),
    ),
  ]),
  edged(block(-140, 60, 20, 210, '#B9834F', 4)),
];

/** A lady with a broom at the castle gate. The knight bites into her chilli. */
export default twoLenses({
  place: castle({ variant: 1, time: 'dusk' }),
  side: -1,
  layout: {
    ...boxesOverhead,
    lenses: [-180, -318],
    bystander: WALL,
    bubble: { ...boxesOverhead.bubble, y: 0 },
  },
  furniture: gate,
  suspect: {
    animal: animals.fox,
    hat: 'flowers',
    accessory: 'lashes',
    calm: 'sly',
    wears: 'cape',
    color: '#7A5BC0',
    second: '#FF9DB5',
    shoes: '#4C3F8F',
  },
  says: ['我？我是搞卫生的。', '它老跟着我。', '那是草莓，尝尝？', '那是我的车。'],
  things: [
    [pic('boomerang'), 130, -160],
    [pic('hot-pepper'), 80, 20],
    [pic('long-broom'), -95, -55],
  ],
  lean: -6,
  emptyPockets: [
    [10, -185],
    [70, 135],
  ],
  boxes: wood,
  bystander: { animal: 'pig', wears: 'knight' },
  stirs: ['dizzy', 'yum', 'laugh'],
  ending: { feels: 'cry', does: 'stomp', hands: 'holdthing', takes: 1 },
});

export const solve = findAll();
