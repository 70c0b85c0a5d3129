import { pic } from '#engine';
import { animals } from '#puppet';
import { coral, ink, paint, snow, water, wood } from '#scenery';
import { drag, pointOn } from '#solving';
import { COAT_X } from './kit/layouts';
import { twoLenses } from './kit/twoLenses';

const { arc, at, block, curve, edged, row, shade } = paint;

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

/** A winter guest at the ski lodge. The ranger is left holding her snowball. */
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
  bystander: { animal: 'deer', wears: 'anorak', color: coral },
  ending: { feels: 'cold', does: 'shiver', takes: 0 },
});

export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: pointOn('thing 3', 0, 95) }),
  drag('glassBox2', { to: pointOn('thing 3', 0, -95) }),
];
