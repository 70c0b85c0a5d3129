/*
 * Defines a castle board at night with a marble floor, four obstacles and a closing line, and
 * exports the route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { castle, paint } from '#scenery';
import { GridWalk, gridWalk, inCorners, path } from './GridWalk';

export class vantu_kel_level_264 extends GridWalk {}

const { disc, polygon } = paint;

/**
 * The polygon's numbers are x and y in turn: (0, 52), (54, 0), (0, -52), (-54, 0). That is a
 * diamond 108 wide and 104 high.
 */
const marble: BoardLook = {
  tile: '#FFF8EE',
  pattern: [polygon('#E9DCF5', 0, 52, 54, 0, 0, -52, -54, 0), inCorners(disc(0, 0, 10, '#F2C75C'))],
  bed: '#C93A4E',
  trail: '#8F6BC4',
  bloom: pic('crown'),
};

/**
 * The ending names `hat` with the value undefined. Unlike a missing key, this still overwrites a
 * hat when the object is spread over another.
 */
export default gridWalk(vantu_kel_level_264, '-264', {
  ground: marble,
  place: castle,
  staging: { variant: 0, time: 'night' },
  obstacles: [
    { shows: pic('candle'), hides: pic('butterfly') },
    { shows: pic('fountain'), hides: pic('frog') },
    { shows: pic('deciduous-tree'), calls: sound('swish') },
    { shows: pic('peacock'), calls: sound('cock-crow'), grows: 1.4 },
  ],
  onlooker: { animal: 'lion', wears: 'royal' },
  at: 170,
  ending: { says: '糟了，哪顶是我的？', hat: undefined, feels: 'dizzy', hands: 'cheeks' },
  hat: 'crown',
});

export const solve = path('-264', '↓←↑←↓↓↓↓→↑→↑→↑↑→→↓↓←↓←↓→→');
