/*
 * Defines a kitchen board with tiles like pieces of chocolate and passes it to gridWalk, next to a
 * route for the same key.
 */
import { pic, sound } from '#engine';
import type { BoardLook } from '#gridwalk';
import { kitchen, paint } from '#scenery';
import { GridWalk, gridWalk, path } from './GridWalk';

export class vantu_kel_level_257 extends GridWalk {}

const { block } = paint;

/**
 * The two blocks share their place and width but are 86 and 80 high, so the lighter one can't
 * cover the darker one wholly. What shows of the darker one gives the piece its edge.
 */
const chocolate: BoardLook = {
  tile: '#A9714B',
  pattern: [block(0, -42, 90, 86, '#94603E', 12), block(0, -42, 90, 80, '#B9825A', 12)],
  bed: '#FFB3C7',
  trail: '#FF8FB1',
  bloom: pic('strawberry'),
};

export default gridWalk(vantu_kel_level_257, '-257', {
  ground: chocolate,
  place: kitchen,
  staging: { variant: 0 },
  obstacles: [
    { shows: pic('cupcake'), hides: pic('mouse-face') },
    { shows: pic('doughnut'), hides: pic('hamster') },
    { shows: pic('custard'), calls: sound('boing'), grows: 1.4 },
    { shows: pic('shortcake'), hides: pic('raccoon') },
  ],
  onlooker: { animal: 'panda', wears: 'baker', hat: undefined },
  at: -275,
  hat: 'chef',
});

/**
 * The 25 steps cover 26 cells of a field 6 wide and 5 high, which leaves 4 of the 30 for the
 * obstacles.
 */
export const solve = path('-257', '←↓↓→→↑↑↑↑←←↓←↑←←↓↓→→↓↓←←↑');
