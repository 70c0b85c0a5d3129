/*
 * Builds a street search of a raccoon through one lens, with the boxes overhead. `things` and
 * `stirs` share their order, and `says` has one opening line before its three: the socks are
 * `things[2]`, `says[3]` and `stirs[2]`. `takes: 2` points at them too, so they have to stay third
 * for the ending to make sense.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { lilac, paint, street } from '#scenery';
import { boxesOverhead, COAT_X } from './kit/layouts';
import { findAll, oneLens } from './kit/oneLens';

const { at, block, edged, line, row, shade } = paint;

/** Only wide windows show more of it than its edge. */
const cornerHouse = [
  at(560, -304, shade(480)),
  edged(block(560, -300, 420, 1300, '#8A6F8E'), block(560, -300, 420, 60, '#6B5676')),
  [-170, 60, 400, 630].map(y => [
    edged(block(434, y, 92, 130, '#FFE08A', 8), block(434, y - 12, 116, 16, '#A88CAB', 6)),
    line('#6B5676', 6, 434, y + 4, 434, y + 130),
  ]),
];
/**
 * The bars stand on the floor's upper edge, 270 + 20 = 290, and end at the rail at 404. Only they
 * follow `COAT_X`; the rail, the floor and the brace from the house wall at 350 have fixed places.
 */
const fireEscape = [
  row(14, 40, x => line('#4B5478', 6, x + COAT_X + 30, 290, x + COAT_X + 30, 404)),
  line('#4B5478', 10, -140, 404, 600, 404),
  edged(block(230, 270, 760, 20, '#6C76A0', 4)),
  line('#4B5478', 10, 350, 170, 260, 270),
];

/** A detective is stopped in the street at night. Her socks floor the constable. */
export default oneLens({
  place: street({ variant: 0, time: 'night' }),
  side: 1,
  layout: boxesOverhead,
  furniture: [cornerHouse, fireEscape],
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

/**
 * A change to the other lens kit has to change this import as well as the builder.
 */
export const solve = findAll();
