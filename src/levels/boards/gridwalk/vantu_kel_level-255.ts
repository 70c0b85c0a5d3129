/*
 * Defines a street board with staggered paving, four obstacles and a closing line, and exports the
 * route that solves it.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { paint, street } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_255 extends GridWalk {}

const { bothSides, line } = paint;

/**
 * The lines at y = -18 and 18 make three courses of stone. The outer two have their joint at x =
 * 0, the middle one has its joint at x = 34, so joints don't run on from course to course.
 */
const paving: BoardLook = {
  tile: '#F0B9A0',
  pattern: [
    [-18, 18].map(y => line('#DC9A7E', 4, -55, y, 55, y)),
    line('#DC9A7E', 4, 0, 18, 0, 52),
    line('#DC9A7E', 4, 0, -18, 0, -52),
    bothSides(line('#DC9A7E', 4, 34, -18, 34, 18)),
  ],
  bed: '#8F8BA3',
  trail: '#4FA6EC',
  bloom: pic('tulip'),
};

export default gridWalk(vantu_kel_level_255, '-255', {
  ground: paving,
  place: street,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('postbox'), hides: pic('dove') },
    { shows: pic('fountain'), hides: pic('duck') },
    { shows: pic('deciduous-tree'), hides: pic('cat-face') },
    { shows: pic('bicycle'), calls: sound('ding') },
  ],
  onlooker: { animal: 'dog', wears: 'guard' },
  at: 160,
  ending: { says: '喂，猫！树上禁止停车！', holds: pic('spiral-notepad'), feels: 'cross' },
  hat: 'bowler',
});

/**
 * The start lies inside the 5 by 5 square: the route reaches 1 cell left, 3 right, 2 up and 2 down
 * of it.
 */
export const solve = path('-255', '→→↑→↑←←↓←←↓↓↓→→→→↑←←');
