import { pic } from '#engine';
import { animals } from '#puppet';
import { lilac, paint, street } from '#scenery';
import { drag } from '#solving';
import { boxesOverhead, COAT_X } from './kit/layouts';
import { oneLens } from './kit/oneLens';

const { block, edged, line, row } = paint;

const fireEscape = [
  row(14, 40, x => line('#4B5478', 6, x + COAT_X + 30, 290, x + COAT_X + 30, 404)),
  line('#4B5478', 10, -140, 404, 600, 404),
  edged(block(230, 270, 760, 20, '#6C76A0', 4), block(560, -300, 420, 1300, '#8A6F8E')),
  line('#4B5478', 10, 350, 170, 260, 270),
];

/** A detective is stopped in the street at night. Her socks floor the constable. */
export default oneLens({
  place: street({ variant: 0, time: 'night' }),
  side: 1,
  layout: boxesOverhead,
  furniture: fireEscape,
  suspect: {
    animal: animals.raccoon,
    hat: 'detective',
    calm: 'sly',
    wears: 'trench',
    color: '#7FA36B',
    second: '#5B3C28',
    shoes: '#5B3C28',
  },
  says: ['我在秘密查案。', '我怕黑。', '我扔过，它又回来了。', '千万别闻！'],
  things: [
    [pic('flashlight'), -130, -75],
    [pic('boomerang'), 75, 40],
    [pic('socks'), 55, -190],
  ],
  emptyPockets: [
    [-80, 110],
    [-85, -190],
  ],
  boxes: lilac,
  bystander: { animal: 'wolf', wears: 'guard' },
  stirs: ['surprise', 'dizzy', 'sick'],
  ending: { feels: 'sick', does: 'faint', takes: 2 },
});

export const solve = [1, 2, 3].map(thing => drag('lens', { to: `thing ${thing}` }));
