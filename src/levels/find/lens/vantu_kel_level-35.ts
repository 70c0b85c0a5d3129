/*
 * Describes a coat search for one lens with the boxes piled up under the bystander, a layout that
 * has room for a single lens. The trunk takes the place of the shadows under the boxes, and roses
 * join the scene at the win.
 */
import { pic, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { animals } from '#puppet';
import { paint, pink, square, sun, theatre } from '#scenery';
import { boxesPiled, FREE_X } from './kit/layouts';
import { findAll, oneLens } from './kit/oneLens';

const { at, block, bothSides, outlined, shade, times } = paint;

/**
 * Drawn for a figure on the right and mirrored with the side, so here it stands at x 264. Its top,
 * -482 + 354 = -128, must match the bystander's height in `boxesPiled`. The upper clasps end flush
 * with it, as 322 + 32 = 354.
 */
const trunk = [
  at(FREE_X, -482, [
    shade(240),
    outlined(block(0, 0, 176, 354, '#8E5A8C', 16)),
    bothSides(times(2, i => outlined(block(78, i * 322, 28, 32, sun, 6)))),
  ]),
];

/** Above the tallest screen. */
const OUT_OF_SIGHT = 1000;

/**
 * Each row is the landing x and y and the angle. The roses start above the screen at their final
 * x, and the last argument grows from 0.5 to 1.1 so that they don't fall in step. Unlike the
 * trunk, they aren't mirrored.
 */
const roses = [
  [-345, -405, -40],
  [-300, -440, 70],
  [-190, -470, -60],
  [-70, -455, 100],
  [30, -475, 20],
  [100, -420, -80],
  [-130, -425, 30],
].map(([x, y, angle], i) =>
  picture('rose', 'rose', { ...square(x!, OUT_OF_SIGHT, 90), angle: angle! }, movesAtEnd({ y: y! }, 0.5 + i * 0.1)),
);

/** A diva at the stage door. She puts her hands up, and the audience takes it for a bow. */
export default oneLens({
  place: theatre({ variant: 0 }),
  side: -1,
  layout: boxesPiled,
  furniture: trunk,
  suspect: {
    animal: animals.mouse,
    hat: 'tiara',
    calm: 'proud',
    wears: 'theatre',
    color: '#4C3F8F',
    second: '#E2574C',
    shoes: '#FF9DB5',
  },
  says: ['让开，我是主角。', '这只是道具。', '臭？这叫香水。', '提醒大家鼓掌用的。'],
  things: [
    [pic('feather'), 55, 115],
    [pic('cheese-wedge'), 135, -165],
    [pic('bell'), -125, -85],
  ],
  emptyPockets: [
    [15, -50],
    [-75, 95],
  ],
  boxes: pink,
  finale: roses,
  bystander: { animal: 'hippo', wears: 'suit' },
  stirs: ['laugh', 'sick', 'happy'],
  ending: { feels: 'love', does: 'clap', suspect: 'proud' },
});

export const solve = findAll();
