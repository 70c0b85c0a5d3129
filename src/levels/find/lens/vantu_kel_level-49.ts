/*
 * Builds a ballroom search of a hippo through one lens, with the doorman on a balcony above. The
 * peanuts lie at height 362, far over the other things and pockets, because they are hidden in the
 * crown. They are also `things[2]`, which `takes` refers to.
 */
import { pic } from '#engine';
import { animals } from '#puppet';
import { paint, papered, sun } from '#scenery';
import { FREE_X, fromAbove, LOOKOUT } from './kit/layouts';
import { findAll, oneLens } from './kit/oneLens';

const { arch, at, block, disc, dome, edged, polygon, row } = paint;

/**
 * The door and balcony are drawn around `LOOKOUT`, so they move with it. The inner arch leaves a
 * frame of (210 - 174) / 2 = 18 at each side. The negative height makes the dome hang down, and
 * the ledge covers its flat edge.
 */
const ballroom = [
  edged(polygon('#E2574C', -60, -210, 244, -210, 540, -950, -356, -950)),
  at(FREE_X, LOOKOUT, [
    edged(arch(0, 0, 210, 340, '#F7E3B5')),
    arch(0, 0, 174, 320, '#B4577A'),
    edged(dome(0, -20, 210, -70, '#F7E3B5'), block(0, -24, 236, 26, sun, 10)),
    row(3, 56, x => disc(x, -48, 18, sun)),
  ]),
];

/** A guest without a ticket at the ball. The peanuts under her crown win the doorman over. */
export default oneLens({
  place: papered({ variant: 1, tone: 'rose' }),
  side: 1,
  layout: fromAbove,
  furniture: ballroom,
  suspect: {
    animal: animals.hippo,
    hat: 'crown',
    calm: 'proud',
    wears: 'shawl',
    color: '#8E5CC9',
    second: '#F2A7C3',
    shoes: '#FFCB45',
  },
  says: ['我在贵宾名单上！', '我出场要有音乐。', '放肆！这是权杖！', '这是给你的小费。'],
  things: [
    [pic('trumpet'), 20, 115],
    [pic('plunger'), 130, -50],
    [pic('peanuts'), 0, 362],
  ],
  emptyPockets: [
    [-105, 0],
    [30, -180],
    [-135, -175],
  ],
  boxes: sun,
  bystander: { animal: 'squirrel', wears: 'suit', hat: 'top' },
  stirs: ['surprise', 'sick', 'love'],
  ending: { feels: 'love', does: 'eat', takes: 2 },
});

export const solve = findAll();
