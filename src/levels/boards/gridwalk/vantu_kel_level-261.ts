/*
 * Defines a board in outer space with tiles of holed cheese and four obstacles, and exports the
 * route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { outerSpace, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_261 extends GridWalk {}

const { disc } = paint;

/**
 * The two large holes, 24 and 28, lie in opposite corners, and the small ones, 12 and 14, in the
 * other two. Uneven sizes and places keep the tile from looking regular.
 */
const cheese: BoardLook = {
  tile: '#FFF0A8',
  pattern: [
    disc(-38, 32, 24, '#F2D068'),
    disc(40, -30, 28, '#F2D068'),
    disc(36, 40, 12, '#F2D068'),
    disc(-36, -38, 14, '#F2D068'),
  ],
  bed: '#E5912E',
  trail: '#8F6BC4',
  bloom: pic('mouse-face'),
};

export default gridWalk(vantu_kel_level_261, '-261', {
  ground: cheese,
  place: outerSpace,
  staging: { variant: 4, floor: '#F7DE8A' },
  obstacles: [
    { shows: pic('telescope'), calls: sound('ratchet'), grows: 1.4 },
    { shows: pic('rocket'), hides: pic('alien'), calls: sound('whoosh') },
    { shows: pic('fork-and-knife-with-plate'), calls: sound('clink') },
    { shows: pic('cheese-wedge'), hides: pic('cat-face') },
  ],
  onlooker: { animal: 'mouse', wears: 'spacesuit' },
  at: 120,
  hat: 'beret',
});

/**
 * The start lies inside the field: the route reaches 3 cells left, 2 right, 3 up and 1 down of it,
 * and covers 26 of these 30 cells.
 */
export const solve = path('-261', '↑←↓↓←↑↑←↑↑→↓→↑→↓→↑→↓↓←↓↓→');
