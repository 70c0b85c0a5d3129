/*
 * Defines a castle board with tiles of masonry, four obstacles and a closing proposal, and exports
 * the route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { castle, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_263 extends GridWalk {}

const { line } = paint;

/**
 * One level joint at y = 0 parts two courses. The upright joint at x = -22 is only on the side of
 * positive y and the one at x = 22 only on the other, so they never meet.
 */
const battlements: BoardLook = {
  tile: '#E4E2EA',
  pattern: [line('#C4C0D0', 4, -55, 0, 55, 0), line('#C4C0D0', 4, -22, 0, -22, 52), line('#C4C0D0', 4, 22, 0, 22, -50)],
  bed: '#5F7FB8',
  trail: '#E8505B',
  bloom: pic('rose'),
};

export default gridWalk(vantu_kel_level_263, '-263', {
  ground: battlements,
  place: castle,
  staging: { variant: 2 },
  obstacles: [
    { shows: pic('drum'), calls: sound('drum') },
    { shows: pic('castle'), hides: pic('dragon-face') },
    { shows: pic('shield'), hides: pic('mouse-face') },
    { shows: pic('triangular-flag'), calls: sound('swish') },
  ],
  onlooker: { animal: 'wolf', wears: 'knight' },
  at: 265,
  ending: { says: '火龙小姐，嫁给我吧！', holds: pic('bouquet'), feels: 'love', does: 'kneel' },
  hat: 'helmet',
});

/**
 * The 25 steps enter 25 new cells after the start. That makes 26 of 30, with 4 left for the
 * obstacles.
 */
export const solve = path('-263', '←↓↓→→↑↑→↓↓→↑→↑↑↑←↓←↑←↓←↑←');
