/*
 * Builds a search of a penguin through two lenses and exports it with its solution. `things`,
 * `stirs` and the lines of `says` after the first run in step, so the snowball has the indexes 0,
 * 0 and 1. `takes: 0` counts into `things` as well, and a new order there changes the ending.
 */
import { pic } from '#engine';
import { appearsAtEnd } from '#finale';
import { animals } from '#puppet';
import { coral, ink, paint, painting, snow, water, white, wood } from '#scenery';
import { COAT_X, FREE_X } from './kit/layouts';
import { findAll, twoLenses } from './kit/twoLenses';

const { arc, at, block, curve, disc, edged, line, outlined, row, shade, times } = paint;

/**
 * The runner is one path drawn twice, 14 wide and then 6, which leaves 4 of ink on either side.
 * Its arc starts at height 34 - 34 = 0, level with the straight part.
 */
const sledge = [
  at(COAT_X, -506, [
    shade(560),
    edged(
      row(3, 170, x => block(x, 0, 16, 26, wood)),
      block(0, 18, 490, 14, wood, 6),
    ),
    curve(ink, 14, [{ x: 250, y: 0 }, ...arc(-240, 34, 40, 34, 270, 100)]),
    curve(water, 6, [{ x: 250, y: 0 }, ...arc(-240, 34, 40, 34, 270, 100)]),
  ]),
];

/**
 * Scale 0 hides it until `appearsAtEnd` acts. The arms come first, so that the body covers their
 * inner ends.
 */
const snowman = painting(
  'snowman',
  { x: FREE_X, y: -476, scale: 0 },
  [
    outlined(line(wood, 10, -70, 110, -112, 160), line(wood, 10, 70, 110, 112, 160)),
    outlined(disc(0, 80, 200, white)),
    times(3, i => disc(0, 34 + i * 46, 16, ink)),
  ],
  appearsAtEnd(),
);

/** A winter guest at the ski lodge. Her snowball makes a snowman of the ranger. */
export default twoLenses({
  place: snow({ variant: 1 }),
  side: 1,
  furniture: sledge,
  suspect: {
    animal: animals.penguin,
    hat: 'beanie',
    calm: 'standard',
    wears: 'parka',
    color: '#5FA8D8',
    second: '#FFCB45',
    shoes: '#FFA62B',
  },
  says: ['我只是怕冷。', '它自己滚进来的。', '它是我的律师。', '另一只在洗。'],
  things: [
    [pic('snowball'), 130, -150],
    [pic('fish'), -125, -20],
    [pic('long-ski'), 10, -30],
  ],
  emptyPockets: [
    [115, 70],
    [-125, -165],
  ],
  boxes: coral,
  finale: [snowman],
  bystander: { animal: 'deer', wears: 'anorak', color: coral },
  stirs: ['cold', 'think', 'laugh'],
  // the paws hang low enough for the snowball to end up inside the snowman
  ending: { feels: 'cold', does: 'stand', hands: 'kneel3', suspect: 'laugh', takes: 0 },
});

/**
 * Both lens kits export a `findAll`; this one has to come from the kit that builds the level.
 */
export const solve = findAll();
