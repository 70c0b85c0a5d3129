/*
 * Defines a desert board at dusk whose floor, obstacles and closing words go to gridWalk, while
 * path gets the route for the same key.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { desert, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_254 extends GridWalk {}

const { disc, line } = paint;

/**
 * The map gives one plank joint at y = -18 and one at y = 18, both from x = -55 to 55, so the tile
 * falls into three boards.
 */
const saloonFloor: BoardLook = {
  tile: '#EBC79A',
  pattern: [[-18, 18].map(y => line('#CFA472', 4, -55, y, 55, y)), inCorners(disc(0, 0, 7, '#8A6244'))],
  bed: '#6B4A3A',
  trail: '#E8505B',
  bloom: pic('banjo'),
};

export default gridWalk(vantu_kel_level_254, '-254', {
  ground: saloonFloor,
  place: desert,
  staging: { variant: 1, time: 'dusk' },
  obstacles: [
    { shows: pic('cactus'), hides: pic('owl') },
    { shows: pic('snake'), calls: sound('boing'), grows: 1.4 },
    { shows: pic('rock'), hides: pic('lizard') },
    { shows: pic('cactus'), hides: pic('rabbit-face') },
  ],
  onlooker: { animal: 'horse', wears: 'waistcoat', hat: 'cowboy' },
  at: -230,
  ending: { says: '这么多琴，没一个会弹的。', holds: pic('banjo'), feels: 'sweat' },
  hat: 'cowboy',
});

/**
 * Again 21 cells of 25 are walked, once each. The route only goes down and left of its start, by
 * up to 4 cells.
 */
export const solve = path('-254', '↓↓↓←←↓←←↑→↑→→↑←←↑←↓↓');
